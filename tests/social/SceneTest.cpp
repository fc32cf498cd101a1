#include "runtime/Runtime.h"
#include "social/AlertBox.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

struct PlainScene : SceneModule {
    PlainScene(const QString& name, QStringList& log) : name(name), log(log) {}

    void init() override
    {
        log.append(name + " in");
        std::exchange(atInit, {})();
    }
    void remove() override
    {
        log.append(name + " out");
        std::exchange(atRemove, {})();
    }

    const QString name;
    QStringList& log;
    Handler<> atInit; // called once
    Handler<> atRemove;
};

} // namespace

class SceneTest : public testing::Test {
protected:
    SceneTest()
    {
        for (const char* name : {"city", "ground", "game", "movie"})
            info.scenes().sceneAry[name] = make<PlainScene>(name, log);
    }

    PlainScene& scene(const char* name) { return static_cast<PlainScene&>(*info.scenes().sceneAry[name]); }
    Handler<> move(const char* name)
    {
        return {info.stage(), [=, this] { info.moveScene(name); }};
    }
    Handler<> open(const char* name)
    {
        return {info.stage(), [=, this] { info.addSceneOnStage(name); }};
    }

    // Visits a club as a screen of the town does.
    void visitClub(int club)
    {
        info.scenes().returnSceneInit = {info.stage(), [this] { log.append("restored"); }};
        info.scenes().preScene = "city";
        info.setCtid(club);
        info.moveScene("ground", SceneNavigator::Park);
    }

    QStringList takeLog() { return std::exchange(log, {}); }

    Game game;
    SocialInfo& info = SocialInfo::instance();
    QStringList log;
};

TEST_F(SceneTest, oneSceneFollowsTheOther)
{
    info.moveScene("city");
    info.moveScene("city");
    info.moveScene("nowhere");
    EXPECT_THAT(takeLog(), ElementsAre("city in", "city out", "city in"));
    EXPECT_EQ(info.scenes().currentScene(), "city");
}

TEST_F(SceneTest, aVisitComesBackToTheSceneAsItWas)
{
    const Ref<Clip> panel = make<Clip>();
    info.moveScene("city");
    info.stage()->addChild(panel);
    takeLog();

    visitClub(42);
    EXPECT_THAT(takeLog(), ElementsAre("ground in"));
    EXPECT_EQ(info.ctid(), 42);
    EXPECT_FALSE(panel->visible());
    info.startLoading();
    EXPECT_TRUE(game.shows("Loading"));
    info.stopLoading();

    info.moveScene("city", SceneNavigator::Return);
    EXPECT_THAT(takeLog(), ElementsAre("ground out", "restored"));
    EXPECT_TRUE(panel->visible());
    EXPECT_EQ(info.ctid(), 0);
}

// A connection error or an idle return leads home from a visit: nothing of the parked scene may stay behind.
TEST_F(SceneTest, aVisitThatEndsOtherwiseLeavesNothingParked)
{
    info.moveScene("city");
    visitClub(42);
    takeLog();
    info.moveScene("ground");
    EXPECT_THAT(takeLog(), ElementsAre("city out", "ground out", "ground in"));
    EXPECT_EQ(info.ctid(), 0);
    EXPECT_EQ(info.scenes().preScene, "");
    EXPECT_FALSE(info.scenes().returnSceneInit);

    info.setCtid(7); // from one club's ground to another's
    info.moveScene("ground");
    EXPECT_EQ(info.ctid(), 7);
}

TEST_F(SceneTest, anOverlayClosesBeforeTheUserGoesHome)
{
    info.moveScene("game");
    info.addSceneOnStage("movie");
    takeLog();
    info.moveScene("ground");
    EXPECT_THAT(takeLog(), ElementsAre("movie out", "game out", "ground in"));
    EXPECT_EQ(info.scenes().currentStageScene(), "");
}

TEST_F(SceneTest, aSceneMayMoveOnFromWithin)
{
    scene("city").atInit = move("game");
    info.moveScene("city");
    EXPECT_THAT(takeLog(), ElementsAre("city in", "city out", "game in"));

    scene("game").atRemove = move("city");
    info.moveScene("ground");
    EXPECT_THAT(takeLog(), ElementsAre("game out", "ground in"));
    EXPECT_EQ(info.scenes().currentScene(), "ground");
    EXPECT_EQ(info.scenes().sceneBox->childCount(), 1);
}

