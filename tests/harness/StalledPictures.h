// A line on which calls are answered, but pictures never arrive.
//
//     Platform::instance().http = make<StalledPictures>(game.line);
#pragma once

#include "tests/harness/Line.h"

class StalledPictures : public Http {
public:
    explicit StalledPictures(Line* line) : _line(line) {}

    Ref<HttpRequest> get(const QUrl& address, Done) override { return _line->get(address, {}); }
    Ref<HttpRequest> post(const QUrl& address, const QByteArray& type, const QByteArray& body, Done done) override
    {
        return _line->post(address, type, body, std::move(done));
    }

private:
    const Ref<Line> _line;
};
