#include "base/Trace.h"

#include <QLoggingCategory>

#include <utility>

namespace {

TraceCapture* capture = nullptr;

Q_LOGGING_CATEGORY(shown, "trace", QtWarningMsg) // silent, unless QT_LOGGING_RULES has trace=true

} // namespace

void trace(const QString& line)
{
    if (capture)
        capture->lines += line.split('\n');
    else
        qCInfo(shown, "%s", qUtf8Printable(line)); // stderr on a desktop, the system's log on a phone
}

bool isTracing()
{
    return !capture && shown().isInfoEnabled();
}

TraceCapture::TraceCapture() : _outer(std::exchange(capture, this)) {}

TraceCapture::~TraceCapture()
{
    capture = _outer;
}
