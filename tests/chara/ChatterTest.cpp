#include "base/SourcePath.h"
#include "chara/ChatterCharacter.h"
#include "tests/harness/StageTest.h"

using testing::ElementsAre;

class ChatterTest : public StageTest {
protected:
    ChatterTest()
    {
        QDir(device.path()).mkdir("Figures");
        QFile module(device.filePath("Figures/figures.svg"));
        EXPECT_TRUE(module.open(QIODevice::WriteOnly));
        module.write("<svg xmlns='http://www.w3.org/2000/svg' xmlns:game='urn:pitchfiesta:scene'>"
                     "<g id='Girl' game:class='ChatterCharacter' game:frames='3' game:stop='1 2 3'>"
                     "<text game:part='txt' game:box='300 100'>before</text><g game:part='mouth' game:frames='3'/>"
                     "</g></svg>");
        module.close();
        runtime.library.load(QDir(device.filePath("Figures")));
        girl = create<ChatterCharacter>("Girl");
        runtime.stage->addChild(girl);
    }

    // What the figure has said after each frame, until it is done.
    QStringList listen(const QString& all)
    {
        QStringList said;
        while (girl->said() != all && said.size() < 100) {
            runFrames(1);
            said.append(girl->said());
        }
        return said;
    }

    Ref<ChatterCharacter> girl;
};

TEST_F(ChatterTest, typesOneCharacterEvery40Milliseconds)
{
    girl->onSpeak("お帰り\n！");
    EXPECT_EQ(girl->said(), "");
    EXPECT_TRUE(girl->mouth->playing());
    EXPECT_THAT(listen("お帰り\n！"), ElementsAre("", "お", "お帰", "お帰り", "お帰り\n", "お帰り\n！"));
    EXPECT_EQ(heard().size(), 5);
    EXPECT_FALSE(girl->mouth->playing());
    EXPECT_EQ(girl->mouth->currentFrame(), 1);
    tap({5, 5});
    runtime.run(1s);
    EXPECT_EQ(heard().size(), 0);
}

TEST_F(ChatterTest, tapSpeedsItUp)
{
    girl->onSpeak("0123456789");
    runFrames(4); // three characters
    tap({5, 5});
    EXPECT_THAT(listen("0123456789"), ElementsAre("012345678", "0123456789")) << "two every 10 ms";
    EXPECT_EQ(heard().size(), 5);

    girl->onSpeak("slow");
    EXPECT_EQ(listen("slow").size(), 5) << "the next speech is as slow as any";
}

TEST_F(ChatterTest, isNotHurriedByTheTapThatMadeItSpeak)
{
    const Ref<Picture> button = make<Picture>(image(50, 50));
    runtime.stage->addChild(button);
    button->on(Event::Tap, {screen.get(), [this] { girl->onSpeak("slow"); }});
    tap({5, 5});
    EXPECT_EQ(listen("slow").size(), 5);
}

TEST_F(ChatterTest, isGladForOneLine)
{
    girl->onSpeak("おめでとう！", ChatterCharacter::Glad);
    EXPECT_EQ(girl->currentFrame(), 2);
    girl->onSpeak("どれがいい？");
    EXPECT_EQ(girl->currentFrame(), 1);
}

TEST_F(ChatterTest, isCutOffByTheNextSpeech)
{
    girl->onSpeak("old");
    runFrames(3);
    girl->onSpeak("new");
    EXPECT_EQ(girl->said(), "");
    runFrames(3);
    EXPECT_EQ(girl->said(), "ne");

    girl->onSpeak("");
    EXPECT_EQ(girl->said(), "");
    EXPECT_FALSE(girl->mouth->playing());
}

TEST_F(ChatterTest, hasSaidAllOnceItIsOutOfSight)
{
    const Ref<Clip> page = make<Clip>();
    runtime.stage->addChild(page);
    const struct {
        const char* way;
        std::function<void()> hide, show;
    } cases[] = {
        {"off the display", [&] { girl->removeFromParent(); }, [&] { page->addChild(girl); }},
        {"its page is hidden", [&] { page->setVisible(false); }, [&] { page->setVisible(true); }},
        {"under a dialog", [&] { ChatterCharacter::onStageCovered(); }, [] {}},
    };
    page->addChild(girl);
    for (const auto& [way, hide, show] : cases) {
        SCOPED_TRACE(way);
        girl->onSpeak("a long line");
        runFrames(3);
        hide();
        heard();
        runtime.run(1s);
        EXPECT_EQ(heard().size(), 0);
        EXPECT_EQ(girl->said(), "a long line");
        EXPECT_FALSE(girl->mouth->playing());
        show();
    }
    girl->removeFromParent();
    girl->onSpeak("unheard");
    EXPECT_EQ(girl->said(), "a long line");
}

TEST_F(ChatterTest, neverShowsHalfACharacter)
{
    girl->onSpeak("a⚽🎉");
    for (const QString& said : listen("a⚽🎉"))
        EXPECT_TRUE(said.isValidUtf16()) << said.toStdString();
}

TEST_F(ChatterTest, effectsPlayOnceAndTakeThemselvesOff)
{
    runtime.library.load(QDir(sourcePath("modules/Common")));
    for (const Ref<Clip>& effect : {create("DiceEffect"), create("SandCroudEffect")}) {
        for (int run = 0; run < 2; ++run) {
            effect->play();
            runtime.stage->addChild(effect);
            runtime.run(0.1s);
            EXPECT_TRUE(effect->onDisplay());
            runtime.run(0.2s);
            EXPECT_FALSE(effect->onDisplay());
            EXPECT_FALSE(effect->playing());
        }
    }
}
