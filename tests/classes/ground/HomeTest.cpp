// Tests what the home's reply puts on the page, on the pitch and into the menu.
#include "base/Lot.h"
#include "classes/common/host/ClubVisit.h"
#include "classes/ground/pitch/GroundDance.h"
#include "info/GroundInformation.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

class HomeTest : public testing::Test {
protected:
    HomeTest()
    {
        game.line->change("DOZID.readGroundInfo", [this](Value& payload) { payload = reply; });
        game.logIn();
    }

    void enter()
    {
        info.moveScene("ground");
        game.settle();
    }

    // Returns those of the parts that are shown.
    std::string shown(const QStringList& parts) const
    {
        QStringList found;
        for (const QString& part : parts) {
            if (game.shows(part))
                found += part;
        }
        return found.join(' ').toStdString();
    }

    std::vector<int> drillFrames() const
    {
        const Container& runners = *game.part<>("GroundAvatarRunning").parent();
        std::vector<int> frames;
        for (int i = 0; i < runners.childCount(); ++i)
            frames.push_back(dynamic_cast<Clip&>(*runners.childAt(i)).currentFrame());
        std::ranges::sort(frames);
        return frames;
    }

    Game game{Game::usedDevice()};
    SocialInfo& info = SocialInfo::instance();
    Value reply = game.server.payload("DOZID.readGroundInfo");
};

TEST_F(HomeTest, progressDecidesOnSignButtonsAndKickOffTimes)
{
    const struct {
        int league, cup;
        const char *sign, *buttons, *times; // if `sign` is empty, a drill is shown in its place
    } cases[] = {
        {0, -1, "", "sunfishBtn", "12:00 cc/--:--"},
        {10, 0, "", "stamemDecisionBtn", "12:00 cc/21:00"},
        {10, 20, "1 2", "stamemDecisionBtn", "12:00 cc/21:30"},
        {0, 30, "1 3", "stamemDecisionCCBtn", "12:00 cc/21:30"},
        {20, -1, "2 1", "sunfishBtn", "12:30 cc/--:--"},
        {30, 10, "3 1", "stamemDecisionBtn stamemDecisionCCBtn", "12:30 cc/21:00"},
        {40, 50, "2 4", "sunfishBtn", " cc/--:--"},
        {50, 40, "4 2", "sunfishBtn", " cc/--:--"},
        {-1, 20, "", "sunfishBtn", " cc/21:30"},
    };
    const auto schedule = [](int progress, const QString& hour) {
        return Value{{"progress", progress}, {"first_date", "2026-12-26 " + hour + ":00:00"},
            {"second_date", "2026-12-26 " + hour + ":30:00"}};
    };
    reply.edit("events").set("sunfish", true);
    for (const auto& [league, cup, sign, buttons, times] : cases) {
        SCOPED_TRACE(testing::Message() << league << ", " << cup);
        reply.set("galaxy", schedule(league, "12"));
        reply.set("champions", schedule(cup, "21"));
        enter();
        const auto frameOf = [this](const char* part) { return std::to_string(game.part<>(part).currentFrame()); };
        EXPECT_EQ(game.shows("GroundSecretaryMini") ? frameOf("league") + ' ' + frameOf("champ") : "", sign);
        EXPECT_EQ(game.shows("GroundHeadDash"), !*sign);
        EXPECT_EQ(shown({"stamemDecisionBtn", "stamemDecisionCCBtn", "sunfishBtn"}), buttons);
        EXPECT_EQ((game.text("gameBtn.txt") + ' ' + game.text("cupBtn.txt")).toStdString(), times);
    }
}

TEST_F(HomeTest, oneEventTakesThePitchAndLeadsToItsScene)
{
    const struct {
        bool calcio, allStar, openingGame;
        int lot;
        const char *event, *scene;
    } cases[] = {
        {true, true, true, 0, "DanceMain", "event"},
        {false, true, true, 0, "GroundAllStar", "allstar"},
        {false, true, true, 1, "GroundOpeningGame", "ground"},
        {false, true, false, 1, "GroundAllStar", "allstar"},
        {false, false, true, 0, "GroundOpeningGame", "ground"},
    };
    game.server.setSituation("calcio");
    reply.edit("galaxy").set("progress", 30);
    for (const auto& [calcio, allStar, openingGame, lot, event, scene] : cases) {
        reply.set("events", {{"calcio", calcio}, {"all_star", allStar}, {"opening_game", openingGame}});
        fixLots(lot);
        enter();
        ASSERT_EQ(
            shown({"DanceMain", "GroundAllStar", "GroundOpeningGame", "GroundSecretaryMini", "GroundHeadDash"}), event);
        game.tap(event);
        EXPECT_EQ(info.scenes().currentScene(), scene);
    }
}

