// What each road costs from its last tap to its first whole picture at 1920 x 1080, with the server's pictures on the
// device and nothing drawn beforehand. Ends with the ten slowest: bench --benchmark_filter=road/
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/Stopwatch.h"
#include "qn/util/KeyValueStore.h"
#include "tests/harness/Road.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <benchmark/benchmark.h>

namespace {

constexpr double scale = 1080.0 / stageHeight;
constexpr double limit = 50; // ms
constexpr size_t listed = 10;

// Speaks when the program ends.
struct Slowest {
    ~Slowest()
    {
        std::ranges::sort(times, std::greater());
        times.resize(std::min(times.size(), listed));
        if (!times.empty())
            std::printf("\nThe slowest roads (limit %.0f ms):\n", limit);
        for (const auto& [time, road] : times)
            std::printf("%8.1f ms  %s%s\n", time, road.c_str(), time > limit ? "  TOO SLOW" : "");
    }

    std::vector<std::pair<double, std::string>> times;
} slowest;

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

    const qsizetype last = lastActionOf(steps);
    takeSteps(game, steps.first(last));
    QImage display = game.picture(scale);
    const Stopwatch watch(game);
    takeSteps(game, {steps[last], "wait:0"});
    game.settle(0s);
    game.runtime.draw(display, scale);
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
            slowest.times.emplace_back(time, road.name.toStdString());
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
