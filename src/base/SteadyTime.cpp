#include "base/SteadyTime.h"

#include <ctime>

static qint64 sinceBoot()
{
#ifdef CLOCK_BOOTTIME
    constexpr clockid_t clock = CLOCK_BOOTTIME;
#else
    constexpr clockid_t clock = CLOCK_MONOTONIC; // systems without CLOCK_BOOTTIME count sleep in this one
#endif
    timespec time{};
    clock_gettime(clock, &time);
    return qint64(time.tv_sec) * 1000 + time.tv_nsec / 1000000;
}

QDateTime steadyTime()
{
    static const qint64 boot = QDateTime::currentMSecsSinceEpoch() - sinceBoot();
    return QDateTime::fromMSecsSinceEpoch(boot + sinceBoot());
}
