#include "server/HttpServer.h"

#include <httplib.h>

constexpr size_t threads = 32; // a request without an answer occupies one until the server stops
const char contentType[] = "application/octet-stream";

HttpServer::HttpServer(LocalServer& server, int port) : _server(std::make_unique<httplib::Server>())
{
    const auto serve = [this, &server](const httplib::Request& request, httplib::Response& response) {
        if (request.has_header("Origin")) { // a web page, which could otherwise play as the user
            response.status = 403;
            return;
        }
        send(server.answer(QString::fromStdString(request.path), QByteArray::fromStdString(request.body)), response);
    };
    _server->Get(".*", serve);
    _server->Post(".*", serve);
    _server->new_task_queue = [] { return new httplib::ThreadPool(threads); };
    _server->set_tcp_nodelay(true);
    _server->set_keep_alive_max_count(1);             // an idle connection would delay the stop
    _server->set_socket_options([](socket_t socket) { // the library's own would let two servers share a port
        const int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });

    const std::string host = "127.0.0.1";
    if (port == 0)
        port = _server->bind_to_any_port(host);
    else if (!_server->bind_to_port(host, port))
        return;
    _address = QString("http://%1:%2/").arg(host.c_str()).arg(port);
    server.setHost(_address.authority());
    _thread = std::thread([this] { _server->listen_after_bind(); });
    while (!_server->is_running()) // a stop before that has no effect
        std::this_thread::yield();
}

HttpServer::~HttpServer()
{
    _isStopping = true;
    _isStopping.notify_all();
    _server->stop();
    if (_thread.joinable())
        _thread.join();
}

void HttpServer::send(const HttpAnswer& answer, httplib::Response& response)
{
    if (answer.status != 0) {
        response.status = answer.status;
        response.set_content(answer.body.constData(), size_t(answer.body.size()), contentType);
        return;
    }
    _isStopping.wait(false);
    const auto breakOff = [](size_t, size_t, httplib::DataSink&) { return false; };
    response.set_content_provider(1, contentType, breakOff);
}
