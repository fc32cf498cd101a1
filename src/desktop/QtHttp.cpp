#include "desktop/QtHttp.h"

#include <QNetworkReply>
#include <QPointer>

namespace {

class QtHttpRequest final : public HttpRequest {
public:
    QtHttpRequest(QNetworkReply* reply, qint64 largest, Http::Done done) : _reply(reply), _done(std::move(done))
    {
        QObject::connect(reply, &QNetworkReply::readyRead, &_listener, [=, this] {
            if (_reply->bytesAvailable() > largest)
                finish({0, {}, "The answer is too large."});
        });
        QObject::connect(reply, &QNetworkReply::finished, &_listener, [this] { finish(readAnswer()); });
    }

    ~QtHttpRequest() override { drop(); }

private:
    HttpAnswer readAnswer() const
    {
        const int status = _reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
        const bool refused = status >= 400; // an answer all the same
        if (status == 0 || (_reply->error() != QNetworkReply::NoError && !refused))
            return {0, {}, _reply->errorString()};
        return {status, _reply->readAll(), refused ? _reply->errorString() : QString()};
    }

    void finish(const HttpAnswer& answer)
    {
        drop();
        _done(answer); // may be the end of this request
    }

    void drop()
    {
        if (!_reply)
            return;
        _reply->disconnect(&_listener);
        _reply->abort();
        _reply->deleteLater();
        _reply = nullptr;
    }

    QObject _listener;
    QPointer<QNetworkReply> _reply; // goes with the network access at the program's end
    Http::Done _done;
};

} // namespace

QtHttp::QtHttp(std::chrono::milliseconds patience, qint64 largest) : _largest(largest)
{
    _manager.setTransferTimeout(int(patience.count()));
    _manager.setRedirectPolicy(QNetworkRequest::NoLessSafeRedirectPolicy); // never out of http and https
}

Ref<HttpRequest> QtHttp::get(const QUrl& address, Done done)
{
    return make<QtHttpRequest>(_manager.get(QNetworkRequest(address)), _largest, std::move(done));
}

Ref<HttpRequest> QtHttp::post(const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done)
{
    QNetworkRequest request(address);
    request.setHeader(QNetworkRequest::ContentTypeHeader, contentType);
    return make<QtHttpRequest>(_manager.post(request, body), _largest, std::move(done));
}
