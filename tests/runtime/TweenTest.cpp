/*
 * Checks the easing curves by themselves, then tweens on a small picture: exact end values,
 * takeover by newer tweens, delays, curved paths and chains. Each test starts tweens, lets the
 * runtime's clock run for a set time and reads the picture's properties. Where the end of a tween
 * matters, note() writes its name into the list of ended ones, so the order of the ends can be
 * compared too.
 */
#include "runtime/Picture.h"
#include "runtime/Runtime.h"

#include <gmock/gmock.h>

namespace {

class TweenTest : public testing::Test {
protected:
    Handler<> note(const char* what)
    {
        return {screen.get(), [this, what] { ended.append(what); }};
    }

    Runtime runtime;
    const Ref<Picture> ball = make<Picture>(QImage(10, 10, QImage::Format_RGB32));
    QStringList ended;
    struct Screen : Object {};
    const Ref<Object> screen = make<Screen>();
};

TEST_F(TweenTest, curvesStartAndEndExactlyAndDoNotJump)
{
    const struct {
        Ease ease;
        // The value at half time, such as 1 - 2^-5 = 0.96875 for ExpoOut or 1 - cos(45°) =
        // 0.2928932 for SineIn. ElasticOut and BackOut are above 1 here because they overshoot.
        double half;
    } cases[] = {{Ease::Linear, 0.5}, {Ease::ExpoOut, 0.96875}, {Ease::ElasticOut, 1.015625},
        {Ease::BackOut, 1.0876975}, {Ease::BounceOut, 0.765625}, {Ease::SineIn, 0.2928932}, {Ease::SineOut, 0.7071068}};
    for (const auto& [ease, half] : cases) {
        SCOPED_TRACE(int(ease));
        EXPECT_EQ(eased(ease, 0), 0);
        EXPECT_EQ(eased(ease, 1), 1);
        EXPECT_NEAR(eased(ease, 0.5), half, 1e-6);
        // Neighbouring points a thousandth apart may differ by less than 0.03, which would reveal
        // a gap between the pieces of a curve.
        for (double t = 0; t < 1; t += 0.001)
            EXPECT_NEAR(eased(ease, t), eased(ease, t + 0.001), 0.03) << t;
    }
}

TEST_F(TweenTest, movesEverythingToItsExactEnd)
{
    // At scale 0 the width is 0 too, so the end scale can't be found as a ratio to the present
    // width.
    ball->setScale(0);
    tween(ball, 0.3s,
        {.x = 0.1, .y = -7, .width = 25, .height = 1, .rotation = 720, .opacity = 0.7, .ease = Ease::ElasticOut},
        note("all"));
    runtime.run(0.2s);
    EXPECT_EQ(ended, QStringList());
    EXPECT_GT(ball->width(), 5);
    runtime.run(0.1s);
    EXPECT_EQ(ended, QStringList("all"));
    EXPECT_EQ(ball->x(), 0.1);
    EXPECT_EQ(ball->y(), -7);
    // The picture is 10 pixels wide and high, so width 25 means scale 2.5 and height 1 means 0.1.
    EXPECT_EQ(ball->scaleX(), 2.5);
    EXPECT_EQ(ball->scaleY(), 0.1);
    EXPECT_EQ(ball->rotation(), 720);
    EXPECT_EQ(ball->opacity(), 0.7);
}

TEST_F(TweenTest, aNewerOneTakesItsPropertiesOver)
{
    tween(ball, 1s, {.x = 100}, note("replaced"));
    // Takes x from the first tween, which has nothing left and never reports its end. This one
    // loses x to the next but keeps opacity, so it still ends after 1 s.
    tween(ball, 1s, {.x = 100, .opacity = 0}, note("fades"));
    tween(ball, 0.5s, {.x = 50}, note("moves"));
    tween(ball, 0.5s, {.x = 0, .delay = 0.5s}, note("returns")); // after the one before
    runtime.run(0.5s);
    EXPECT_EQ(ball->x(), 50);
    EXPECT_EQ(ended, QStringList("moves"));
    runtime.run(0.5s);
    EXPECT_EQ(ball->x(), 0);
    EXPECT_EQ(ball->opacity(), 0);
    EXPECT_EQ(ended, QStringList({"moves", "fades", "returns"}));

    tween(ball, 1s, {.x = 100}, note("replaced"));
    tween(ball, 0s, {.x = 3}, note("sets"));
    runtime.run(1s);
    EXPECT_EQ(ball->x(), 3);
    EXPECT_EQ(ended.last(), "sets");

    tween(ball, 1s, {.x = 100}, note("stopped"));
    runtime.run(0.5s);
    // A stopped tween leaves x where it was and doesn't call its end handler.
    stopTweens(ball);
    const double x = ball->x();
    runtime.run(1s);
    EXPECT_EQ(ball->x(), x);
    EXPECT_EQ(ended.last(), "sets");
}

TEST_F(TweenTest, withoutLengthItIsATimer)
{
    tween(ball, 0s, {.delay = 0.1s}, note("timer"));
    tween(ball, 0s, {.x = 5, .delay = 0.2s}, note("set"));
    ball->setX(1);
    runtime.run(0.1s);
    EXPECT_EQ(ended, QStringList("timer"));
    EXPECT_EQ(ball->x(), 1);
    runtime.run(0.1s);
    EXPECT_EQ(ball->x(), 5);
}

TEST_F(TweenTest, startsFromWhereTheObjectIsByThen)
{
    tween(ball, 0.2s, {.x = 100, .ease = Ease::Linear, .delay = 0.1s});
    ball->setX(50);
    runtime.run(0.2s);
    // The tween starts after 0.1 s, when x is already 50. Half of its 0.2 s has then passed, so x
    // is 50 + (100 - 50) / 2 = 75.
    EXPECT_NEAR(ball->x(), 75, 1e-6);
}

TEST_F(TweenTest, bendsItsWay)
{
    tween(ball, 1s, {.x = 100, .y = 0, .ease = Ease::Linear, .through = {{50, -80}}});
    runtime.run(0.5s);
    EXPECT_NEAR(ball->x(), 50, 1e-6);
    // The point in between pulls the path without lying on it. On a quadratic curve from (0, 0)
    // its share at half time is 2 * 0.5 * 0.5, so y is -80 / 2 = -40.
    EXPECT_NEAR(ball->y(), -40, 1e-6);
    runtime.run(0.5s);
    EXPECT_EQ(QPointF(ball->x(), ball->y()), QPointF(100, 0));
}

TEST_F(TweenTest, itsEndMayStartTheNext)
{
    int bounces = 0;
    std::function<void()> bounce = [&] {
        ++bounces;
        tween(ball, 0.1s, {.y = bounces % 2 * 10.0}, {screen.get(), bounce});
    };
    bounce();
    runtime.run(1s);
    // The direct call counts once, and ten tweens of 0.1 s end within the second.
    EXPECT_EQ(bounces, 11);
}

} // namespace
