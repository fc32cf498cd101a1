#include "runtime/Clock.h"

#include "runtime/Runtime.h"

#include <algorithm>

Timer::Timer(Seconds interval, int times, Handler<> handler) : _left(times), _handler(std::move(handler))
{
    setInterval(interval);
}

void Timer::setInterval(Seconds interval)
{
    constexpr std::chrono::nanoseconds frame = std::chrono::nanoseconds(1s) / framesPerSecond;
    _interval = interval > 0s ? std::chrono::round<std::chrono::nanoseconds>(interval) : frame;
    _due = Runtime::instance().clock.now() + _interval;
}

Ref<Timer> after(Seconds delay, Handler<> handler)
{
    return every(delay, std::move(handler), 1);
}

Ref<Timer> every(Seconds interval, Handler<> handler, int times)
{
    Ref<Timer> timer = make<Timer>(interval, times, std::move(handler));
    Runtime::instance().clock.add(timer);
    return timer;
}

void Clock::runFrame()
{
    constexpr std::chrono::nanoseconds second = 1s;
    const std::chrono::nanoseconds end = second * ++_frame / framesPerSecond;
    while (const Ref<Timer> timer = nextDue(end)) {
        _now = std::max(_now, timer->_due);
        timer->_due += timer->_interval;
        if (timer->_left > 0)
            --timer->_left;
        timer->_handler();
    }
    _now = end;
    const std::vector<Ref<Timer>> held = _timers; // freeing a timer may start or stop others
    std::erase_if(_timers, [](const Ref<Timer>& timer) { return !timer->running() || !timer->_handler; });
}

void Clock::stopAll()
{
    const std::vector<Ref<Timer>> held = std::exchange(_timers, {});
    for (const Ref<Timer>& timer : held)
        timer->stop();
}

Ref<Timer> Clock::nextDue(std::chrono::nanoseconds end) const
{
    Ref<Timer> next;
    for (const Ref<Timer>& timer : _timers) {
        if (timer->running() && timer->_due <= end && (!next || timer->_due < next->_due))
            next = timer;
    }
    return next;
}
