#include "server/DirectHttp.h"

Ref<HttpRequest> DirectHttp::get(const QUrl& address, Done done)
{
    return send(address, {}, std::move(done));
}

Ref<HttpRequest> DirectHttp::post(const QUrl& address, const QByteArray&, const QByteArray& body, Done done)
{
    return send(address, body, std::move(done));
}

Ref<HttpRequest> DirectHttp::send(const QUrl& address, const QByteArray& body, Done done)
{
    Ref<HttpRequest> request = make<HttpRequest>();
    HttpAnswer answer = _server.answer(address.path(), body);
    if (answer.status != 0)
        _waiting.push_back({request, std::move(done), std::move(answer)});
    return request;
}

void DirectHttp::deliver()
{
    for (const Delivery& delivery : std::exchange(_waiting, {})) {
        if (delivery.request)
            delivery.done(delivery.answer);
    }
}
