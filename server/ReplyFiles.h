// The files in replies/ and world/ as one call finds them, with those of a situation laid over them. They go by names
// such as "cast/clubs/aoba" and "world/purse". The process parses a file once, and again when it has changed.
#pragma once

#include "base/Value.h"

#include <QHash>
#include <QStringList>

#include <optional>

class ReplyFiles {
public:
    using Stamps = QHash<QString, qint64>; // when each of these paths was last changed; 0 for one that is not there

    ReplyFiles(const QString& folder, const QString& situation) : _folder(folder), _situation(situation) {}

    // The file of this name, "" when there is none. A situation's file that asks for its own name gets the ordinary
    // one.
    QString pathOf(const QString& name, const QString& askingPath = {});
    QString ordinaryPathOf(const QString& name) const; // whether it is there or not
    bool hasFolder(const QString& name);
    QStringList namesIn(const QString& folder); // sorted
    Value parse(const QString& path);

    // What has been made of a file or folder from files alone is kept for all servers of the process, as long as the
    // files that were looked at stay as they are.
    std::optional<Value> recall(const QString& key);
    void keep(const QString& key, const Value& value);

    // Begins a new list of what is looked at, for keep(); resume() adds the earlier one to it again.
    Stamps suspend() { return std::exchange(_lookedAt, {}); }
    void resume(const Stamps& earlier) { _lookedAt.insert(earlier); }

private:
    QStringList placesOf(const QString& name) const;
    qint64 lookAt(const QString& path);
    qint64 stampOf(const QString& path);

    QString _folder;
    QString _situation;
    Stamps _known; // the disk is asked once for each
    Stamps _lookedAt;
};
