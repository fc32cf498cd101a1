// HTTP that answers when the test says so, the last request first.
#pragma once

#include "platform/Http.h"
#include "tests/harness/EventLoop.h"

#include <QCoreApplication>

#include <vector>

struct PendingHttp : Http {
    struct Request : HttpRequest {
        Request(const QUrl& address, Done done) : address(address), done(std::move(done)) {}
        QUrl address;
        Done done;
    };

    Ref<HttpRequest> get(const QUrl& address, Done done) override
    {
        const Ref<Request> request = make<Request>(address, std::move(done));
        requests.push_back(request);
        return request;
    }
    Ref<HttpRequest> post(const QUrl&, const QByteArray&, const QByteArray&, Done) override { return {}; }

    // Answers the last request and decodes pictures. Returns false if there is none or its caller has dropped it.
    bool answer(const HttpAnswer& answer)
    {
        if (requests.empty() || !requests.back())
            return false;
        const Ref<Request> request = requests.back().get();
        requests.pop_back();
        request->done(answer);
        awaitThreads();
        QCoreApplication::sendPostedEvents();
        return true;
    }

    std::vector<Weak<Request>> requests;
};
