// Measures a frame at 1920 x 1080 on the screens with the most movement: while a long list follows the finger, or an
// animation plays. The limit is 9 ms.
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/FullHd.h"
#include "bench/Stopwatch.h"
#include "runtime/StagePicture.h"
#include "tests/harness/Steps.h"

#include <benchmark/benchmark.h>

namespace {

constexpr Seconds frame = 1s / double(framesPerSecond);
// Also limits the drag: after 45 frames, the finger has gone from x = 700 to 250, or from y = 400
// to 40. At 8 a frame it would reach the upper edge after 50.
constexpr int frames = 45;
constexpr QPointF fingerDown(700, 400);

// Takes the steps, separated by spaces, then measures frame by frame. Without a drag, the pointer
// stays untouched and the screen moves by itself.
void motion(benchmark::State& state, const char* steps, QPointF dragPerFrame = {})
{
    startQt();
    const TraceCapture silence;
    Game game(Game::usedDevice());
    takeSteps(game, QString(steps).split(' '));
    StagePicture display;
    // Draws the whole screen once before the loop, so that the first measured frame does not pay
    // for it.
    display.update(game.runtime, fullHdStage, fullHdScale);

    QPointF finger = fingerDown;
    if (!dragPerFrame.isNull())
        game.runtime.pointer.press(finger);
    double slowest = 0;
    for (auto _ : state) {
        // Started before the finger moves, so the handling of the drag counts too.
        const Stopwatch watch(game);
        if (!dragPerFrame.isNull())
            game.runtime.pointer.move(finger += dragPerFrame);
        game.wait(frame);
        display.update(game.runtime, fullHdStage, fullHdScale);
        const double time = watch.elapsed().count();
        state.SetIterationTime(time);
        // The mean would hide a single slow frame.
        slowest = std::max(slowest, time);
    }
    state.counters["slowest_ms"] = 1000 * slowest;
}

void byFrames(benchmark::internal::Benchmark* measure)
{
    // Without UseManualTime, the library would ignore the times that are set above.
    measure->Iterations(frames)->UseManualTime()->Unit(benchmark::kMillisecond);
}

BENCHMARK_CAPTURE(motion, thousandCards, "road:belongings/manyCards", {-10, 0})->Apply(byFrames);
BENCHMARK_CAPTURE(motion, twoHundredPosts, "road:boards/long", {0, -8})->Apply(byFrames);
BENCHMARK_CAPTURE(motion, bracket, "road:cup/part", {0, -8})->Apply(byFrames);
BENCHMARK_CAPTURE(motion, town, "road:city/top")->Apply(byFrames);
BENCHMARK_CAPTURE(motion, gachaPull, "road:gacha/movie")->Apply(byFrames);
BENCHMARK_CAPTURE(motion, gachaPrize, "road:gacha/prize")->Apply(byFrames);
BENCHMARK_CAPTURE(motion, kiln, "road:factory/added")->Apply(byFrames);
BENCHMARK_CAPTURE(motion, gauge, "road:abroad/game")->Apply(byFrames);

} // namespace
