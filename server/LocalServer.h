// Stands in for the game server, in tests and in ./run: answers remote calls and serves data files.
//
//     LocalServer server;
//     Value home = server.payload("DOZID.readGroundInfo");
//     home.edit("galaxy").set("progress", 30);
//     server.reply("DOZID.readGroundInfo", home);
//     server.refuse("DOZID.writeGetShareItem", "プレゼントは受け取り済みです。");
//
// Requests reach it through DirectHttp in the same process, or through HttpServer over a socket.
#pragma once

#include "platform/Http.h"
#include "server/GameState.h"

#include <QHash>

#include <functional>
#include <memory>
#include <mutex>

class LocalServer {
public:
    struct Call {
        QString command;
        Value args;
    };
    using CommandHandler = std::function<Value(const Value& args)>; // returns the payload

    static const QString everyCommand; // for the failures below: all commands

    explicit LocalServer(const QDir& folder = ownFolder()); // holds replies/, world/, situations/, data/, matches/

    // Answers a request for this path below the server's address. Status 0 means no answer: the client waits.
    HttpAnswer answer(const QString& path, const QByteArray& body = {});

    // Lays the files of situations/NAME over the ordinary ones; "" ends the situation. Throws for an unknown name.
    void setSituation(const QString& name);
    QStringList situations() const { return _state.situations(); }

    // Loads the world from this file and stores every change there. Without a file the world is lost when the server
    // ends. Throws a ServerFault while another server uses the file.
    void keepWorldIn(const QString& path);

    // The server's own host and port, "127.0.0.1:8080", for the replies that name a file server.
    void setHost(const QString& host);

    // These answer a command in place of its file or function.
    void reply(const QString& command, const Value& payload);
    void handle(const QString& command, CommandHandler handler);

    // These three act for the account that called last, at first the ready-made one, and do not appear in calls().
    // payload() reads a command's file, so that a test can check its content, or change it and pass it to reply().
    Value payload(const QString& command, const Value& args = {}) const; // throws a ServerFault
    CommandReply perform(const QString& command, Value args = {}); // as if the client had sent it, with the session
    QString session() const;

    // These make a command, or everyCommand, fail until recover().
    void refuse(const QString& command, const QString& text); // status 68, with a text for the user
    void answerStatus(const QString& command, int status);
    void fault(const QString& command);
    void silence(const QString& command);
    void rubbish(const QString& command); // bytes that can't be decoded
    void recover();

    std::vector<Call> calls() const;
    std::vector<Value> callsOf(const QString& command) const; // the arguments of each

private:
    static QDir ownFolder();

    HttpAnswer answerCalls(const QByteArray& envelope);
    HttpAnswer answerData(const QString& path) const;
    HttpAnswer answerHalfFile(const QString& type, qint64 mid, int half) const;
    CommandReply replyTo(const QString& command, const Value& args);
    void fail(const QString& command, const CommandReply& failure);

    GameState _state;
    QDir _data;
    QDir _matches;
    QHash<QString, std::shared_ptr<CommandHandler>> _handlers;
    QHash<QString, CommandReply> _failures;
    std::vector<Call> _calls;
    mutable std::recursive_mutex _mutex; // HttpServer calls from other threads; a handler may call its server
};
