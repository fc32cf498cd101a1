// Measures how long a user would wait for the client, at the most. A busy machine makes the time by the clock too long,
// and work on several threads makes the processor time too long, so the shorter one is used. The local server's share
// is left out.
#pragma once

#include "tests/harness/Game.h"

class Stopwatch {
public:
    explicit Stopwatch(const Game& game) : _line(*game.line) {}

    Seconds elapsed() const
    {
        const Seconds byClock = std::chrono::steady_clock::now() - _start;
        return std::min(byClock, secondsOf(std::clock() - _processor)) - secondsOf(_line.serverTime - _server);
    }

private:
    static Seconds secondsOf(std::clock_t ticks) { return Seconds(double(ticks) / CLOCKS_PER_SEC); }

    const Line& _line;
    const std::chrono::steady_clock::time_point _start = std::chrono::steady_clock::now();
    const std::clock_t _processor = std::clock();
    const std::clock_t _server = _line.serverTime;
};
