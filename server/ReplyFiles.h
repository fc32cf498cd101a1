// Finds the files in replies/ and world/ by names such as "cast/clubs/aoba" and "world/purse". A situation's file takes
// the place of the ordinary one. All servers of the process share a cache of them, which notices changed files.
#pragma once

#include "base/Value.h"

#include <QStringList>

#include <chrono>
#include <map>
#include <mutex>
#include <optional>

// Created for one call. It holds a lock: calls of other threads wait.
class ReplyFiles {
public:
    // A changed file is noticed after a pause of this length between calls.
    static constexpr std::chrono::milliseconds pauseBeforeChanges{1000};

    ReplyFiles(const QString& folder, const QString& situation);

    const QString& folder() const { return _folder; } // the server's

    // The path of the file with this name, "" if there is none. A situation's file (`askingPath`) that uses its own
    // name gets the ordinary one.
    QString pathOf(const QString& name, const QString& askingPath = {});
    QString ordinaryPathOf(const QString& name) const; // whether it exists or not
    bool hasFolder(const QString& name);
    QStringList namesIn(const QString& folder); // sorted
    Value parse(const QString& path);

    // What a cached value depends on besides files, by name: arguments, the time, … (nullopt: it was missing).
    using Needs = std::map<QString, std::optional<Value>>;
    struct Made {
        Value value;
        Needs needs;
    };
    void keep(const QString& key, Made made);
    const Made* recall(const QString& key) const;

private:
    struct Shelf;

    static Shelf& shelfOf(const QString& folder);
    QStringList placesOf(const QString& name) const;
    bool exists(const QString& path);

    const std::lock_guard<std::mutex> _lock;
    Shelf& _shelf;
    QString _folder;
    QString _situation;
};
