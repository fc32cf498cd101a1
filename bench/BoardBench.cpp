// The practice board at 1920 x 1080, with its pictures on the device: from the start button to its first picture (the
// limit is 0.3 s), and a frame while the tokens hop and the view follows them (9 ms of processor time).
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/Stopwatch.h"
#include "info/PracticeConfig.h"
#include "runtime/StagePicture.h"
#include "tests/harness/Steps.h"

#include <benchmark/benchmark.h>

namespace {

constexpr QSize pixels(1920, 1080);
constexpr double scale = 1080.0 / stageHeight;
constexpr Seconds frame = 1s / double(framesPerSecond);
constexpr int framesOfSixSteps = 45;

double secondsSince(std::clock_t start)
{
    return double(std::clock() - start) / CLOCKS_PER_SEC;
}

// The richest board: with a friend, and falling leaves.
void goToStartButton(Game& game)
{
    takeSteps(game, {"scene:practice", "tap:offenseBtn", "tap:nextBtn", "tap:friend1"});
}

void boardReady(benchmark::State& state)
{
    startQt();
    const TraceCapture silence;
    const QString device = Game::usedDevice();
    for (auto _ : state) {
        Game::forgetModules();
        Game game(device);
        game.logIn();
        goToStartButton(game);
        takeSteps(game, {"tap:startBtn", "scene:ground"}); // fetches the pictures
        goToStartButton(game);
        StagePicture display;
        display.update(game.runtime, pixels, scale);

        const Stopwatch watch(game);
        game.tap("startBtn");
        game.waitFor([&] { return game.shows("PracticeSugoroku"); }, 10s);
        display.update(game.runtime, pixels, scale);
        state.SetIterationTime(watch.elapsed().count());
    }
}
BENCHMARK(boardReady)->Iterations(3)->UseManualTime()->Unit(benchmark::kMillisecond);

void boardFrame(benchmark::State& state)
{
    startQt();
    const TraceCapture silence;
    Game game(Game::usedDevice());
    game.logIn();
    goToStartButton(game);
    StagePicture display;
    display.update(game.runtime, pixels, scale);
    takeSteps(game, {"tap:startBtn", "tap:cardBtn", "tap:700,350", "tap:button1", "wait:0"}); // six steps
    game.waitFor([] { return PracticeConfig::instance().stepCount > 0; }, 5s);
    display.update(game.runtime, pixels, scale);

    double slowest = 0;
    for (auto _ : state) {
        const std::clock_t start = std::clock();
        game.wait(frame);
        display.update(game.runtime, pixels, scale);
        state.SetIterationTime(secondsSince(start));
        slowest = std::max(slowest, secondsSince(start));
    }
    state.counters["slowest_ms"] = 1000 * slowest;
}
BENCHMARK(boardFrame)->Iterations(framesOfSixSteps)->UseManualTime()->Unit(benchmark::kMillisecond);

} // namespace
