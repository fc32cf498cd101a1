#include "button/ButtonMotion2.h"
#include "tests/harness/StageTest.h"

using testing::ElementsAre;

class ButtonTest : public StageTest {
protected:
    // Adds a button without a symbol, centred on its position.
    template <class Button = ButtonMotion>
    Ref<Button> add(double width, double height, QPointF position)
    {
        const Ref<Button> button = make<Button>();
        const Ref<Picture> face = make<Picture>(image(10, 10));
        button->addChild(face);
        face->setPosition(-width / 2, -height / 2);
        face->setWidth(width);
        face->setHeight(height);
        button->setPosition(position.x(), position.y());
        runtime.stage->addChild(button);
        return button;
    }

    Handler<> write(const char* line)
    {
        return {screen.get(), [=, this] { log.append(line); }};
    }

    const QPointF here{300, 300};
    const QPointF there{900, 300};
    QStringList log;
};

TEST_F(ButtonTest, swellsUnderTheFingerAndSpringsBack)
{
    const struct {
        double width, height;
        double scale;
        QSizeF pressed;
    } cases[] = {
        {200, 100, 1, {220, 110}},
        {201, 300, 1, {221, 320}},
        {100, 100, 0.8, {110, 110}},
        {300, 100, 0.8, {260, 110}},
    };
    for (const auto& [width, height, scale, pressed] : cases) {
        const Ref<ButtonMotion> button = add(width, height, here);
        button->setScale(scale);
        runtime.pointer.press(here);
        EXPECT_DOUBLE_EQ(button->width(), pressed.width());
        EXPECT_DOUBLE_EQ(button->height(), pressed.height());
        EXPECT_THAT(heard(), ElementsAre());
        runtime.pointer.release(there);
        EXPECT_THAT(heard(), ElementsAre("button"));
        runtime.run(0.2s);
        runtime.pointer.press(here);
        EXPECT_DOUBLE_EQ(button->scaleY(), height > 200 ? button->height() / height : 1.1) << "no spring-back goes on";
        runtime.run(1s);
        EXPECT_GT(button->scaleY(), 1);
        runtime.pointer.release(here);
        runtime.run(0.8s);
        EXPECT_EQ(button->scaleX(), 1);
        EXPECT_EQ(button->scaleY(), 1);
        button->removeFromParent();
        heard();
    }
}

TEST_F(ButtonTest, secondKindSoundsAtThePress)
{
    add<ButtonMotion2>(100, 100, here);
    runtime.pointer.press(here);
    EXPECT_THAT(heard(), ElementsAre("button2"));
    runtime.pointer.release(here);
    EXPECT_THAT(heard(), ElementsAre());
}

TEST_F(ButtonTest, actsOnceForOneTapATenthOfASecondLater)
{
    const Ref<ButtonMotion> first = add(100, 100, here);
    const Ref<ButtonMotion> second = add(100, 100, there);
    first->onExecute({screen.get(), [&] {
                          log.append("first");
                          first->onExecuteEvent(write("from within"));
                      }});
    second->onExecute(write("replaced"));
    second->onExecute(write("second"));
    tap(there);
    tap(here);
    runFrames(2);
    tap(here);
    EXPECT_THAT(log, ElementsAre());
    EXPECT_THAT(heard(), ElementsAre("button", "button", "button"));
    runFrames(1);
    EXPECT_THAT(log, ElementsAre("second", "first"));
    runtime.run(1s);
    EXPECT_EQ(log.size(), 2);
    tap(here);
    runtime.run(0.1s);
    EXPECT_EQ(log.size(), 3);
}

TEST_F(ButtonTest, takesNoDragForATap)
{
    const Ref<ButtonMotion> row = add(400, 100, here);
    row->onExecute(write("tap"), {.y = 20});
    for (const QPointF way : {QPointF(0, 20), QPointF(0, -20), QPointF(100, 19)}) {
        EXPECT_THAT(log, ElementsAre());
        runtime.pointer.press(here);
        runtime.pointer.release(here + way);
        runtime.run(0.1s);
    }
    EXPECT_THAT(log, ElementsAre("tap"));
}

TEST_F(ButtonTest, worksAgainForTheNextLifeOfItsScreen)
{
    const Ref<ButtonMotion> button = add(100, 100, here);
    button->onExecute(write("old"));
    tap(here);
    screen->endLife();
    button->onExecute(write("new"));
    runtime.run(0.1s);
    EXPECT_THAT(log, ElementsAre());
    tap(here);
    runtime.run(0.1s);
    EXPECT_THAT(log, ElementsAre("new"));
}

TEST_F(ButtonTest, leavesTheDisplayInAnyState)
{
    Ref<ButtonMotion> button = add(100, 100, here);
    button->onExecute(write("tap"));
    runtime.pointer.press(here);
    button->removeFromParent();
    EXPECT_EQ(button->scaleX(), 1);
    EXPECT_FALSE(runtime.stage->listensTo(Event::Release));
    runtime.pointer.release(here);
    EXPECT_THAT(heard(), ElementsAre());
    button->onExecuteEvent(write("off the display"));

    runtime.stage->addChild(button);
    tap(here);
    button->removeFromParent();
    button = nullptr;
    runtime.run(0.1s);
    EXPECT_THAT(log, ElementsAre("tap")) << "what was asked for is done, though the button is gone";

    button = add(100, 100, here);
    button->onExecute(write("removed"));
    button->removeFromParent();
    button->remove();
    runtime.stage->addChild(button);
    tap(here);
    runtime.run(0.1s);
    EXPECT_EQ(log.size(), 1);
    EXPECT_EQ(button->scaleX(), 1);
}

TEST_F(ButtonTest, aRowThatEndsItsLifeIsStillAButton)
{
    const Ref<ButtonMotion> row = add(100, 100, here);
    row->onExecute(write("tap"));
    tap(here);
    row->endLife();
    runtime.run(1s);
    heard();
    tap(here);
    runtime.run(0.1s);
    EXPECT_THAT(heard(), ElementsAre("button"));
    EXPECT_THAT(log, ElementsAre("tap", "tap"));
}

TEST_F(ButtonTest, theIndicatorDropsWhatItCovers)
{
    add(100, 100, here)->onExecute(write("covered"));
    const Ref<ButtonMotion> inDialog = add(100, 100, there);
    runtime.overlay->addChild(inDialog);
    inDialog->onExecute(write("above"));
    tap(here);
    tap(there);
    SocialInfo::instance().startLoading();
    runtime.run(0.1s);
    EXPECT_THAT(log, ElementsAre("above"));
    SocialInfo::instance().stopLoading();
    tap(here);
    runtime.run(0.1s);
    EXPECT_THAT(log, ElementsAre("above", "covered"));
}
