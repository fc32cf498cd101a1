// A command that needs more than a reply file is a function in writes/, registered with its arguments:
//
//     void payDrink(Request& request)
//     {
//         const Value goods = request.read("readGoodsDrinkList/goods/gid={args/gid}");
//         request.pay(goods["price"].integer());
//         giveDrink(request, goods["bid"].integer(), goods["count"].integer());
//     }
//     const Command payDrinkCommand("DOZID.writePayDrink", {"gid"}, payDrink);
//
// Paths are those of the reply files (README.md). A refusal or a fault ends the function and undoes its changes. Text
// that the user has typed may be stored as a value. In a path, write it as "{args/name}", never add it with `+`: a `{`
// in it would be evaluated.
#pragma once

#include "server/Json.h"
#include "server/ReplyReader.h"

// Throw this to answer the call with status 68 and a text for the user.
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

    // These change the world: the paths begin with "world/". A reference is valid until the same subject changes again.
    Value& edit(const QString& path);
    void set(const QString& path, Value value) { edit(path) = std::move(value); }
    void remove(const QString& path);
    void add(const QString& path, qint64 amount); // a missing number counts as 0

    // These throw a Refusal if the user has too little.
    void spend(const QString& path, qint64 amount, const QString& refusal);
    void pay(qint64 money);
    void useTicket(const QString& kind, qint64 count = 1);

    qint64 newId(); // for a player, a card, a post: in no file, and never used twice

    const QString& account() const { return _account; }
    void enter(const QString& account); // continues the call as this account; a new one begins as world/ says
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

    // The payload is what the function returns. If it returns none, the command's file is read, if it has one.
    Command(const QString& name, QStringList args, Value (*function)(Request&), Session session = Session::Needed);
    Command(const QString& name, QStringList args, void (*function)(Request&), Session session = Session::Needed);

    static const Command* find(const QString& name);

    const QStringList args; // required in a call, besides the session
    const Session session;
    const std::function<std::optional<Value>(Request&)> run;

private:
    void enlist(const QString& name) const;
};