TEST_F(SceneTest, anOverlayCanBeShownAgainWhenItCloses)
{
    info.moveScene("game");
    info.addSceneOnStage("movie");
    scene("movie").atRemove = open("movie"); // the next match
    info.removeSceneOnStage("movie");
    EXPECT_TRUE(scene("movie").onDisplay());

    scene("movie").atRemove = open("movie");
    info.moveScene("ground");
    EXPECT_FALSE(scene("movie").onDisplay());
    EXPECT_EQ(info.scenes().currentStageScene(), "");
}

// One ground scene shows all clubs. A visit from one club to another parks nothing, and leaves the parked scene as it
// is.
TEST_F(SceneTest, fromAVisitToAnotherTheSceneStaysParked)
{
    info.moveScene("city");
    visitClub(42);
    takeLog();
    visitClub(43);
    EXPECT_THAT(takeLog(), ElementsAre("ground out", "ground in"));
    EXPECT_EQ(info.ctid(), 43);
    info.moveScene(info.scenes().preScene, SceneNavigator::Return);
    EXPECT_THAT(takeLog(), ElementsAre("ground out", "restored"));
}

TEST_F(SceneTest, theIndicatorGoesWithTheSceneThatWaited)
{
    info.moveScene("city");
    info.startLoading();
    info.moveScene("ground");
    EXPECT_FALSE(info.loadingFlag());
}

TEST_F(SceneTest, theIndicatorIsSeenOnlyWhenTheWaitingIsLong)
{
    const auto opacityAfter = [this](Seconds time) {
        game.wait(time);
        return game.part("Loading").opacity();
    };
    info.startLoading();
    EXPECT_EQ(opacityAfter(0.45s), 0);
    info.stopLoading();
    info.startLoading(); // for the next page of the same list
    EXPECT_EQ(opacityAfter(0.2s), 1);
    info.stopLoading();
    game.wait(0.05s); // it is fading
    info.startLoading();
    EXPECT_EQ(opacityAfter(0.2s), 1);
    info.stopLoading();
    game.wait(0.2s);
    info.startLoading();
    EXPECT_EQ(opacityAfter(0.2s), 0);
}

TEST_F(SceneTest, theIndicatorIsNotSeenUnderADialog)
{
    info.alert("done", {});
    info.startLoading(); // to read what has changed
    const Clip& indicator = game.part("Loading");
    game.wait(1s);
    EXPECT_EQ(indicator.opacity(), 0);
    game.tap("AlertBox.button1");
    EXPECT_EQ(indicator.opacity(), 0);
    game.wait(0.6s);
    EXPECT_EQ(indicator.opacity(), 1);
}

TEST_F(SceneTest, aSceneIsSeenWhenItHasLoaded)
{
    const auto shownColor = [this] { return game.picture().pixelColor(5, 5); };
    const auto fill = [this](QColor color) {
        QImage ground(stageWidth, stageHeight, QImage::Format_RGB32);
        ground.fill(color);
        return Handler<>(info.stage(), [=, this] { info.stage()->addChild(make<Picture>(ground)); });
    };
    fill(Qt::red)();
    scene("city").atInit = {info.stage(), [&] {
                                fill(Qt::blue)();
                                info.startLoading();
                            }};
    info.moveScene("city");
    game.wait(0.2s);
    EXPECT_EQ(shownColor(), QColor(Qt::red));
    info.stopLoading();
    game.wait(0.2s);
    EXPECT_EQ(shownColor(), QColor(Qt::blue));
}

TEST_F(SceneTest, dialogsQueueAboveTheLoadingIndicator)
{
    info.startLoading();
    info.alert("first", {}, "はい", {info.stage(), [this] { log.append("yes"); }}, "いいえ");
    info.alert("second", {});
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "first");
    game.tap("AlertBox.button1");
    EXPECT_THAT(log, ElementsAre("yes"));
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "second");
    game.tap("AlertBox.button1");
    EXPECT_FALSE(game.shows("AlertBox"));
}

TEST_F(SceneTest, theReturnKeyAgreesToNothingThatCanNotBeUndone)
{
    const Handler<> onYes{info.stage(), [this] { log.append("yes"); }};
    const auto press = [this](bool agrees) {
        game.part<AlertBox>("AlertBox").answer(agrees);
        game.wait(0.3s);
    };
    askForGood("削除しますか？", onYes);
    press(true);
    EXPECT_TRUE(game.shows("AlertBox"));
    press(false);
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_TRUE(log.isEmpty());

    info.alert("変更しますか？", {}, "はい", onYes, "いいえ");
    press(true);
    EXPECT_THAT(log, ElementsAre("yes"));
}

