// Measures what is painted needlessly at 1920 x 1080, while a road's last screen is left alone. In an average frame,
// `painted` is the share of the display that was painted, and `moving` the share that looked different afterwards.
// Where nothing moves, nothing may be painted. Lists the most wasteful roads at the end. Run it with
// bench --benchmark_filter=still/
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/FullHd.h"
#include "bench/Worst.h"
#include "runtime/StagePicture.h"
#include "tests/harness/Road.h"
#include "tests/harness/Steps.h"

#include <benchmark/benchmark.h>

#include <cstring>

namespace {

constexpr Seconds frame = 1s / double(framesPerSecond);
constexpr Seconds untilAllHasComeIn = 3s;
constexpr int frames = 60; // long enough for a ball that rolls behind a panel to reappear
constexpr int tile = 40;   // pixels; a tile moves when one of its pixels changes

Worst wasteful("Painted beyond what moves", "%", 15);
Worst restless("Painted although nothing moves", "%", 0);

double percentOf(const QRect& area)
{
    return 100.0 * area.width() * area.height() / (fullHdStage.width() * fullHdStage.height());
}

bool differ(const QImage& a, const QImage& b, const QRect& area)
{
    const size_t left = area.left() * sizeof(QRgb);
    for (int y = area.top(); y <= area.bottom(); ++y) {
        if (std::memcmp(a.constScanLine(y) + left, b.constScanLine(y) + left, area.width() * sizeof(QRgb)) != 0)
            return true;
    }
    return false;
}

double percentMoving(const QImage& before, const QImage& now)
{
    double percent = 0;
    for (int y = 0; y < now.height(); y += tile) {
        for (int x = 0; x < now.width(); x += tile) {
            if (const QRect area = QRect(x, y, tile, tile) & now.rect(); differ(before, now, area))
                percent += percentOf(area);
        }
    }
    return percent;
}

void measure(benchmark::State& state, const Road& road)
{
    startQt();
    const TraceCapture silence;
    Game game(Game::usedDevice());
    takeSteps(game, road.steps());
    game.wait(untilAllHasComeIn);
    StagePicture display;
    display.update(game.runtime, fullHdStage, fullHdScale);

    double painted = 0;
    double moving = 0;
    for (auto _ : state) {
        game.wait(frame);
        if (!game.runtime.needsDrawing)
            continue;
        const QImage before = display.image().copy();
        for (const QRect& area : display.update(game.runtime, fullHdStage, fullHdScale))
            painted += percentOf(area) / frames;
        moving += percentMoving(before, display.image()) / frames;
    }
    state.counters["painted"] = painted;
    state.counters["moving"] = moving;
    (moving > 0 ? wasteful : restless).note(road.name, painted - moving);
}

[[maybe_unused]] const bool areRegistered = [] {
    for (const Road& road : allRoads())
        benchmark::RegisterBenchmark(qUtf8Printable("still/" + road.name), measure, road)->Iterations(frames);
    return true;
}();

} // namespace
