#include "classes/common/host/ClubVisit.h"
#include "classes/common/host/LiftedParts.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/match/MatchViewer.h"
#include "runtime/Picture.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

namespace {

struct Host : SceneModule {
    void init() override { SocialInfo::instance().menu->layOut({.groundX = 260}); }

    SubScreen page{this};
    SubScreen secondPage{this};
    SubScreen turningPage{this, SubScreen::WhenReady};
    LiftedParts lifted{this};
};

struct Viewer : MatchViewer {
    using MatchViewer::match;
    void init() override {}
    void remove() override { SocialInfo::instance().removeMovieEvent(); }
};

} // namespace

class HostTest : public testing::Test {
protected:
    HostTest()
    {
        game.logIn();
        game.settle();
        info.scenes().sceneAry["city"] = host;
        info.scenes().sceneAry["ground"] = make<Host>();
        info.scenes().sceneAry["movie"] = viewer;
        info.moveScene("city");
    }

    Handler<> count()
    {
        return {host.get(), [this] { ++counted; }};
    }

    Game game{Game::usedDevice()};
    SocialInfo& info = SocialInfo::instance();
    const Ref<Host> host = make<Host>();
    const Ref<Viewer> viewer = make<Viewer>();
    int counted = 0;
};

TEST_F(HostTest, onlyTheNewestScreenShowsAndOnlyWhenItIsReady)
{
    const Ref<Clip> top = make<Clip>();
    const Ref<Host> first = make<Host>(), second = make<Host>();
    host->page.open({.replaces = {top}}, first);
    const Handler<> lateReady = host->page.ready();
    host->page.open({.replaces = {top}, .onBack = count()}, second);
    lateReady();
    EXPECT_TRUE(info.loadingFlag() && top->visible() && !first->onDisplay() && !second->onDisplay());

    host->page.ready()();
    EXPECT_TRUE(!info.loadingFlag() && !top->visible() && second->onDisplay());

    const Handler<> back = host->page.back();
    back();
    back();
    EXPECT_TRUE(top->visible() && !second->onDisplay() && !host->page.shown());
    EXPECT_EQ(counted, 1);
}

TEST_F(HostTest, whereScreensTakeTurnsEachStaysUntilTheNextIsReady)
{
    const Ref<Host> first = make<Host>(), failed = make<Host>(), next = make<Host>();
    SubScreen& page = host->turningPage;
    page.show({}, first);
    page.open({}, failed);
    page.open({}, next);
    EXPECT_TRUE(first->onDisplay() && !failed->onDisplay() && !next->onDisplay());
    page.ready()();
    EXPECT_TRUE(!first->onDisplay() && next->onDisplay());

    page.open({}, make<Host>());
    page.close();
    EXPECT_FALSE(next->onDisplay());
}

TEST_F(HostTest, theReturnButtonLeadsBackLevelByLevel)
{
    const Ref<Host> outer = make<Host>(), inner = make<Host>();
    host->page.show({.menu = MenuLayout{.returnX = 119}}, outer);
    outer->page.show({.menu = MenuLayout{.returnX = 56}}, inner);
    game.tap("returnBtn");
    EXPECT_TRUE(outer->onDisplay() && !inner->onDisplay());
    EXPECT_EQ(info.menu->returnBtn->x(), 119);
    game.tap("returnBtn");
    EXPECT_TRUE(!outer->onDisplay() && game.shows("groundBtn") && !game.shows("returnBtn"));
}

TEST_F(HostTest, aScreenThatGoesBeforeItIsReadyTakesOnlyItsOwnIndicatorDown)
{
    host->page.open({}, make<Host>());
    host->page.back()();
    EXPECT_FALSE(info.loadingFlag());

    host->page.open({}, make<Host>());
    info.startLoading();
    host->page.close();
    EXPECT_TRUE(info.loadingFlag());
}

TEST_F(HostTest, theMenuComesBackInWhateverOrderScreensClose)
{
    const Ref<Host> next = make<Host>();
    host->page.show({.menu = MenuLayout{.returnX = 119}}, make<Host>());
    host->secondPage.show({.menu = MenuLayout{.returnX = 56}}, next);
    host->page.close();
    EXPECT_EQ(info.menu->returnBtn->x(), 56);
    game.tap("returnBtn");
    EXPECT_TRUE(!next->onDisplay() && game.shows("groundBtn") && !game.shows("returnBtn"));
}

