// The client end of the game server's remote methods.
//
//     _amf->connect();
//     _amf->load(args, server, "DOZID.readCup", {this, &Gateway::onResult}, {this, &Gateway::onFault});
//
// When the server answers a call, exactly one of its two handlers runs, once. When the line ends without an answer, or
// with one that is damaged or too large, `onLost` runs. Nothing runs while the server is silent: the caller keeps the
// time.
#pragma once

#include "base/Value.h"
#include "platform/Http.h"

#include <map>

class AmfConnector : public Object {
public:
    using OnAnswer = Handler<const Value&>;
    struct Responder {
        OnAnswer onSuccess;
        OnAnswer onFault; // takes what the server gives as the reason
        Handler<> onLost;
    };

    explicit AmfConnector(const QString& address) : _address(address) {}

    void connect();
    bool connected() const { return _connected; }
    void close(); // abandons the calls that still wait: none of their handlers will run
    void term();  // closes for good

    // Both send `ary` as the only argument of a method. There is one server, whatever `server` says.
    void load(const Value& ary, const QString& server, const QString& method, OnAnswer onSuccess, OnAnswer onFault,
        Handler<> onLost = {});
    void write(const Value& ary, const QString& server, const QString& method, OnAnswer onSuccess, OnAnswer onFault);

private:
    struct Call {
        Responder responder;
        Ref<HttpRequest> request;
    };

    void accessData(const Value& ary, const QString& method, Responder responder);
    void onAnswer(int number, const HttpAnswer& answer);

    QUrl _address;
    bool _connected = false;
    bool _logging = true; // only the first connection leaves lines: there is one for every call
    int _lastNumber = 0;
    std::map<int, Call> _waiting;
};
