// Measures the memory of one running game that takes every road twice at 1920 x 1080. The limit is 170 MB, and the
// second round must not add any. Some 10 MB belong to the local server, which a player on a real server does not have.
// Run it alone: bench --benchmark_filter=memory
#include "base/Trace.h"
#include "bench/Application.h"
#include "bench/FullHd.h"
#include "runtime/StagePicture.h"
#include "tests/harness/Road.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <QFile>
#include <QTimer>

#include <benchmark/benchmark.h>

namespace {

constexpr int framesForAPicture = 15; // every screen is shown for longer, and drawing every frame would take an hour

// "VmRSS" is what is resident now, "VmHWM" the most so far.
double megabytes(const QByteArray& figure)
{
    QFile file("/proc/self/status");
    const QByteArray status = file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    return std::atof(status.constData() + status.indexOf(figure + ':') + figure.size() + 1) / 1024;
}

// Takes a road to its end and returns home. False if it had to turn back early: some screens are shown only once in a
// run.
bool goAndReturn(Game& game, const Road& road)
{
    const TraceCapture silence;
    bool isWhole = true;
    try {
        takeSteps(game, road.steps());
    } catch (const StepError&) {
        isWhole = false;
    }
    game.line->recover();
    tapHome(game);
    game.startOver();
    return isWhole;
}

void memory(benchmark::State& state)
{
    startQt();
    Game game(Game::usedDevice());
    StagePicture display;
    QTimer everyFrame;
    everyFrame.callOnTimeout([&, frame = 0]() mutable {
        if (frame++ % framesForAPicture == 0 && game.runtime.needsDrawing)
            display.update(game.runtime, fullHdStage, fullHdScale);
    });
    everyFrame.start(0);

    int round = 0;
    for (auto _ : state) {
        for (const Road& road : allRoads()) {
            state.counters["cutShort"] += !goAndReturn(game, road);
        }
        state.counters["MB_round" + std::to_string(++round)] = megabytes("VmRSS");
    }
    state.counters["MB_peak"] = megabytes("VmHWM");
}
BENCHMARK(memory)->Iterations(2)->Unit(benchmark::kSecond);

} // namespace
