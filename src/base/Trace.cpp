#include "base/Trace.h"

#include <QDebug>

#include <utility>

namespace {

TraceCapture* capture = nullptr;

} // namespace

void trace(const QString& line)
{
    if (capture)
        capture->lines += line.split('\n');
    else
        qInfo("%s", qUtf8Printable(line)); // stderr on a desktop, the system's log on a phone
}

TraceCapture::TraceCapture() : _outer(std::exchange(capture, this)) {}

TraceCapture::~TraceCapture()
{
    capture = _outer;
}
