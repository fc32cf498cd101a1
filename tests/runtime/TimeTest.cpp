/*
 * Runs a Runtime frame by frame and checks when timers, tweens and frame handlers fire, in which
 * order, and when they must stay silent. The clock moves only through runFrame() and run(), so the
 * expected times are exact. Handlers are bound to the screen object, whose end must cut them off.
 * The expected counts rest on a frame that lasts at least 30 but less than 40 ms, with three
 * frames in 0.1 s.
 */
#include "base/SourcePath.h"
#include "runtime/Picture.h"
#include "runtime/Runtime.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class TimeTest : public testing::Test {
protected:
    int milliseconds() const { return int(runtime.clock.now() / 1ms); }

    // Declared before screen, so it is destroyed after it.
    Runtime runtime;
    struct Screen : Object {};
    Ref<Object> screen = make<Screen>();
};

TEST_F(TimeTest, runsAFrameInOrder)
{
    runtime.library.load(QDir(sourcePath("tests/modules/Sample")));
    const Ref<Clip> clip = create("Runner");
    runtime.stage->addChild(clip);
    // This frame passes before any handler is added, so it logs nothing.
    runtime.runFrame();
    QStringList log;
    const auto note = [&](const char* what) { return Handler<>(screen.get(), [&log, what] { log.append(what); }); };
    clip->on(Event::Frame, {screen.get(), [&] { log.append("callback"); }});
    clip->atFrame(2, note("frame"));
    tween(clip, 0.01s, {.x = 5}, note("tween"));
    after(0.03s, note("timer"));
    clip->on(Event::Move, {screen.get(), [&] { log.append("finger"); }});
    runtime.pointer.press({1, 1});
    runtime.pointer.move({2, 2});
    runtime.runFrame();
    // The handlers were added in exactly the reverse order, so the log can't come out right merely
    // by following the order in which they were added.
    EXPECT_EQ(log, QStringList({"finger", "timer", "tween", "frame", "callback"}));
}

TEST_F(TimeTest, timersTickAtTheirOwnTimes)
{
    std::vector<int> times;
    Ref<Timer> timer;
    timer = every(10ms, {screen.get(), [&] {
                             times.push_back(milliseconds());
                             // The fourth tick comes at 40 ms, so the new interval puts the next
                             // ones at 60 and 80, and the sixth stops the timer.
                             if (times.size() == 4)
                                 timer->setInterval(20ms);
                             if (times.size() == 6)
                                 timer->stop();
                         }});
    runtime.runFrame();
    // One frame covers three ticks, and each sees the clock at its own due time, not at the end of
    // the frame.
    EXPECT_THAT(times, ElementsAre(10, 20, 30));
    runtime.run(1s);
    EXPECT_THAT(times, ElementsAre(10, 20, 30, 40, 60, 80));
    EXPECT_FALSE(timer->running());

    times.clear();
    every(100ms, {screen.get(), [&] { times.push_back(milliseconds()); }}, 3);
    const int start = milliseconds();
    runtime.run(10s);
    EXPECT_THAT(times, ElementsAre(start + 100, start + 200, start + 300));
}

TEST_F(TimeTest, aDelayOfNothingEndsWithTheNextFrame)
{
    int runs = 0;
    std::function<void()> again = [&] {
        ++runs;
        after(0s, {screen.get(), again});
    };
    again();
    runtime.run(0.1s);
    // One run is the direct call and three come from the frames within 0.1 s. If a zero delay
    // ended in the frame that set it, this chain would never let the frame finish.
    EXPECT_EQ(runs, 4);
}

TEST_F(TimeTest, nothingReachesAnEndedLife)
{
    int calls = 0;
    const Ref<Picture> picture = make<Picture>();
    const auto start = [&] {
        const auto count = [&] { ++calls; };
        after(0.1s, {screen.get(), count});
        tween(picture, 0.1s, {.x = 1}, {screen.get(), count});
        picture->on(Event::Frame, {screen.get(), count});
    };
    start();
    screen->endLife();
    runtime.run(1s);
    EXPECT_EQ(calls, 0);
    start(); // the screen is shown again
    runtime.run(0.1s);
    // One call from the timer, one from the tween and three from the frame handler. The handlers
    // added before endLife() stay silent, or there would be more.
    EXPECT_EQ(calls, 5);
    screen = nullptr;
    runtime.run(1s);
    EXPECT_EQ(calls, 5);
}

// Its destructor uses tweens and timers, while the last tween or timer that holds it is being removed.
struct TidyPicture : Picture {
    ~TidyPicture() override
    {
        stopTweens(this);
        after(1s, {});
    }
};

// Passes if nothing crashes. Apart from the tween or the handler, nothing holds these pictures, so
// removing it runs the destructor, which itself changes the tweens and timers.
TEST_F(TimeTest, objectsMayGoWithTheirTimerOrTween)
{
    tween(make<TidyPicture>(), 0.01s, {.x = 1});
    tween(make<TidyPicture>(), 0.01s, {.x = 1});
    for (int i = 0; i < 3; ++i)
        after(0.01s, {screen.get(), [held = make<TidyPicture>()] {}});
    runtime.runFrame();
    tween(make<TidyPicture>(), 1s, {.x = 1}); // still under way at the end
    after(1s, {screen.get(), [held = make<TidyPicture>()] {}});
}

TEST_F(TimeTest, frameCallbacksComeAndGoWhileTheyRun)
{
    const Ref<Picture> first = make<Picture>(), second = make<Picture>(); // not on the display
    QString log;
    second->setName("2");
    // Kept in a variable because on() and off() must be given the same handler.
    const Handler<const Event&> onSecond{screen.get(), [&] { log += '2'; }};
    first->on(Event::Frame, {screen.get(), [&] {
                                 log += '1';
                                 second->off(Event::Frame, onSecond);
                             }});
    second->on(Event::Frame, onSecond);
    runtime.runFrame();
    // The first handler removes the second before its turn in the same frame, so the second must
    // not run any more.
    EXPECT_EQ(log, "1");
    first->off(Event::Frame);
    second->on(Event::Frame, onSecond);
    runtime.runFrame();
    runtime.runFrame();
    EXPECT_EQ(log, "122");
}

} // namespace
