// The trace log, for developers who look into a running game. Its user never sees it.
//
//     trace("AMF_COMMAND : " + command); // QT_LOGGING_RULES=trace=true ./run shows it
//
// Anyone who holds the device can read it: a line never names a session, an account, a receipt or a key.
#pragma once

#include <QStringList>

void trace(const QString& line);
bool isTracing(); // whether trace() writes to the log now: if not, a long line need not be composed

// Collects the lines that are written while it exists, instead of logging them.
class TraceCapture {
public:
    TraceCapture();
    ~TraceCapture();
    TraceCapture(const TraceCapture&) = delete;
    TraceCapture& operator=(const TraceCapture&) = delete;

    QStringList lines;

private:
    TraceCapture* _outer;
};