TEST_F(HostTest, noDarkMomentIsSeenWhereADialogWas)
{
    const auto addPaper = [](Container* to, QSize size) {
        QImage image(size, QImage::Format_RGB32);
        image.fill(Qt::white);
        to->addChild(make<Picture>(image));
    };
    const Ref<Host> dialog = make<Host>();
    addPaper(host, {stageWidth, stageHeight});
    addPaper(dialog, {300, 200});
    host->page.show({.place = SubScreen::Dialog}, dialog);
    game.wait(0.3s);
    const auto lightness = [this](int x) { return game.picture().pixelColor(x, 400).lightness(); };
    EXPECT_LT(lightness(300), 150);
    host->page.close();
    for (int frame = 0; frame < 5; ++frame, game.wait(0.034s))
        EXPECT_GT(lightness(600), 250);
    EXPECT_EQ(lightness(300), 255);
}

TEST_F(HostTest, allThatLiesOverTheSceneGoesWithIt)
{
    game.settle(); // until the stage is clear of what covers it while it loads
    const int onStage = info.stage()->childCount();
    const Ref<Host> dialog = make<Host>();
    const Ref<Clip> sign = make<Clip>();
    dialog->addChild(sign);
    dialog->addChild(make<Clip>());
    sign->setPosition(10, 20);
    host->page.show({.place = SubScreen::Dialog, .onBack = count()}, dialog);
    dialog->page.show({.place = SubScreen::Dimmed}, make<Host>());
    EXPECT_THROW(game.tap("groundBtn"), std::runtime_error);
    dialog->lifted.lift(sign);
    dialog->lifted.lift(make<Clip>());
    dialog->lifted.lift(info.menu);
    EXPECT_EQ(sign->toStage({}), QPointF(578, 340));

    game.tap("groundBtn");
    game.settle();
    EXPECT_EQ(info.stage()->childCount(), onStage);
    EXPECT_EQ(dialog->childIndex(sign), 0);
    EXPECT_EQ(QPointF(sign->x(), sign->y()), QPointF(10, 20));
    EXPECT_EQ(info.menu->parent(), info.menuBox);
    EXPECT_EQ(counted, 0);
}

TEST_F(HostTest, aVisitComesBackToTheSceneAsItWas)
{
    const Ref<Host> picker = make<Host>(), board = make<Host>();
    host->page.show({.place = SubScreen::Stage}, picker);
    picker->page.show({.place = SubScreen::Dimmed, .replaces = {picker}, .menu = MenuLayout{.returnX = 56}}, board);
    board->lifted.lift(info.menu);
    visitClub(0);
    EXPECT_EQ(info.scenes().currentScene(), "city");

    visitClub(2048, count());
    EXPECT_EQ(info.ctid(), 2048);
    EXPECT_FALSE(board->visible());
    info.onReturn = {};
    game.tap("groundBtn");
    EXPECT_EQ(counted, 1);
    EXPECT_TRUE(board->visible() && !picker->visible() && !game.shows("groundBtn"));
    game.tap("returnBtn");
    EXPECT_TRUE(!board->onDisplay() && picker->visible());
}

TEST_F(HostTest, theViewerOpensOnYesAndCallsBackOnce)
{
    watchMatch(Match::rays(77, 2), count());
    game.tap("AlertBox.button2");
    EXPECT_FALSE(viewer->onDisplay());

    watchMatch(Match::rays(77, 2), count());
    game.tap("AlertBox.button1");
    EXPECT_TRUE(viewer->onDisplay());
    EXPECT_EQ(viewer->match().movieType, "rays2");
    info.removeSceneOnStage("movie");
    info.removeMovieEvent();
    EXPECT_EQ(counted, 1);

    watchMatch(Match::allstar(78), {});
    game.tap("AlertBox.button1");
    EXPECT_TRUE(viewer->onDisplay());
}
