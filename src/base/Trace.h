// The trace log: lines for those who look into a running game, never shown to its user.
//
//     trace("AMF_COMMAND : " + command); // QT_LOGGING_RULES=trace=true ./run shows it
//
// It may be read by anyone who holds the device: a line never names a session, an account, a receipt or a key.
#pragma once

#include <QStringList>

void trace(const QString& line);

// Keeps the lines that are written while it lives, in place of the log.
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
