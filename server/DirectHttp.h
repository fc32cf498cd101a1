// HTTP without a socket, for tests: calls a LocalServer in the same process and queues its answers until deliver().
#pragma once

#include "server/LocalServer.h"

class DirectHttp : public Http {
public:
    explicit DirectHttp(LocalServer& server) : _server(server) {}

    Ref<HttpRequest> get(const QUrl& address, Done done) override;
    Ref<HttpRequest> post(
        const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done) override;

    // Passes on the queued answers, in the order of their requests. A request made meanwhile waits for the next call.
    void deliver();

private:
    struct Delivery {
        Weak<HttpRequest> request;
        Done done;
        HttpAnswer answer;
    };

    Ref<HttpRequest> send(const QUrl& address, const QByteArray& body, Done done);

    LocalServer& _server;
    std::vector<Delivery> _waiting;
};
