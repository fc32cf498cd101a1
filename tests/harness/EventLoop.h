// Runs the event loop until something has happened:
//
//     ASSERT_TRUE(runUntil([&] { return answered; }));
#pragma once

#include <QDeadlineTimer>
#include <QEventLoop>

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