TEST_F(HomeTest, theRingOfDancersTurnsInStepsAroundItsCentreFigure)
{
    game.wait(1s);
    const Ref<GroundDance> dance = create<GroundDance>();
    dance->init();
    ASSERT_EQ(dance->childCount(), 21);
    EXPECT_EQ(dance->childIndex(dance->main), 10);
    const DisplayObject& back = *dance->childAt(0);
    const DisplayObject& front = *dance->childAt(20);
    EXPECT_EQ(back.scaleX(), -1);
    EXPECT_EQ(front.scaleX(), 1);
    game.wait(0.8s);
    EXPECT_NEAR(front.x(), 12.56, 0.01);
    game.wait(0.1s);
    EXPECT_NEAR(front.x(), 25.07, 0.01);
}

TEST_F(HomeTest, playersAreSpreadOverTheDrillAndWaitWhileThePresentIsOpen)
{
    info.moveScene("ground");
    ASSERT_TRUE(game.waitFor([this] { return game.shows("GroundAvatarRunning"); }, 5s));
    const std::vector<int> frames = drillFrames();
    const int run = frames[0] - 1;
    EXPECT_THAT(frames, ElementsAre(1 + run, 42 + run, 84 + run, 126 + run, 168 + run));

    game.settle();
    game.tap("share.btn");
    EXPECT_FALSE(game.shows("GroundAvatarRunning"));
    game.tap("GroundSharePresent.closeBtn");
    const std::vector<int> resumed = drillFrames();
    game.wait(0.2s);
    EXPECT_NE(drillFrames(), resumed);
}

TEST_F(HomeTest, ofTwoButtonsTappedAtOnceOnlyTheFirstOpensItsDialog)
{
    game.settle();
    for (const QPointF point : {game.pointOn("share.btn"), game.pointOn("infoBtn")}) {
        game.runtime.pointer.press(point);
        game.runtime.pointer.release(point);
    }
    game.settle();
    EXPECT_EQ(shown({"GroundSharePresent", "GroundInformationBoard"}), "GroundSharePresent");
    game.tap("closeBtn");
    EXPECT_TRUE(game.shows("GroundAvatarRunning"));
}

TEST_F(HomeTest, oneTapTooManyOnTheWayBackDoesNotLeadOnHoweverLongItTakes)
{
    game.settle();
    game.tap("cityBtn");
    game.settle();
    const QPointF corner = game.pointOn("groundBtn");
    for (const int slowness : {0, 2 * framesPerSecond}) {
        game.line->slowness = slowness;
        game.tapAt(corner);
        game.waitFor([this] { return game.reaches("charaChangeBtn"); }, 20s);
        game.tapAt(corner);
        game.settle();
        EXPECT_FALSE(game.shows("SubPlayerTop"));
        game.tap("cityBtn");
        game.settle();
    }
}

TEST_F(HomeTest, aChangeOfEquipmentReachesTheStatusPanel)
{
    EXPECT_EQ(game.text("status.literacyTxt"), "1686"); // with card, drink and ability
    Value player = reply["player"];
    player.set("drinks", Value::list({{{"is_gk", 2}, {"status", Value{{"speed", 30000}}}}}));
    GroundInformation::instance().changeTeamStatus(player);
    EXPECT_EQ(game.text("status.literacyTxt") + game.text("status.rank1Txt"), "銀河G");
}

TEST_F(HomeTest, theStatusPanelIsTheUsersWhoeverChangesHisEquipment)
{
    const auto indices = [this] { return game.text("status.literacyTxt") + ' ' + game.text("status.ofTxt"); };
    const GroundInformation& ground = GroundInformation::instance();
    const Value drinks = Value::list({{{"is_gk", 2}, {"status", Value{{"speed", 600}}}}});
    const QString before = indices();
    ground.changeTeamStatus({{"status", Value{{"iid", 50009}}}, {"drinks", drinks}});
    EXPECT_EQ(indices(), before);
    ground.changeTeamStatus({{"drinks", drinks}}); // cards, abilities and position stay as they are
    EXPECT_EQ(indices(), "1870 1770");
}

TEST_F(HomeTest, aVisitAsksForNoHomeAndKeepsNothingOfIt)
{
    EXPECT_EQ(GroundInformation::instance().selectedIid, 59001);
    game.line->commands.clear();
    visitClub(2048);
    game.settle();
    const GroundInformation& ground = GroundInformation::instance();
    EXPECT_FALSE(game.line->commands.contains("DOZID.readGroundInfo"));
    EXPECT_EQ(std::tuple(ground.tid, ground.myteam, ground.otid), std::tuple(2048, false, 0));
    EXPECT_FALSE(ground.selectedIid);
    EXPECT_EQ(shown({"GroundTop", "cityBtn", "groundBtn"}), "groundBtn");

    game.tap("groundBtn");
    game.settle();
    EXPECT_TRUE(ground.myteam);
    EXPECT_EQ(shown({"GroundTop", "cityBtn", "groundBtn"}), "GroundTop cityBtn");
}
