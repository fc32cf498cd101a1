#include "base/SourcePath.h"
#include "runtime/Runtime.h"
#include "runtime/TextField.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class ClipTest : public testing::Test {
protected:
    ClipTest() { runtime.library.load(QDir(sourcePath("tests/modules/Sample"))); }

    Ref<Clip> show(const QString& symbol)
    {
        const Ref<Clip> clip = create(symbol);
        runtime.stage->addChild(clip);
        return clip;
    }

    // Returns the clip's current frame after each frame of the game.
    std::vector<int> framesOf(const Clip& clip, int count)
    {
        std::vector<int> frames;
        for (int i = 0; i < count; ++i) {
            runtime.runFrame();
            frames.push_back(clip.currentFrame());
        }
        return frames;
    }

    Runtime runtime;
    struct Screen : Object {};
    const Ref<Object> screen = make<Screen>();
};

TEST_F(ClipTest, playsOnTheDisplayOnly)
{
    const Ref<Clip> runner = create("Runner");
    EXPECT_THAT(framesOf(*runner, 2), ElementsAre(1, 1));
    runtime.stage->addChild(runner);
    EXPECT_THAT(framesOf(*runner, 7), ElementsAre(1, 2, 3, 4, 5, 1, 2)); // the first one is drawn too

    runner->stop();
    EXPECT_THAT(framesOf(*runner, 2), ElementsAre(2, 2));
    runner->play();
    EXPECT_THAT(framesOf(*runner, 2), ElementsAre(3, 4));
    runner->removeFromParent();
    EXPECT_THAT(framesOf(*runner, 2), ElementsAre(4, 4));
    runtime.stage->addChild(runner);
    EXPECT_THAT(framesOf(*runner, 2), ElementsAre(4, 5));

    runner->gotoAndStop(99);
    EXPECT_EQ(runner->currentFrame(), 5);
    runner->gotoAndPlay(0);
    EXPECT_THAT(framesOf(*runner, 1), ElementsAre(2));
}

TEST_F(ClipTest, haltsWhereItsSymbolSaysSoWhileItsPartsGoOn)
{
    const Ref<Clip> button = show("Switch");
    const Clip& lamp = button->part<>("lamp");
    EXPECT_THAT(framesOf(*button, 3), ElementsAre(1, 1, 1));
    EXPECT_EQ(lamp.currentFrame(), 3);
    button->play();
    EXPECT_THAT(framesOf(*button, 2), ElementsAre(2, 2));
    button->gotoAndPlay(1);
    EXPECT_THAT(framesOf(*button, 2), ElementsAre(1, 1));
}

TEST_F(ClipTest, runsCodeAtFramesAlsoWhenItJumpsThere)
{
    const Ref<Clip> runner = show("Runner");
    std::vector<int> reached;
    for (int frame = 1; frame <= 5; ++frame)
        runner->atFrame(frame, {screen.get(), [&, frame] { reached.push_back(frame); }});
    runner->atFrame(3, {screen.get(), [&] { runner->gotoAndPlay(5); }});

    runtime.run(0.1s);
    EXPECT_THAT(reached, ElementsAre(2, 3, 5));
    runner->gotoAndStop(5); // it is there already
    runner->gotoAndStop(1);
    EXPECT_THAT(reached, ElementsAre(2, 3, 5, 1));

    screen->endLife();
    runner->gotoAndStop(2);
    EXPECT_EQ(reached.size(), 4);
}

TEST_F(ClipTest, isGoneBeforeItsLastFrameIsDrawn)
{
    Ref<Clip> runner = show("Runner");
    runner->atFrame(5, {screen.get(), [&] {
                            runner->removeFromParent();
                            runner = nullptr;
                        }});
    for (int frame = 1; frame <= 5; ++frame) {
        EXPECT_EQ(runtime.stage->childCount(), 1);
        runtime.runFrame();
    }
    EXPECT_EQ(runtime.stage->childCount(), 0);
}

TEST_F(ClipTest, partsAreTheSameObjectsOnAllFrames)
{
    const Ref<Clip> runner = show("Runner");
    Clip& body = runner->part<>("body");
    TextField& flag = runner->part<TextField>("flag");
    const Ref<Container> ball = make<Container>();
    runner->part<>("hand").addChild(ball);

    EXPECT_FALSE(flag.parent());
    runner->gotoAndStop(3);
    EXPECT_EQ(flag.parent(), runner); // in the same call
    EXPECT_DOUBLE_EQ(body.x(), 20);
    EXPECT_DOUBLE_EQ(body.opacity(), 0.6);

    const auto order = [&] {
        QStringList names;
        for (int i = 0; i < runner->childCount(); ++i)
            names.append(runner->childAt(i)->name());
        return names;
    };
    EXPECT_EQ(order(), QStringList({"body", "flag", "hand"}));
    runner->gotoAndStop(2);
    EXPECT_EQ(order(), QStringList({"hand", "body", "flag"}));
    EXPECT_EQ(ball->parent(), &runner->part<>("hand"));
    EXPECT_TRUE(ball->onDisplay());
}

TEST_F(ClipTest, leavesAloneWhatCodeHasPlaced)
{
    const Ref<Clip> runner = show("Runner");
    Clip& body = runner->part<>("body");
    TextField& flag = runner->part<TextField>("flag");
    const Ref<Container> elsewhere = make<Container>();

    elsewhere->addChild(&body); // moved, not placed: it stays where it was
    runner->gotoAndStop(3);
    EXPECT_EQ(body.parent(), elsewhere);
    EXPECT_EQ(body.x(), 0);
    runner->addChild(&body);
    body.setY(7);
    flag.setVisible(false);
    runner->gotoAndStop(4);
    EXPECT_EQ(QPointF(body.x(), body.y()), QPointF(0, 7));
    EXPECT_FALSE(flag.visible());

    elsewhere->addChild(&flag);
    runner->gotoAndStop(1); // the flag isn't on this frame
    EXPECT_EQ(flag.parent(), elsewhere);
}

// Declares its parts as screens do.
class Scoreboard : public Clip {
public:
    Part<TextField> titleTxt{this, "titleTxt"};
    Parts<TextField> rows{this, "row"};
    Parts<> stars{this, "star"};
    Part<> main{this, "box.main"};
};
const SymbolClass<Scoreboard> scoreboard("Scoreboard");

TEST_F(ClipTest, givesItsPartsToItsClass)
{
    const Ref<Scoreboard> board = create<Scoreboard>();
    EXPECT_EQ(board->titleTxt->text(), "得点");
    EXPECT_EQ(board->rows.size(), 3);
    EXPECT_EQ(board->rows[2]->name(), "row3");
    EXPECT_EQ(board->rows[2]->y(), 90);
    EXPECT_EQ(board->rows[3], nullptr);
    EXPECT_EQ(board->stars.size(), 2);
    EXPECT_EQ(board->stars[0]->name(), "star0");
    EXPECT_EQ(board->main->parent()->name(), "box");
    EXPECT_EQ(board->find("titleTxt"), nullptr); // no clip
    EXPECT_THROW(board->part<>("nobody"), MissingPart);
}

} // namespace
