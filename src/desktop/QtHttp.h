// HTTP over Qt's network access.
#pragma once

#include "platform/Http.h"

#include <QNetworkAccessManager>

#include <chrono>

class QtHttp final : public Http {
public:
    // An answer that stands still for longer than `patience`, or is larger than `largest` bytes, is given up.
    explicit QtHttp(std::chrono::milliseconds patience = std::chrono::seconds(15), qint64 largest = 64 << 20);

    Ref<HttpRequest> get(const QUrl& address, Done done) override;
    Ref<HttpRequest> post(
        const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done) override;

private:
    QNetworkAccessManager _manager;
    qint64 _largest;
};
