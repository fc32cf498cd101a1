// The replies of the local server, one JSON file for each command: replies/readGroundInfo.json answers
// "DOZID.readGroundInfo". A file is read at each call, so a change to it counts at once. README.md says what it may
// hold.
#pragma once

#include "base/Value.h"

#include <QDir>
#include <QHash>

// What comes of a call.
struct CommandReply {
    enum class Kind { Answer, Fault, Silence, Rubbish };

    Kind kind = Kind::Answer;
    int status = 1;
    Value payload; // of a fault: what went wrong

    static CommandReply refusal(const QString& text) { return {Kind::Answer, 68, text}; } // told to the user
};

class ReplyTable {
public:
    using Counts = QHash<QString, qint64>; // what "{money}" and the like stand for

    explicit ReplyTable(const QDir& folder) : _folder(folder) {}

    // A fault that names the file when there is none, or a broken one.
    CommandReply find(const QString& command, const Counts& counts = {}) const;

    void setSituation(const QString& name);

private:
    QDir _folder;
    QString _situation;
};
