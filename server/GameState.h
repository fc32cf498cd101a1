// The game behind the local server: answers commands from their functions and files, and keeps the world.
#pragma once

#include "server/Overlay.h"
#include "server/Request.h"
#include "server/WorldFile.h"

#include <QDir>

// The outcome of a call.
struct CommandReply {
    enum class Kind { Answer, Fault, Silence, Rubbish };

    Kind kind = Kind::Answer;
    int status = 1;
    Value payload; // of a fault: its description

    static CommandReply refusal(const QString& text) { return {Kind::Answer, 68, text}; } // with a text for the user
};

class GameState {
public:
    explicit GameState(const QDir& folder) : _folder(folder.absolutePath()) {}

    CommandReply answer(const QString& command, const Value& args);
    Value readFile(const QString& command, const Value& args) const;
    Value read(const QString& path, const Value& args) const; // for the account that called last
    QString session() const { return World::sessionOf(_user); }

    QStringList situations() const;
    void setSituation(const QString& name);
    void keepIn(const QString& path);
    void setHost(const QString& host) { _host = host; }

private:
    CommandReply run(const QString& command, Value args);
    void moveTimedRun(World::Record& record) const;
    void addNewEntries(World::Record& record) const;

    QString _folder;
    QString _situation;
    QString _host = "localhost";
    World _world; // with the overlay
    Overlay _overlay;
    std::optional<WorldFile> _file;          // none: the world is lost when the server ends
    QString _user = World::readyMadeAccount; // the account that called last
};
