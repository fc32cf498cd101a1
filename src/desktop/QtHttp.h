// HTTP over Qt's network access.
#pragma once

#include "platform/Http.h"

#include <QNetworkAccessManager>

#include <chrono>

class QtHttp final : public Http {
public:
    // Gives up on an answer that stalls for longer than `patience` or is larger than `largest` bytes. A post may wait
    // four times as long: the server has work to do.
    explicit QtHttp(std::chrono::milliseconds patience = std::chrono::seconds(15), qint64 largest = 64 << 20);

    Ref<HttpRequest> get(const QUrl& address, Done done) override;
    Ref<HttpRequest> post(
        const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done) override;

private:
    QNetworkAccessManager _files;
    QNetworkAccessManager _calls; // separate: calls must neither wait for files nor reuse a closing connection
    qint64 _largest;
};
