// The client end of the game server's remote methods.
//
//     _amf->connect();
//     _amf->load(args, server, "DOZID.readCup", {this, &Gateway::onResult}, {this, &Gateway::onFault});
//
// When the server answers a call, exactly one of its two handlers runs, once. When the connection ends without an
// answer, or with one that is damaged or too large, `onLost` runs. While the server is silent nothing runs: the caller
// sets the timeout.
#pragma once

#include "base/Value.h"
#include "platform/Http.h"

#include <map>

class AmfConnector : public Object {
public:
    using OnAnswer = Handler<const Value&>;
    struct Responder {
        OnAnswer onSuccess;
        OnAnswer onFault; // receives the server's reason
        Handler<> onLost;
    };

    explicit AmfConnector(const QString& address) : _address(address) {}

    void connect();
    bool connected() const { return _connected; }
    void close(); // drops the waiting calls: none of their handlers will run
    void term();  // closes for good

    // Both send `ary` as the only argument of a method. `server` is ignored: there is only one.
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
    bool _logging = true; // connect() runs for every call: only the first is traced
    int _lastNumber = 0;
    std::map<int, Call> _waiting;
};
