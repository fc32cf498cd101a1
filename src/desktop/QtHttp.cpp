#include "desktop/QtHttp.h"

#include <QNetworkReply>
#include <QPointer>

namespace {

// When a server closes the connection, Qt resends the request by itself, unless its body can't be read a second time.
// The server may have carried out the first one, so only the caller may decide to retry.
class OneTimeBody final : public QIODevice {
public:
    explicit OneTimeBody(const QByteArray& bytes) : _bytes(bytes) { open(ReadOnly | Unbuffered); }

    qint64 size() const override { return _bytes.size(); }
    bool reset() override { return pos() == 0; }

private:
    qint64 readData(char* data, qint64 most) override
    {
        const qint64 count = std::min(most, size() - pos());
        std::copy_n(_bytes.constData() + pos(), count, data);
        return count;
    }
    qint64 writeData(const char*, qint64) override { return -1; }

    const QByteArray _bytes;
};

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
        const bool refused = status >= 400; // Qt reports an error, but this is an answer
        if (status == 0 || (_reply->error() != QNetworkReply::NoError && !refused))
            return {0, {}, _reply->errorString()};
        return {status, _reply->readAll(), refused ? _reply->errorString() : QString()};
    }

    void finish(const HttpAnswer& answer)
    {
        drop();
        _done(answer); // may free this request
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
    QPointer<QNetworkReply> _reply; // freed with the network access at the program's end
    Http::Done _done;
};

} // namespace

QtHttp::QtHttp(std::chrono::milliseconds patience, qint64 largest) : _largest(largest)
{
    constexpr int workTime = 4;
    _files.setTransferTimeout(int(patience.count()));
    _calls.setTransferTimeout(workTime * int(patience.count()));
    for (QNetworkAccessManager* const manager : {&_files, &_calls})
        manager->setRedirectPolicy(QNetworkRequest::NoLessSafeRedirectPolicy); // to http and https only
}

Ref<HttpRequest> QtHttp::get(const QUrl& address, Done done)
{
    return make<QtHttpRequest>(_files.get(QNetworkRequest(address)), _largest, std::move(done));
}

Ref<HttpRequest> QtHttp::post(const QUrl& address, const QByteArray& contentType, const QByteArray& body, Done done)
{
    QNetworkRequest request(address);
    request.setHeader(QNetworkRequest::ContentTypeHeader, contentType);
    request.setRawHeader("Connection", "close");
    request.setAttribute(QNetworkRequest::Http2AllowedAttribute, false); // HTTP/2 uses one connection for all
    auto* const source = new OneTimeBody(body);
    QNetworkReply* const reply = _calls.post(request, source);
    source->setParent(reply);
    return make<QtHttpRequest>(reply, _largest, std::move(done));
}
