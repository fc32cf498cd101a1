// Measures the time from the tap on the title to the home with its players on the pitch, at 1920 x 1080, with
// everything on the device and a server that answers at once. Each frame counts as at least a thirtieth of a second.
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/FullHd.h"
#include "bench/Stopwatch.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <benchmark/benchmark.h>

namespace {

constexpr Seconds frame = 1s / double(framesPerSecond);
constexpr int mostFrames = 300;

void titleToHome(benchmark::State& state)
{
    startQt();
    const TraceCapture silence;
    const QString device = Game::usedDevice();
    for (auto _ : state) {
        Game::forgetModules();
        Game game(device);
        game.line->sparesWarmUp = false;
        game.restartAs(Game::User::Known);
        game.wait(2s);
        QImage display = game.picture(fullHdScale);
        const QPointF title = game.pointOn("SoccerTitle.titleMc");
        game.runtime.pointer.press(title);
        game.runtime.pointer.release(title);

        Seconds total = 0s;
        int frames = 0;
        for (; !game.shows("GroundAvatarRunning") && frames < mostFrames; ++frames) {
            const Stopwatch watch(game);
            game.wait(frame);
            game.runtime.draw(display, fullHdScale);
            total += std::max(frame, watch.elapsed());
        }
        state.SetIterationTime(total.count());
        state.counters["frames"] = frames;
    }
}
BENCHMARK(titleToHome)->Iterations(3)->UseManualTime()->Unit(benchmark::kMillisecond);

} // namespace