TEST_F(SceneTest, itStaysDarkBetweenAQuestionAndWhatComesOfIt)
{
    info.alert("question", {}, "はい", {info.stage(), [this] { info.startLoading(); }}, "いいえ");
    game.wait(0.2s);
    const Clip& dimming = game.part("Dimming");
    game.tap("AlertBox.button1");
    game.wait(0.1s);
    info.stopLoading();
    info.alert("result", {});
    EXPECT_EQ(&game.part("Dimming"), &dimming);
    EXPECT_EQ(dimming.opacity(), 1);
    EXPECT_TRUE(dimming.touchable());
    game.tap("AlertBox.button1");
    game.wait(0.2s);
    EXPECT_FALSE(game.shows("Dimming"));
}

TEST_F(SceneTest, aDialogHoldsItsTextsAndStaysOnTheStage)
{
    const auto areaOf = [this](const QString& name) {
        const DisplayObject& part = game.part("AlertBox").part<DisplayObject>(name);
        return part.stageMatrix().mapRect(part.bounds());
    };
    const QString sentence = "ただいまメンテナンス中です。";
    const std::pair<QString, QString> dialogs[] = {{sentence, {}}, {sentence.repeated(6), sentence},
        {{}, sentence.repeated(8)}, {sentence, sentence.repeated(40)}, {sentence, sentence.repeated(1000)}};
    for (const auto& [title, message] : dialogs) {
        const std::clock_t start = std::clock();
        info.alert(title, message, "はい", {}, "いいえ");
        EXPECT_LT(std::clock() - start, 3 * CLOCKS_PER_SEC) << "however long it is";
        const TextField& text = game.part<TextField>("AlertBox.messageTxt");
        const QRectF panel = areaOf("panel");
        EXPECT_TRUE(QRectF(0, 0, stageWidth, stageHeight).contains(panel | areaOf("titleBar") | areaOf("badge")));
        EXPECT_TRUE(panel.contains(areaOf("button1") | areaOf("button2")));
        EXPECT_LT(text.textWidth(), panel.width());
        const Clip& box = game.part("AlertBox.message.box");
        const QRectF window = box.stageMatrix().mapRect(box.window());
        EXPECT_LT((areaOf("message.box.messageTxt") & window).bottom(), areaOf("button1").top());
        EXPECT_EQ(game.shows("AlertBox.downBtn"), text.textHeight() > 350) << "it can be scrolled";
        game.tap("AlertBox.button2");
    }
}

TEST_F(SceneTest, theIndicatorGoesWithTheOverlayThatWaited)
{
    info.addSceneOnStage("movie");
    info.startLoading();
    info.removeSceneOnStage("movie");
    EXPECT_FALSE(info.loadingFlag());
}

// Buttons that are removed while they are off the display stay dead when they come back.
TEST_F(SceneTest, aParkedSceneIsRemovedOnTheDisplay)
{
    bool wasOnDisplay = false;
    info.moveScene("city");
    visitClub(42);
    scene("city").atRemove = {info.stage(), [&] { wasOnDisplay = scene("city").onDisplay(); }};
    info.moveScene("ground");
    EXPECT_TRUE(wasOnDisplay);
    EXPECT_FALSE(scene("city").onDisplay());
}

TEST_F(SceneTest, theParkedSceneIsNamedUntilItIsRestored)
{
    info.moveScene("city");
    visitClub(42);
    takeLog();
    info.stage()->addChild(info.menu);
    info.scenes().returnSceneInit = {info.stage(), [this] { log.append(info.scenes().preScene); }};
    info.menu->groundBtn->dispatch({Event::Tap});
    game.wait(0.2s);
    EXPECT_THAT(log, ElementsAre("ground out", "city"));
    EXPECT_EQ(info.scenes().preScene, "");
}

TEST_F(SceneTest, blackFadesThatOverlapLoseNothing)
{
    const auto write = [this](const char* line) { return Handler<>(info.stage(), [=, this] { log.append(line); }); };
    for (const Seconds later : {0.1s, 0.3s}) { // on the way to black, and back
        info.onFadeInOutBlack(write("black 1"), write("back 1"));
        game.wait(later);
        info.onFadeInOutBlack(write("black 2"), write("back 2"));
        game.wait(1s);
        EXPECT_THAT(takeLog(), ElementsAre("black 1", "black 2", "back 1", "back 2"));
        EXPECT_FALSE(game.shows("Black"));
    }
}

TEST_F(SceneTest, namesFromTheServerPickPicturesOnly)
{
    EXPECT_TRUE(info.getClassFromCommon("Position10"));
    for (const char* name : {"AlertBox", "Secretary", "StatusPanel", "CloseButton", "Dimming", "Black", "nothing"})
        EXPECT_FALSE(info.getClassFromCommon(name)) << name;
}
