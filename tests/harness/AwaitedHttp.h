// Sends real HTTP requests for a Game, whose clock runs faster than any socket: the next frame waits for the answers.
//
//     Platform::instance().http = make<AwaitedHttp>();
#pragma once

#include "desktop/QtHttp.h"
#include "tests/harness/EventLoop.h"

#include <QCoreApplication>
#include <QTimer>

#include <algorithm>
#include <map>

class AwaitedHttp : public Http {
public:
    AwaitedHttp()
    {
        _beforeNextFrame.setSingleShot(true);
        _beforeNextFrame.callOnTimeout([this] { awaitAnswers(); });
    }

    Ref<HttpRequest> get(const QUrl& address, Done done) override
    {
        return await(_http->get(address, noting(address, std::move(done))));
    }
    Ref<HttpRequest> post(const QUrl& address, const QByteArray& type, const QByteArray& body, Done done) override
    {
        return await(_http->post(address, type, body, noting(address, std::move(done))));
    }

    QStringList failures; // the paths that were answered with an error or a fault

private:
    Done noting(const QUrl& address, Done done)
    {
        const auto onAnswer = [=, this, number = ++_lastNumber](const HttpAnswer& answer) {
            _open.erase(number);
            if (!answer.ok() || answer.body.contains("/onStatus"))
                failures.append(address.path());
            done(answer);
        };
        return {this, onAnswer};
    }

    Ref<HttpRequest> await(const Ref<HttpRequest>& request)
    {
        _open[_lastNumber] = request;
        _beforeNextFrame.start(0);
        return request;
    }

    void awaitAnswers()
    {
        if (std::exchange(_isWaiting, true))
            return;
        while (std::ranges::any_of(_open, [](const auto& one) { return bool(one.second); }))
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents); // ends with QtHttp's timeout at the latest
        awaitThreads();
        QCoreApplication::sendPostedEvents(); // delivers the pictures
        _isWaiting = false;
    }

    const Ref<QtHttp> _http = make<QtHttp>();
    std::map<int, Weak<HttpRequest>> _open; // by their numbers; a caller may drop its request
    int _lastNumber = 0;
    QTimer _beforeNextFrame;
    bool _isWaiting = false;
};
