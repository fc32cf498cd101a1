// Measures the game in its window, in real time. `%core` is the processor time of all threads as a share of one core,
// `ms/picture` the processor time for each picture that the window showed, and `stutters` the number of pictures that
// came late by a third of a frame or more. `MB` is the peak memory of the process so far, its server included: run a
// benchmark alone to read it.
#include "base/Lot.h"
#include "bench/Application.h"
#include "bench/FullHd.h"
#include "chara/Avatar.h"
#include "desktop/Window.h"
#include "runtime/Drawing.h"
#include "tests/harness/Game.h"

#include <QEventLoop>

#include <benchmark/benchmark.h>

#include <sys/resource.h>

#include <cmath>
#include <ctime>

namespace {

constexpr QSize phone(2556, 1440);

class CountingWindow : public Window {
public:
    using Window::Window;

    void beginCount()
    {
        pictures = stutters = 0;
        _sinceLast.start();
    }

    int pictures = 0;
    int stutters = 0;

protected:
    void paintEvent(QPaintEvent* event) override
    {
        constexpr qint64 late = 4000 / 3 / framesPerSecond; // ms
        ++pictures;
        stutters += _sinceLast.restart() >= late;
        Window::paintEvent(event);
    }

private:
    QElapsedTimer _sinceLast;
};

void runFor(std::chrono::milliseconds time)
{
    QEventLoop loop;
    QTimer::singleShot(time, Qt::PreciseTimer, &loop, &QEventLoop::quit);
    loop.exec();
}

void measure(benchmark::State& state, Game& game, QSize size)
{
    constexpr auto watched = 4s;
    game.wait(3s); // until everything has loaded and come to rest
    CountingWindow window(game.runtime);
    window.resize(size);
    window.show();
    runFor(1s);
    window.beginCount();
    const std::clock_t start = std::clock();
    for (auto _ : state)
        runFor(watched);
    const double seconds = double(std::clock() - start) / CLOCKS_PER_SEC;
    state.counters["%core"] = 100 * seconds / watched.count();
    state.counters["ms/picture"] = 1000 * seconds / window.pictures;
    state.counters["pictures"] = window.pictures;
    state.counters["stutters"] = window.stutters;
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    state.counters["MB"] = double(usage.ru_maxrss) / 1024;
}

// A lawn larger than the stage, with players who run about on it. It replaces everything that the game shows.
class Ground : public Container {
public:
    Ground(Game& game, int players, double playerScale)
    {
        addChild(make<Drawing>(std::make_shared<Art>(
            "<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\"><rect width=\"1500\" height=\"1000\" "
            "fill=\"#3c9f3c\"/><circle cx=\"750\" cy=\"500\" r=\"150\" fill=\"#46af46\"/></g></svg>")));
        const Value records = game.server.payload("DOZID.writeLogin")["players"];
        for (int i = 0; i < players; ++i) {
            const Ref<Avatar>& avatar = _players.emplace_back(make<Avatar>());
            avatar->init({}, records[i % records.size()]);
            game.wait(1s);
            avatar->executeDash();
            avatar->setScale(playerScale);
            addChild(avatar);
        }
        lookAt({750, 500}, 1);
    }

    void show(Game& game, void (Ground::*eachFrame)())
    {
        game.runtime.stage->addChild(this);
        game.runtime.stage->putAside(this);
        on(Event::Frame, {this, [=, this] { (this->*eachFrame)(); }});
    }

    void run()
    {
        _time += 1.0 / framesPerSecond;
        for (int i = 0; const Ref<Avatar>& player : _players) {
            ++i;
            player->setPosition(700 + 450 * std::sin(_time * 0.3 + i * 2.4), 420 + 220 * std::sin(_time * 0.2 + i));
        }
    }

    void runAndFilm()
    {
        run();
        lookAt({750 + 100 * std::sin(_time), 500 + 100 * std::cos(_time)}, 1.05 + 0.15 * std::sin(_time * 1.5));
    }

private:
    void lookAt(QPointF middle, double zoom)
    {
        setScale(zoom);
        setPosition(stageWidth / 2.0 - middle.x() * zoom, stageHeight / 2.0 - middle.y() * zoom);
    }

    std::vector<Ref<Avatar>> _players;
    double _time = 0;
};

void windowTitle(benchmark::State& state)
{
    startQt();
    Game game;
    measure(state, game, phone);
}
BENCHMARK(windowTitle)->Iterations(1)->Unit(benchmark::kSecond);

// During a match the home's pitch shows a sign in place of a drill: only the standing figures move.
void windowStillHome(benchmark::State& state)
{
    startQt();
    Game game;
    game.server.setSituation("first-half");
    game.logIn();
    measure(state, game, phone);
}
BENCHMARK(windowStillHome)->Iterations(1)->Unit(benchmark::kSecond);

void windowHome(benchmark::State& state, int drill, const char* situation)
{
    startQt();
    Game game;
    fixLots(drill);
    game.server.setSituation(situation);
    game.logIn();
    measure(state, game, fullHd);
}
BENCHMARK_CAPTURE(windowHome, running, 0, "")->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(windowHome, shooting, 1, "")->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(windowHome, heading, 2, "")->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(windowHome, dance, 0, "calcio")->Iterations(1)->Unit(benchmark::kSecond);

void windowGround(benchmark::State& state, int players, double playerScale, void (Ground::*eachFrame)())
{
    startQt();
    Game game;
    game.logIn();
    make<Ground>(game, players, playerScale)->show(game, eachFrame);
    measure(state, game, fullHd);
}
// Scattered changes on still ground, and a match in which everything moves.
BENCHMARK_CAPTURE(windowGround, tenRunners, 10, 0.5, &Ground::run)->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(windowGround, filmedMatch, 22, 0.3, &Ground::runAndFilm)->Iterations(1)->Unit(benchmark::kSecond);

} // namespace
