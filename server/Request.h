// A command that takes more than a file is a function in writes/, which registers itself with its arguments:
//
//     void payDrink(Request& request)
//     {
//         const Value goods = request.read("readGoodsDrinkList/goods/gid={args/gid}");
//         request.pay(goods["price"].integer());
//         giveDrink(request, goods["bid"].integer(), goods["count"].integer());
//     }
//     const Command payDrinkCommand("DOZID.writePayDrink", {"gid"}, payDrink);
//
// Paths are those of the reply files (README.md). A refusal or a fault ends the function, and undoes what it has
// changed. What a user has typed belongs in a value or comes into a path as "{args/name}", never by `+`.
#pragma once

#include "server/Json.h"
#include "server/ReplyReader.h"

// Thrown: the call is answered with status 68 and this text for the user.
struct Refusal {
    QString text;
};

class Request {
public:
    Request(ReplyFiles& files, World& world, const QString& account, const Value& args);

    Value args;

    Value read(const QString& path) const;
    bool has(const QString& path) const;
    QString storedMatches() const { return _files.folder() + "/matches"; }

    // For paths that begin with "world/". A reference holds until the next change of the same subject.
    Value& edit(const QString& path);
    void set(const QString& path, Value value) { edit(path) = std::move(value); }
    void remove(const QString& path);
    void add(const QString& path, qint64 amount); // to a number; one that is missing begins at 0

    // These refuse who has too little.
    void spend(const QString& path, qint64 amount, const QString& refusal);
    void pay(qint64 money);
    void useTicket(const QString& kind, qint64 count = 1);

    qint64 newId(); // for a player, a card, a post: no file has it, and it is never given again

    const QString& account() const { return _account; }
    void enter(const QString& account); // goes on as this one; an unknown one begins as world/ says
    Value& shared() { return _world.shared; }

private:
    ReplyReader reader() const { return {_files, args, _world.accounts[_account]}; }
    Value& editSubject(const QStringList& steps);

    ReplyFiles& _files;
    World& _world;
    QString _account;
};

class Command {
public:
    enum class Session { Needed, None };

    // What the function returns is the payload. After one that returns none the command's file is read, if it has one.
    Command(const QString& name, QStringList args, Value (*function)(Request&), Session session = Session::Needed);
    Command(const QString& name, QStringList args, void (*function)(Request&), Session session = Session::Needed);

    static const Command* find(const QString& name);

    const QStringList args; // those that a call must bring beside the session
    const Session session;
    const std::function<std::optional<Value>(Request&)> run;

private:
    void enlist(const QString& name) const;
};
