#include "server/Request.h"

#include "server/ValuePath.h"

namespace {

constexpr qint64 firstNewId = 1'000'001;

QHash<QString, const Command*>& commands()
{
    static QHash<QString, const Command*> all;
    return all;
}

} // namespace

Request::Request(ReplyFiles& files, World& world, const QString& account, const Value& args)
    : args(args),
      _files(files),
      _world(world),
      _account(account)
{
}

Value Request::read(const QString& path) const
{
    return reader().read(path);
}

bool Request::has(const QString& path) const
{
    return reader().find(path).has_value();
}

Value& Request::edit(const QString& path)
{
    const QStringList steps = reader().stepsOf(path);
    Value& subject = editSubject(steps);
    return editPart(subject, steps.sliced(2));
}

void Request::remove(const QString& path)
{
    const QStringList steps = reader().stepsOf(path);
    Value& subject = editSubject(steps);
    removePart(subject, steps.sliced(2));
}

void Request::add(const QString& path, qint64 amount)
{
    Value& number = edit(path);
    number = number.integer() + amount;
}

void Request::spend(const QString& path, qint64 amount, const QString& refusal)
{
    if (amount < 0)
        throw ServerFault("less than nothing cannot be spent of " + path);
    if (edit(path).integer() < amount)
        throw Refusal{refusal};
    add(path, -amount);
}

void Request::pay(qint64 money)
{
    spend("world/purse/money", money, "QN$が足りません。");
}

void Request::useTicket(const QString& kind, qint64 count)
{
    spend("world/purse/tickets/" + kind, count, "チケットが足りません。");
}

qint64 Request::newId()
{
    Value& last = shared().edit("last_id");
    last = std::max(last.integer() + 1, firstNewId);
    return last.integer();
}

void Request::enter(const QString& account)
{
    _account = account;
    _world.accounts.try_emplace(account);
}

Value& Request::editSubject(const QStringList& steps)
{
    if (steps.size() < 2 || steps.first() != "world")
        throw ServerFault(steps.join('/') + " is no part of the world");
    const Value subject = read("world/" + steps[1]);
    if (!subject.isRecord())
        throw ServerFault("world/" + steps[1] + " must be a record");
    return _world.accounts[_account].try_emplace(steps[1], subject).first->second;
}

Command::Command(const QString& name, QStringList args, Value (*function)(Request&), Session session)
    : args(std::move(args)),
      session(session),
      run(function)
{
    enlist(name);
}

Command::Command(const QString& name, QStringList args, void (*function)(Request&), Session session)
    : args(std::move(args)),
      session(session),
      run([function](Request& request) {
          function(request);
          return std::nullopt;
      })
{
    enlist(name);
}

const Command* Command::find(const QString& name)
{
    return commands().value(name);
}

void Command::enlist(const QString& name) const
{
    if (std::exchange(commands()[name], this))
        qFatal("Two functions answer %s.", qPrintable(name));
}
