// Serves a LocalServer over HTTP, on the loopback address only. Its threads run as long as this object exists.
#pragma once

#include "server/LocalServer.h"

#include <QUrl>

#include <atomic>
#include <memory>
#include <thread>

namespace httplib {
class Server;
struct Response;
} // namespace httplib

class HttpServer {
public:
    explicit HttpServer(LocalServer& server, int port = 0); // 0: the system chooses one
    ~HttpServer();

    QUrl address() const { return _address; } // the base address for the client; empty when the port was taken

private:
    void send(const HttpAnswer& answer, httplib::Response& response);

    std::unique_ptr<httplib::Server> _server;
    std::thread _thread;
    std::atomic<bool> _isStopping = false;
    QUrl _address;
};
