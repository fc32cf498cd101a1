// The cost of the match viewer for a whole match of the local server: bench --benchmark_filter=movie
#include "base/Trace.h"
#include "bench/Application.h"
#include "classes/movie/model/MovieLoader.h"
#include "runtime/StagePicture.h"
#include "social/AlertBox.h"
#include "tests/harness/Game.h"

#include <QGraphicsItem>
#include <QGraphicsScene>
#include <QPainter>

#include <benchmark/benchmark.h>

#include <ranges>

#include <malloc.h>
#include <numeric>

namespace {

const Match match = Match::league(2300003, 807);
constexpr Seconds frame = 1s / double(framesPerSecond);
constexpr int framesPerComparison = 10;

// The processor time in ms.
template <class F>
double timeOf(F work)
{
    const std::clock_t start = std::clock();
    work();
    return 1000.0 * double(std::clock() - start) / CLOCKS_PER_SEC;
}

double mean(const std::vector<double>& times)
{
    return std::accumulate(times.begin(), times.end(), 0.0) / double(times.size());
}

double megabytesInUse()
{
    const struct mallinfo2 heap = mallinfo2();
    return double(heap.uordblks + heap.hblkhd) / (1 << 20);
}

// A user whose device has the pictures of the match's players, with a display of the given height.
class Spectator {
public:
    explicit Spectator(qint64 height) : _scale(double(height) / stageHeight)
    {
        game.runtime.displayScale = _scale;
        game.logIn();
        open();
        game.waitFor([this] { return game.shows("PageGameController"); }, 600s);
        close();
    }

    void ask()
    {
        watchMatch(match, {game.root.get(), [] {}});
        game.settle();
    }
    void open()
    {
        ask();
        game.tap("AlertBox.button1");
    }
    void close() { game.tap("MovieMain.closeBtn"); }

    // Runs a frame as the window does. Returns its time in ms, without the server's share.
    double runFrame()
    {
        const std::clock_t before = game.line->serverTime;
        const double time = timeOf([this] {
            game.wait(frame);
            if (game.runtime.needsDrawing)
                _picture.update(game.runtime, pixels(), _scale);
        });
        return time - 1000.0 * double(game.line->serverTime - before) / CLOCKS_PER_SEC;
    }

    // Draws the pictures of this frame as items of Qt's graphics scene. Returns the time in ms.
    double drawWithQtScene()
    {
        QGraphicsScene scene(QRectF(QPointF(), pixels()));
        scene.setItemIndexMethod(QGraphicsScene::NoIndex);
        addItems(scene, stageStrokes(game.runtime, pixels(), _scale));
        QImage image = _picture.image().copy();
        QPainter painter(&image);
        return timeOf([&] { scene.render(&painter); });
    }

    TraceCapture silence;
    Game game{Game::usedDevice()};

private:
    QSize pixels() const { return (QSizeF(stageWidth, stageHeight) * _scale).toSize(); }

    static void addItems(QGraphicsScene& scene, const Strokes& strokes)
    {
        for (const Stroke& stroke : strokes | std::views::reverse) {
            if (stroke.layer) {
                addItems(scene, stroke.layer->content);
                continue;
            }
            QGraphicsPixmapItem* const item = scene.addPixmap(QPixmap::fromImage(stroke.image));
            item->setTransformationMode(Qt::SmoothTransformation);
            item->setTransform(stroke.place);
            item->setOpacity(stroke.opacity);
        }
    }

    const double _scale;
    StagePicture _picture;
};

// The means cover only the play, the other counters everything from the presentation to the evaluation.
void movieFrames(benchmark::State& state)
{
    startQt();
    Game::forgetModules();
    Spectator user(state.range(0));
    for (auto _ : state) {
        user.open();
        while (!user.game.shows("PageGameController"))
            user.runFrame();
        user.runFrame();
        std::vector<double> all, play, withQt;
        while (!user.game.shows("GameEvalMC")) {
            all.push_back(user.runFrame());
            if (!user.game.shows("commentator") || user.game.shows("GameResultMC"))
                continue;
            play.push_back(all.back());
            if (play.size() % framesPerComparison == 0)
                withQt.push_back(user.drawWithQtScene());
        }
        state.SetIterationTime(mean(play) / 1000);
        state.counters["qtScene_ms"] = mean(withQt);
        state.counters["longest_ms"] = std::ranges::max(all);
        state.counters["longest_at"] = double(std::ranges::max_element(all) - all.begin());
        state.counters["over_33ms"] = double(std::ranges::count_if(all, [](double time) { return time > 33; }));
        state.counters["frames"] = double(all.size());
    }
}
BENCHMARK(movieFrames)->Arg(640)->Arg(1080)->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);

// Measures the time from the end of the tap to the first picture of the presentation. Each frame counts as at least
// a thirtieth of a second.
void movieTapToPresentation(benchmark::State& state)
{
    startQt();
    Game::forgetModules();
    Spectator user(1080);
    for (auto _ : state) {
        user.ask();
        const QPointF yes = user.game.pointOn("AlertBox.button1");
        user.game.runtime.pointer.press(yes);
        user.runFrame();
        user.game.runtime.pointer.release(yes);
        double time = 0;
        while (!user.game.shows("PageGameController"))
            time += std::max(user.runFrame() / 1000, frame.count());
        state.SetIterationTime(time);
    }
}
BENCHMARK(movieTapToPresentation)->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);

QByteArray fetchHalf(Game& game, int half)
{
    const Value servers = Value::list({{{"max_id", match.galaxyId + 1}, {"addr", "test"}}});
    QByteArray file;
    const Ref<HttpRequest> request = game.line->get(matchFileAddress(servers, match, half),
        {game.root.get(), [&](const HttpAnswer& answer) { file = answer.body; }});
    game.wait(frame);
    return file;
}

// Unpacks both halves and splits all their records into fields, which playback does one record at a time.
void movieInflateAndSplit(benchmark::State& state)
{
    startQt();
    Spectator user(stageHeight);
    const QByteArray files[] = {fetchHalf(user.game, 1), fetchHalf(user.game, 2)};
    for (auto _ : state) {
        const double before = megabytesInUse();
        MovieInfo halves[] = {MovieInfo::fromFile(files[0]).value(), MovieInfo::fromFile(files[1]).value()};
        state.counters["held_MB"] = megabytesInUse() - before;
        for (MovieInfo& half : halves) {
            while (half.hasData())
                benchmark::DoNotOptimize(half.getData());
        }
    }
    const QByteArray noHeader(4, '\0'); // qUncompress expects the text's size in front
    state.counters["text_MB"]
        = double(qUncompress(noHeader + files[0]).size() + qUncompress(noHeader + files[1]).size()) / (1 << 20);
}
BENCHMARK(movieInflateAndSplit)->Unit(benchmark::kMillisecond);

void movieTenInARow(benchmark::State& state)
{
    startQt();
    Spectator user(stageHeight);
    const auto watchOne = [&user] {
        user.open();
        for (int frames = 0; !user.game.shows("GameEvalMC"); ++frames) {
            if (frames % framesPerComparison == 0)
                user.runFrame();
            else
                user.game.wait(frame);
        }
        user.close();
        user.runFrame();
        user.silence.lines.clear();
        return megabytesInUse();
    };
    state.counters["after_first_MB"] = watchOne();
    for (auto _ : state)
        state.counters["after_tenth_MB"] = watchOne();
}
BENCHMARK(movieTenInARow)->Iterations(9)->Unit(benchmark::kMillisecond);

} // namespace
