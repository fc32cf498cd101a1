// What each road costs from its last tap to its first whole picture at 1920 x 1080, with the server's pictures on the
// device and nothing drawn but the title and the screen before. Ends with the slowest:
// bench --benchmark_filter=road/
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/FullHd.h"
#include "bench/Stopwatch.h"
#include "bench/Worst.h"
#include "qn/util/KeyValueStore.h"
#include "tests/harness/Road.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <benchmark/benchmark.h>

namespace {

Worst slowest("The slowest roads", "ms", 50);

// In ms.
double timeOfLastAction(const QStringList& steps)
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
    game.picture(fullHdScale);                  // a display has its size from the title on

    const qsizetype last = lastActionOf(steps);
    takeSteps(game, steps.first(last));
    QImage display = game.picture(fullHdScale);
    const Stopwatch watch(game);
    takeSteps(game, {steps[last], "wait:0"});
    game.settle(0s);
    game.runtime.draw(display, fullHdScale);
    return 1000 * watch.elapsed().count();
}

void measure(benchmark::State& state, const Road& road)
{
    startQt();
    const TraceCapture silence;
    for (auto _ : state) {
        try {
            const double time = timeOfLastAction(road.steps());
            state.SetIterationTime(time / 1000);
            slowest.note(road.name, time);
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
