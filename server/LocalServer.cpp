#include "server/LocalServer.h"

#include "amf/Remoting.h"
#include "base/SourcePath.h"
#include "server/MatchFiles.h"

#include <QFile>
#include <QFileInfo>
#include <QRegularExpression>

using Kind = CommandReply::Kind;

const QLatin1String gatewayPath("/ptf/amfphp2.1/");
const QLatin1String storePath("/store/");
const QLatin1String dataPath("/ptf/data/");

const HttpAnswer noAnswer{0, {}, "The local server keeps silent."};
const HttpAnswer notFound{404, {}, "The local server has no such file."};

const QString LocalServer::everyCommand("*");

LocalServer::LocalServer(const QDir& folder)
    : _state(folder),
      _data(folder.filePath("data")),
      _matches(folder.filePath("matches"))
{
}

QDir LocalServer::ownFolder()
{
    return QDir(sourcePath("server"));
}

HttpAnswer LocalServer::answer(const QString& path, const QByteArray& body)
{
    if (path == gatewayPath || path == storePath)
        return answerCalls(body);
    return path.startsWith(dataPath) ? answerData(path.sliced(dataPath.size())) : notFound;
}

HttpAnswer LocalServer::answerCalls(const QByteArray& envelope)
{
    const auto calls = decodeRemoting(envelope);
    if (!calls)
        return {400, {}, "The local server cannot read the envelope."};

    std::vector<RemotingMessage> answers;
    for (const RemotingMessage& call : *calls) {
        const CommandReply reply = replyTo(call.target, call.body[0]);
        switch (reply.kind) {
        case Kind::Answer:
            answers.push_back({call.response + "/onResult", {}, Value::list({reply.status, reply.payload})});
            break;
        case Kind::Fault:
            answers.push_back({call.response + "/onStatus", {},
                {{"code", "Server.Processing"}, {"description", reply.payload}, {"details", ""}, {"level", "error"}}});
            break;
        case Kind::Silence: return noAnswer;
        case Kind::Rubbish: return {200, "<html><body>Service Unavailable</body></html>"};
        }
    }
    return {200, encodeRemoting(answers)};
}

HttpAnswer LocalServer::answerData(const QString& path) const
{
    static const QRegularExpression halfFile(R"(^(\w+)/(?:[a-m]/)?(\d+)_([12])\.zip$)");
    if (const QRegularExpressionMatch name = halfFile.match(path); name.hasMatch())
        return answerHalfFile(name.captured(1), name.captured(2).toLongLong(), name.captured(3).toInt());

    QFile file(QFileInfo(_data.filePath(path)).canonicalFilePath());
    const bool isInside = file.fileName().startsWith(_data.canonicalPath() + '/');
    return isInside && file.open(QIODevice::ReadOnly) ? HttpAnswer{200, file.readAll()} : notFound;
}

HttpAnswer LocalServer::answerHalfFile(const QString& type, qint64 mid, int half) const
try {
    const std::lock_guard lock(_mutex);
    const Value match = _state.read("movie/match", {{"type", type}, {"mid", mid}});
    const bool isPlayed = half == 1 || !match["is_half_time"].truth();
    return isPlayed ? HttpAnswer{200, makeHalfFile(_matches, match, half)} : notFound;
} catch (const ServerFault& fault) {
    qWarning("%s", fault.what());
    return notFound;
}

CommandReply LocalServer::replyTo(const QString& command, const Value& args)
{
    const std::lock_guard lock(_mutex);
    _calls.push_back({command, args});
    for (const QString& failing : {command, everyCommand}) {
        if (const auto failure = _failures.constFind(failing); failure != _failures.cend())
            return *failure;
    }
    if (const std::shared_ptr<CommandHandler> handler = _handlers.value(command))
        return {Kind::Answer, 1, (*handler)(args)};
    return _state.answer(command, args);
}

void LocalServer::setSituation(const QString& name)
{
    const std::lock_guard lock(_mutex);
    _state.setSituation(name);
}

void LocalServer::keepWorldIn(const QString& path)
{
    const std::lock_guard lock(_mutex);
    _state.keepIn(path);
}

void LocalServer::setHost(const QString& host)
{
    const std::lock_guard lock(_mutex);
    _state.setHost(host);
}

Value LocalServer::payload(const QString& command, const Value& args) const
{
    const std::lock_guard lock(_mutex);
    return _state.readFile(command, args);
}

CommandReply LocalServer::perform(const QString& command, Value args)
{
    const std::lock_guard lock(_mutex);
    args.set("session_id", _state.session());
    return _state.answer(command, args);
}

QString LocalServer::session() const
{
    const std::lock_guard lock(_mutex);
    return _state.session();
}

void LocalServer::reply(const QString& command, const Value& payload)
{
    handle(command, [payload](const Value&) { return payload; });
}

void LocalServer::handle(const QString& command, CommandHandler handler)
{
    const std::lock_guard lock(_mutex);
    _handlers[command] = std::make_shared<CommandHandler>(std::move(handler));
}

void LocalServer::refuse(const QString& command, const QString& text)
{
    fail(command, CommandReply::refusal(text));
}

void LocalServer::answerStatus(const QString& command, int status)
{
    fail(command, {Kind::Answer, status});
}

void LocalServer::fault(const QString& command)
{
    fail(command, {Kind::Fault, 0, "The local server was told to fail."});
}

void LocalServer::silence(const QString& command)
{
    fail(command, {Kind::Silence});
}

void LocalServer::rubbish(const QString& command)
{
    fail(command, {Kind::Rubbish});
}

void LocalServer::fail(const QString& command, const CommandReply& failure)
{
    const std::lock_guard lock(_mutex);
    _failures[command] = failure;
}

void LocalServer::recover()
{
    const std::lock_guard lock(_mutex);
    _failures.clear();
}

std::vector<LocalServer::Call> LocalServer::calls() const
{
    const std::lock_guard lock(_mutex);
    return _calls;
}

std::vector<Value> LocalServer::callsOf(const QString& command) const
{
    std::vector<Value> found;
    for (const Call& call : calls()) {
        if (call.command == command)
            found.push_back(call.args);
    }
    return found;
}
