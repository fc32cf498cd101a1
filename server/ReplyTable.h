// The replies of the local server, one JSON file for each command: replies/readGroundInfo.json answers
// "DOZID.readGroundInfo". A file is read at each call, so a change to it counts at once. README.md says what it may
// hold.
#pragma once

#include "runtime/Value.h"

#include <QDir>

// What comes of a call.
struct CommandReply {
    enum class Kind { Answer, Fault, Silence, Rubbish };

    Kind kind = Kind::Answer;
    int status = 1;
    Value payload; // of a fault: what went wrong
};

class ReplyTable {
public:
    explicit ReplyTable(const QDir& folder) : _folder(folder) {}

    CommandReply find(const QString& command) const; // a fault that names the file when there is none, or a broken one

private:
    QDir _folder;
};
