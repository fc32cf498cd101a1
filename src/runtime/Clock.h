// One clock drives frames, timers, tweens and timeouts, so that a test can let ten seconds pass at once.
//
//     after(4s, {this, &BoardEnd::writePracticeInfo});
//     _speakTimer = every(40ms, {this, &ChatterCharacter::timerSpeak});
#pragma once

#include "base/Handler.h"

#include <QtGlobal>

#include <chrono>
#include <vector>

using namespace std::chrono_literals;

using Seconds = std::chrono::duration<double>;

constexpr int framesPerSecond = 30;

// Runs its handler again and again, until it is stopped or the handler's receiver is gone. An interval of 0 lasts one
// frame.
class Timer : public Object {
public:
    Timer(Seconds interval, int times, Handler<> handler);

    void stop() { _left = 0; }
    bool running() const { return _left != 0; }
    void setInterval(Seconds interval); // also restarts the current interval

private:
    friend class Clock;

    std::chrono::nanoseconds _interval;
    std::chrono::nanoseconds _due;
    int _left; // ticks to go; below 0: no end
    Handler<> _handler;
};

Ref<Timer> after(Seconds delay, Handler<> handler);
Ref<Timer> every(Seconds interval, Handler<> handler, int times = -1);

class Clock {
public:
    std::chrono::nanoseconds now() const { return _now; }

    // The device's time (base/SteadyTime.h), in ms since the Unix epoch. It jumps when the device has slept.
    qint64 deviceTime() const { return _deviceStart + sinceStart(); }
    void setDeviceTime(qint64 time) { _deviceStart = time - sinceStart(); }

    void add(const Ref<Timer>& timer) { _timers.push_back(timer); }
    void stopAll();

    // Moves on by one frame and runs the timers that fall due on the way, each at its own time.
    void runFrame();

private:
    qint64 sinceStart() const { return std::chrono::floor<std::chrono::milliseconds>(_now).count(); }
    Ref<Timer> nextDue(std::chrono::nanoseconds end) const;

    qint64 _frame = 0;
    std::chrono::nanoseconds _now{0};
    qint64 _deviceStart = 0;
    std::vector<Ref<Timer>> _timers;
};
