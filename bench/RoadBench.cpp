// Measures how far the display falls behind at 1920 x 1080, from each road's last tap to its first whole picture. The
// server's pictures are on the device, but only the title and the previous screen have been drawn. The delay of a frame
// is its own time plus what earlier frames have not caught up, so spreading work over frames only helps if they have
// time to spare. `work_ms` is the time of all frames together. Lists the slowest roads at the end. Run it with
// bench --benchmark_filter=road/
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/FullHd.h"
#include "bench/Stopwatch.h"
#include "bench/Worst.h"
#include "qn/util/KeyValueStore.h"
#include "runtime/StagePicture.h"
#include "tests/harness/Road.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <QTimer>

#include <benchmark/benchmark.h>

namespace {

Worst slowest("The slowest roads", "ms", 50);

constexpr Seconds frame = 1s / double(framesPerSecond);
constexpr Seconds dissolve = 0.2s; // until the previous scene, above the new one, has faded

// Draws every frame of a game, and records the longest delay.
class Display {
public:
    explicit Display(Game& game) : _game(game)
    {
        _frameEnds.callOnTimeout([this] { endFrame(); });
    }

    void show() { _picture.update(_game.runtime, fullHdStage, fullHdScale); }

    void beginMeasure()
    {
        show();
        _watch.emplace(_game);
        _frameEnds.start(0); // fires before the next frame
    }

    void endFrame()
    {
        if (_game.runtime.needsDrawing)
            show();
        const Seconds time = _watch->elapsed();
        _delay = std::max(_delay - frame, Seconds(0)) + time;
        longestDelay = std::max(longestDelay, _delay);
        work += time;
        _watch.emplace(_game);
    }

    Seconds longestDelay{0};
    Seconds work{0};

private:
    Game& _game;
    StagePicture _picture;
    QTimer _frameEnds;
    std::optional<Stopwatch> _watch;
    Seconds _delay{0};
};

struct Times {
    double delay, work; // in ms
};

Times timesOfLastAction(const QStringList& steps)
{
    const QString device = Game::usedDevice();
    Game::forgetModules();
    Game game(device);
    takeSteps(game, steps); // fetches the pictures
    game.picture();
    game.line->recover();
    tapHome(game);
    game.startOver();
    KeyValueStore::open("adminBoard")->clear(); // the request form opens once a day
    Display display(game);
    display.show(); // allocates the picture at the title, as the game does

    const qsizetype last = lastActionOf(steps);
    takeSteps(game, steps.first(last));
    display.beginMeasure();
    takeSteps(game, {steps[last], "wait:0"});
    game.settle(dissolve);
    display.endFrame();
    return {1000 * display.longestDelay.count(), 1000 * display.work.count()};
}

void measure(benchmark::State& state, const Road& road)
{
    startQt();
    const TraceCapture silence;
    for (auto _ : state) {
        try {
            const Times times = timesOfLastAction(road.steps());
            state.SetIterationTime(times.delay / 1000);
            state.counters["work_ms"] = times.work;
            slowest.note(road.name, times.delay);
        } catch (const std::exception& error) {
            state.SkipWithError(error.what());
        }
    }
}

[[maybe_unused]] const bool areRegistered = [] {
    for (const Road& road : allRoads()) {
        benchmark::RegisterBenchmark(qUtf8Printable("road/" + road.name), measure, road)
            ->Iterations(1)
            ->UseManualTime()
            ->Unit(benchmark::kMillisecond);
    }
    return true;
}();

} // namespace
