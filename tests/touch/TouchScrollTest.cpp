#include "tests/harness/StageTest.h"
#include "touch/MyTouchEvent.h"

class TouchScrollTest : public StageTest {
protected:
    TouchScrollTest()
    {
        list->addChild(make<Picture>(image(100, 1200)));
        runtime.stage->addChild(list);
    }
    ~TouchScrollTest() override { MyTouchEvent::removeTouchScroll(); }

    // Presses, then moves the finger up to these distances from there, one each frame.
    void drag(std::initializer_list<double> ways)
    {
        runtime.pointer.press(finger);
        for (const double way : ways) {
            runtime.pointer.move(finger - QPointF(0, way));
            runFrames(1);
        }
        last = finger - QPointF(0, ways.size() > 0 ? *(ways.end() - 1) : 0);
    }
    void release() { runtime.pointer.release(last); }

    const Ref<Container> list = make<Container>();
    const Ref<Picture> up = make<Picture>();
    const Ref<Picture> down = make<Picture>();
    const QPointF finger{50, 500};
    QPointF last;
};

TEST_F(TouchScrollTest, beginsWhenTheOffsetsAddUpToMoreThanFifty)
{
    MyTouchEvent::TouchScroll(list, 400);
    drag({50});
    runFrames(1);
    EXPECT_EQ(list->y(), 0);
    release();

    drag({30, 31, 41});
    EXPECT_EQ(list->y(), -10) << "from the place where the drag began";
    release();
}

TEST_F(TouchScrollTest, glidesByThreeTimesItsLastWay)
{
    MyTouchEvent::TouchScroll(list, 400);
    drag({60, 70, 90, 110});
    EXPECT_EQ(list->y(), -50);
    release();
    tap(finger); // stops nothing
    runtime.run(1.2s);
    EXPECT_NEAR(list->y(), -110, 1e-9);
    EXPECT_EQ(list->x(), 0);

    drag({60, 80, 80});
    release();
    runtime.run(1.2s);
    EXPECT_NEAR(list->y(), -130, 1e-9) << "the finger stood still before it lifted";

    drag({60});
    last = finger - QPointF(0, 70); // a flick so short that only its end shows where it goes
    release();
    runtime.run(1.2s);
    EXPECT_NEAR(list->y(), -170, 1e-9);
}

TEST_F(TouchScrollTest, theWheelsWaysAddUp)
{
    MyTouchEvent::TouchScroll(list, 400);
    runtime.pointer.wheel(finger, {0, 90});
    runFrames(1);
    runtime.pointer.wheel(finger, {0, 90});
    runtime.run(1s);
    EXPECT_EQ(list->y(), -180);
    runtime.pointer.wheel(finger, {0, 900});
    runtime.run(1s);
    EXPECT_EQ(list->y(), -400);
}

TEST_F(TouchScrollTest, theWheelMovesAlsoWhatLiesSideBySide)
{
    MyTouchEvent::TouchScroll(list, QRectF(-400, 0, 400, 0));
    runtime.pointer.wheel(finger, {0, 90});
    runtime.run(1s);
    EXPECT_EQ(list->x(), -90);
}

TEST_F(TouchScrollTest, staysWithinItsBounds)
{
    for (const double overflow : {400.0, 100.0, 0.0, -50.0}) {
        MyTouchEvent::TouchScroll(list, overflow);
        drag({60, 120, 200});
        release();
        const double end = -std::max(overflow, 0.0);
        for (int frame = 0; frame < 40; ++frame) {
            EXPECT_GE(list->y(), end);
            runFrames(1);
        }
        EXPECT_EQ(list->y(), std::max(end, -380.0));
        list->setY(0);
    }
}

TEST_F(TouchScrollTest, newDragOrUnbindingStopsTheGlide)
{
    MyTouchEvent::TouchScroll(list, 400);
    drag({60, 100});
    release();
    runFrames(2);
    drag({60});
    const double caught = list->y();
    runFrames(5);
    EXPECT_EQ(list->y(), caught);
    MyTouchEvent::removeTouchScroll(); // with the finger still down
    runtime.pointer.move({50, 100});
    runFrames(1);
    release();
    runFrames(5);
    EXPECT_EQ(list->y(), caught);

    MyTouchEvent::TouchScroll(list, 400);
    drag({60, 70});
    release();
    runFrames(1);
    const double left = list->y();
    MyTouchEvent::removeTouchScroll();
    MyTouchEvent::removeTouchScroll();
    runFrames(5);
    EXPECT_EQ(list->y(), left);
}

TEST_F(TouchScrollTest, nextTargetReleasesTheOneBefore)
{
    const Ref<Container> next = make<Container>();
    MyTouchEvent::TouchScroll(list, 400);
    MyTouchEvent::TouchScroll(next, 400);
    drag({60, 100});
    release();
    EXPECT_EQ(list->y(), 0);
    EXPECT_EQ(next->y(), 0);
}

TEST_F(TouchScrollTest, outlivesATargetThatIsDropped)
{
    {
        const Ref<Container> dropped = make<Container>();
        dropped->addChild(make<Picture>(image(100, 1200)));
        runtime.stage->addChild(dropped);
        MyTouchEvent::TouchScroll(dropped, 400);
        drag({60});
        runtime.stage->removeChild(dropped);
    }
    runtime.pointer.move({50, 100});
    runFrames(1);
    release();
    runFrames(1);
}

TEST_F(TouchScrollTest, marksTellWhetherTheListGoesOn)
{
    const struct {
        double overflow, y;
        bool up, down;
    } cases[] = {{62, 0, false, true}, {62, -9.5, false, true}, {62, -10, true, true}, {62, -52, true, true},
        {62, -52.5, true, false}, {62, -62, true, false}, {9, 0, false, false}, {0, 0, false, false}};
    for (const auto& [overflow, y, upShown, downShown] : cases) {
        SCOPED_TRACE(y);
        list->setY(0);
        MyTouchEvent::TouchScroll(list, overflow, up, down);
        EXPECT_EQ(down->visible(), overflow >= 10);
        list->setY(y);
        runFrames(1);
        EXPECT_EQ(up->visible(), upShown);
        EXPECT_EQ(down->visible(), downShown);
        EXPECT_FALSE(up->touchable());
    }
}
