#include "server/GameState.h"

#include <QRegularExpression>

namespace {

const CommandReply sessionExpired{CommandReply::Kind::Answer, 50};
const char hostArgument[] = "server_host";

// The name of the file that answers a command; "" if the command is not of the form "DOZID.name".
QString fileNameOf(const QString& command)
{
    static const QRegularExpression form(QRegularExpression::anchoredPattern("DOZID\\.(\\w+)"));
    return form.match(command).captured(1);
}

// The file that declares a command's "$args" and "$session". A situation's file does so only if no ordinary one exists.
Value declarationOf(ReplyFiles& files, const QString& name)
{
    const QString topmost = files.pathOf(name);
    const QString ordinary = files.pathOf(name, topmost);
    return topmost.isEmpty() ? Value() : files.parse(ordinary.isEmpty() ? topmost : ordinary);
}

bool needsSession(const Command* function, const Value& file)
{
    return function ? function->session == Command::Session::Needed : file["$session"] != Value(false);
}

void requireArgs(const Command* function, const Value& file, const Value& args)
{
    QStringList missing = function ? function->args : QStringList();
    for (const Value::Entry& example : file["$args"].entries())
        missing += example.key;
    missing.removeIf([&](const QString& name) { return !args[name].isNothing(); });
    missing.removeDuplicates();
    if (needsSession(function, file) && args["session_id"].text().isEmpty())
        missing.prepend("session_id");
    if (!missing.isEmpty())
        throw ServerFault("the call lacks " + missing.join(", "));
}

CommandReply replyOf(const Value& content)
{
    if (content.contains("$status"))
        return {CommandReply::Kind::Answer, int(content["$status"].integer()), content["payload"]};
    return {.payload = content};
}

} // namespace

CommandReply GameState::answer(const QString& command, const Value& args)
try {
    const CommandReply reply = run(command, args);
    _overlay.cover(_world); // a new account has no overlay yet
    return reply;
} catch (const Refusal& refusal) {
    return CommandReply::refusal(refusal.text);
} catch (const ServerFault& fault) {
    const QString description = command + ": " + fault.what();
    qWarning("%s", qUtf8Printable(description)); // the client shows only that the call has failed
    return {CommandReply::Kind::Fault, 0, description};
}

CommandReply GameState::run(const QString& command, Value args)
{
    ReplyFiles files(_folder, _situation);
    const QString name = fileNameOf(command);
    const Command* const function = Command::find(command);
    const Value file = declarationOf(files, name);
    if (!function && file.isNothing())
        throw ServerFault(name.isEmpty() ? "this is no command" : "there is no " + files.ordinaryPathOf(name));
    requireArgs(function, file, args);
    const QString account = needsSession(function, file) ? _world.accountOf(args["session_id"].text()) : _user;
    if (account.isEmpty())
        return sessionExpired;

    args.set(hostArgument, _host);
    World changed = _world;
    Request request(files, changed, account, args);
    std::optional<Value> content = function ? function->run(request) : std::nullopt;
    if (!content)
        content = file.isNothing() ? Value::record() : request.read(name);
    const CommandReply reply = replyOf(*content);
    if (reply.status == CommandReply().status) {
        if (_file && changed != _world)
            _file->save(_overlay.beneath(changed));
        _world = changed;
        _user = request.account();
    }
    return reply;
}

Value GameState::readFile(const QString& command, const Value& args) const
{
    ReplyFiles files(_folder, _situation);
    const QString name = fileNameOf(command);
    Value allArgs = declarationOf(files, name)["$args"];
    allArgs.set("session_id", session());
    allArgs.set(hostArgument, _host);
    for (const auto& [key, value] : args.entries())
        allArgs.set(key, value);
    return replyOf(ReplyReader(files, allArgs, _world.accounts.at(_user)).read(name)).payload;
}

Value GameState::read(const QString& path, const Value& args) const
{
    ReplyFiles files(_folder, _situation);
    return ReplyReader(files, args, _world.accounts.at(_user)).read(path);
}

QStringList GameState::situations() const
{
    return QDir(_folder + "/situations").entryList(QDir::Dirs | QDir::NoDotAndDotDot);
}

void GameState::setSituation(const QString& name)
{
    if (!name.isEmpty() && !situations().contains(name))
        throw ServerFault(QString("There is no situation \"%1\", only: %2").arg(name, situations().join(", ")));
    _world = _overlay.beneath(_world);
    _situation = name;
    _overlay = Overlay(_folder, name);
    _overlay.cover(_world);
}

void GameState::keepIn(const QString& path)
{
    _file.emplace(path);
    _world = _file->load();
    _user = World::readyMadeAccount;
    for (auto& [account, record] : _world.accounts) {
        moveTimedRun(record);
        addNewEntries(record);
    }
    _overlay = Overlay(_folder, _situation);
    _overlay.cover(_world);
}

// Older worlds store an automatic practice with the account. It has been paid for, so the main player gets it.
void GameState::moveTimedRun(World::Record& record) const
{
    const auto old = record.extract("auto_practice");
    if (!old || !old.mapped()["run"].contains("type"))
        return;
    ReplyFiles files(_folder, {});
    const Value players = ReplyReader(files, Value(), record).read("world/players");
    record.try_emplace("players", players).first->second.edit("main").set("timed_run", old.mapped()["run"]);
}

// A subject's file may have gained entries since the record was stored.
void GameState::addNewEntries(World::Record& record) const
{
    ReplyFiles files(_folder, {});
    for (auto& [subject, content] : record) {
        World::Record others = record;
        others.erase(subject);
        try {
            const Value start = ReplyReader(files, Value(), others).read("world/" + subject);
            for (const auto& [key, value] : start.entries()) {
                if (!content.contains(key))
                    content.set(key, value);
            }
        } catch (const ServerFault& fault) {
            qWarning("%s", fault.what());
        }
    }
}
