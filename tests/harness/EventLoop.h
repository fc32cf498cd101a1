// Runs the event loop until something has happened:
//
//     ASSERT_TRUE(runUntil([&] { return answered; }));
#pragma once

#include <QDeadlineTimer>
#include <QEventLoop>
#include <QThread>
#include <QThreadPool>

template <class Condition>
bool runUntil(Condition happened)
{
    QEventLoop loop;
    for (const QDeadlineTimer deadline(5000); !deadline.hasExpired();) {
        if (happened())
            return true;
        loop.processEvents(QEventLoop::AllEvents, 10);
    }
    return false;
}

// Waits until Qt's thread pool is idle: a test's clock is faster than the threads that decode pictures. Their results
// arrive with the next events.
inline void awaitThreads()
{
    while (QThreadPool::globalInstance()->activeThreadCount() > 0)
        QThread::usleep(200); // polling without a pause would slow them down
}
