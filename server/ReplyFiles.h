// The files in replies/ and world/, with those of a situation laid over them. They go by names such as
// "cast/clubs/aoba" and "world/purse". What is learnt of them serves all servers of the process, until one changes.
#pragma once

#include "base/Value.h"

#include <QStringList>

#include <chrono>
#include <map>
#include <mutex>
#include <optional>

// Made for one call; calls of other threads wait meanwhile.
class ReplyFiles {
public:
    static constexpr std::chrono::milliseconds pauseBeforeChanges{1000}; // of calls: a changed file shows after it

    ReplyFiles(const QString& folder, const QString& situation);

    const QString& folder() const { return _folder; } // the server's

    // The file of this name, "" when there is none. A situation's file that asks for its own name gets the ordinary
    // one.
    QString pathOf(const QString& name, const QString& askingPath = {});
    QString ordinaryPathOf(const QString& name) const; // whether it is there or not
    bool hasFolder(const QString& name);
    QStringList namesIn(const QString& folder); // sorted
    Value parse(const QString& path);

    // What a value was made of beside the files, by name; nothing: it was not there.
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
