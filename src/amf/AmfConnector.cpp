/*
 * Sends each call as a remoting message of its own by HTTP POST and passes the answer to one of
 * the call's handlers. Connecting only checks the scheme of the address and sends nothing. Every
 * call gets a new number, which names its place in _waiting and comes back in the target of the
 * answer. A call must follow connect().
 */
#include "amf/AmfConnector.h"

#include "amf/Remoting.h"
#include "base/Trace.h"
#include "platform/Platform.h"

constexpr qsizetype largestAnswer = 8 << 20; // decoded, it takes many times its size

void AmfConnector::connect()
{
    _connected = _address.scheme() == "http" || _address.scheme() == "https";
    if (_logging)
        trace(_connected ? "Success: " + _address.toDisplayString() : "securityErrorHandler: not a web address");
}

void AmfConnector::close()
{
    _connected = false;
    _logging = false;
    _waiting.clear();
}

void AmfConnector::term()
{
    close();
    _address.clear();
}

void AmfConnector::load(
    const Value& ary, const QString&, const QString& method, OnAnswer onSuccess, OnAnswer onFault, Handler<> onLost)
{
    accessData(ary, method, {std::move(onSuccess), std::move(onFault), std::move(onLost)});
}

void AmfConnector::write(const Value& ary, const QString&, const QString& method, OnAnswer onSuccess, OnAnswer onFault)
{
    accessData(ary, method, {std::move(onSuccess), std::move(onFault), {}});
}

void AmfConnector::accessData(const Value& ary, const QString& method, Responder responder)
{
    // Returns without running a handler, as does a failure to encode below.
    if (!_connected)
        return trace("accessData error:not connected");
    const int number = ++_lastNumber;
    const QByteArray message = encodeRemoting({{method, '/' + QString::number(number), Value::list({ary})}});
    if (message.isEmpty())
        return trace("accessData error:the arguments cannot be encoded");
    _waiting[number] = {std::move(responder),
        Platform::instance().http->post(_address, "application/x-amf", message,
            {this, [this, number](const HttpAnswer& answer) { onAnswer(number, answer); }})};
}

void AmfConnector::onAnswer(int number, const HttpAnswer& answer)
{
    // Taken out of the map before a handler runs, so the handler may close the connection or start
    // another call.
    const Responder responder = _waiting.extract(number).mapped().responder;
    const bool isReadable = answer.ok() && answer.body.size() <= largestAnswer;
    const auto messages = isReadable ? decodeRemoting(answer.body) : std::nullopt;
    const QString name = '/' + QString::number(number);
    // The first message with a matching target decides. For call 7 that is "/7/onResult" or
    // "/7/onStatus"; others are passed over, and if none matches the call counts as lost.
    for (const RemotingMessage& message : messages.value_or(std::vector<RemotingMessage>())) {
        if (message.target == name + "/onResult")
            return responder.onSuccess(message.body);
        if (message.target == name + "/onStatus")
            return responder.onFault(message.body);
    }
    responder.onLost();
}
