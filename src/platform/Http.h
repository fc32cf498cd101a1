// HTTP, as the platform gives it. No call blocks; every answer arrives on the event loop, never inside the call.
#pragma once

#include "base/Handler.h"

#include <QByteArray>
#include <QString>
#include <QUrl>

struct HttpAnswer {
    int status = 0; // 0: no answer at all, or one that broke a limit
    QByteArray body;
    QString error; // why the request has failed, for the trace log

    bool ok() const { return status == 200; }
};

// A running request. Dropping it cancels it: its handler is no longer called.
class HttpRequest : public Object {};

class Http : public Object {
public:
    using Done = Handler<const HttpAnswer&>;

    [[nodiscard]] virtual Ref<HttpRequest> get(const QUrl& address, Done done) = 0;
    [[nodiscard]] virtual Ref<HttpRequest> post(
        const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done)
        = 0;
};
