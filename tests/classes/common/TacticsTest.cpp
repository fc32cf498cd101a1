// The individual tactics and the positioning.
#include "classes/common/tactics/PositionRange.h"
#include "classes/common/tactics/StrategyScreen.h"
#include "classes/ground/stamem/GroundPositions.h"
#include "runtime/Library.h"
#include "tests/harness/Steps.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

class TacticsTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    Value sent(const QString& command) const { return game.server.callsOf("DOZID." + command).at(0); }

    Positioning& openPositioning(const PositioningMode& mode)
    {
        if (positioning)
            positioning->removeFromParent();
        positioning = create<Positioning>();
        game.runtime.stage->addChild(positioning);
        positioning->init(mode, {}, {});
        game.settle();
        return *positioning;
    }

    // The places in `stamems` that hold a player.
    static std::vector<int> places(const Value& args)
    {
        std::vector<int> found;
        for (int i = 0; i < args["stamems"].size(); ++i) {
            if (!args["stamems"][i].isNothing())
                found.push_back(i);
        }
        return found;
    }

    Game game{Game::usedDevice()};
    Ref<Positioning> positioning;
};

TEST_F(TacticsTest, theSliderGivesBackWhatItWasSetToAndStopsAtItsEnds)
{
    take("road:training/nextTactic");
    SlideBar& bar = game.part<SlideBar>("slideBar");
    for (int per = 0; per <= 100; ++per) {
        bar.init(per, 5);
        EXPECT_EQ(bar.per(), per - per % 5);
    }
    take("drag:slideBar.btn=-700,40");
    EXPECT_EQ(game.text("slideBar.perTxt2"), "0%");
    take("drag:slideBar.btn=700,0");
    EXPECT_EQ(game.text("slideBar.perTxt"), "100%");
    EXPECT_FALSE(game.shows("slideBar.perTxt2"));
}

TEST_F(TacticsTest, aTacticIsSetForThePickedPlayerAloneAndTheListWaitsAsItWas)
{
    take("road:training/npcs tap:StrategyNpcList.rightBtn tap:PlayerPanel.main");
    EXPECT_FALSE(game.shows("slideBar"));
    take("drag:StrategyList=-80,0 drag:slideBar.btn=-75,0 tap:changeBtn tap:AlertBox.button1");
    const Value write = sent("writeTeamPlayerTactics");
    EXPECT_EQ(write["iid"], game.server.payload("DOZID.readTeamDefaultPlayer")["players"][2]["iid"]);
    EXPECT_EQ(write["bid"].integer(), 1);
    EXPECT_EQ(write["rate"].integer(), 35);
    EXPECT_EQ(game.part("StrategyScreen").part<TextField>("nameTxt").text(), "シュート重視");

    take("tap:StrategyScreen.returnBtn");
    EXPECT_TRUE(game.shows("StrategyNpcList.leftBtn"));
    take("tap:PlayerPanel.main");
    EXPECT_EQ(game.text("StrategyList.nameTxt"), "シュート重視");
    EXPECT_EQ(game.text("slideBar.perTxt2"), "35%");

    take("tap:StrategyScreen.returnBtn tap:StrategyNpcList.returnBtn tap:selfBtn");
    EXPECT_FALSE(game.server.callsOf("DOZID.readTeamPlayerTactics").back().contains("iid"));
    EXPECT_EQ(game.text("StrategyList.nameTxt"), "おまかせ");
}

TEST_F(TacticsTest, theTacticInForceIsTheServersHoweverAChangeEnds)
{
    const auto inForce = [&] { return game.part("StrategyScreen").part<TextField>("nameTxt").text(); };
    const auto sent = [&] { return game.server.callsOf("DOZID.writeTeamPlayerTactics").size(); };
    take("road:training/nextTactic fail:writeTeamPlayerTactics=refused fail:readTeamPlayerTactics=refused");
    take("tap:changeBtn tap:AlertBox.button1");
    EXPECT_EQ(inForce(), "おまかせ");
    take("tap:StrategyScreen.leftBtn tap:changeBtn tap:AlertBox.button1");
    EXPECT_EQ(sent(), 2u) << "only the answer may have been lost";
    take("recover tap:StrategyScreen.rightBtn fail:writeTeamPlayerTactics=lost tap:changeBtn recover");
    take("tap:AlertBox.button2");
    EXPECT_EQ(inForce(), "シュート重視");
    take("tap:StrategyScreen.returnBtn length:readTeamPlayerTactics.tactics=0 tap:selfBtn tap:changeBtn");
    EXPECT_EQ(sent(), 3u) << "there is none to choose";
}

TEST(PositionRangeTest, growsWithTheStrategyAndTheFit)
{
    const struct {
        int position, slot, strategy;
        double side;
    } cases[]{{0, 0, 0, 44.1}, {4, 4, 9999, 220.5}, {10, 10, 50000, 220.5}, {0, 2, 9999, 110.25}, {3, 6, 0, 22.05},
        {9, 7, 3333, 51.45}, {2, 3, 9999, 2}, {6, 7, 9999, 2}, {10, 9, 9999, 2}};
    for (const auto& [position, slot, strategy, side] : cases) {
        const Value player{{"position", position}, {"status", Value{{"strategy", strategy}}}};
        EXPECT_NEAR(positionRangeSide(player, slot), side, 1e-6) << position << " in " << slot;
    }
    const Value card{{"is_gk", 2}, {"status", Value{{"strategy", 3333}}}};
    const Value equipped{{"position", 0}, {"status", Value{{"strategy", 3333}}}, {"drinks", Value::list({card})}};
    EXPECT_NEAR(positionRangeSide(equipped, 0), 161.7, 1e-6);
}

TEST_F(TacticsTest, aPlayerIsHeldInHisSquareAndStaysWhereHeWasPut)
{
    take("road:preparation/positions");
    const auto onStage = [&](double x, double y) {
        return game.part("Positioning").part("box").toStage({x * 882 / 660, y * 579 / 720});
    };
    game.dragFrom(onStage(460, 360), -40, 0); // another user's player
    game.dragFrom(onStage(600, 360), -200, 10);
    take("tap:decideBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "ポジショニングを変更しました。");

    const Value write = sent("writeTeamStamemPos");
    EXPECT_THAT(places(write), ElementsAre(0, 6, 8, 9));
    const double reach = (44.1 + 176.4 * 810 / 9999) / 2 * 660 / 882;
    EXPECT_NEAR(write["stamems"][0]["posx"].number(), 600 - reach, 1e-6);
    EXPECT_NEAR(write["stamems"][0]["posy"].number(), 360 + 10 * 720.0 / 579, 1e-6);
    EXPECT_EQ(game.part("Positioning").part("box").childAt(3)->toStage({}), onStage(460, 360));

    const auto storedX = [&](const char* read) { return game.server.perform(read).payload["stamem"][0]["posx"]; };
    EXPECT_EQ(storedX("DOZID.readTeamStamem"), write["stamems"][0]["posx"]);
    EXPECT_EQ(storedX("DOZID.readChampionsCupStamem").integer(), 600);
}

TEST_F(TacticsTest, theIconIsThatOfTheSlot)
{
    take("set:readTeamStamem.stamem.0.num=7 road:preparation/positions");
    const auto& first = dynamic_cast<Clip&>(*game.part("Positioning").part("box").childAt(0));
    EXPECT_EQ(dynamic_cast<Clip&>(*first.part("box").childAt(0)).symbol()->name, "Position7");
}

TEST_F(TacticsTest, aModeTellsWhoIsMovedAndWhatIsSent)
{
    take("login");
    EXPECT_EQ(openPositioning(groundSelectedPosition(2)).part("rangeBox").childCount(), 4);
    take("tap:decideBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "ポジショニングを変更しました。");
    EXPECT_EQ(sent("writeSelectedStamemPosition")["formation_type"].integer(), 2);
    take("tap:AlertBox.button1");

    const PositioningMode onePlayer{.readCommand = "readTeamStamem",
        .writeCommand = "writeTeamStamemPos",
        .owner = PositioningMode::Player,
        .ownsDefaultPlayers = false,
        .form = PositioningMode::OnePoint};
    EXPECT_EQ(openPositioning(onePlayer).part("rangeBox").childCount(), 1);
    game.server.reply("DOZID.writeTeamStamemPos", {});
    take("tap:decideBtn tap:AlertBox.button1");
    EXPECT_NEAR(sent("writeTeamStamemPos")["posx"].number(), 600, 1e-6);
    EXPECT_FALSE(sent("writeTeamStamemPos").contains("stamems"));

    GroundInformation::instance().myteam = false;
    EXPECT_EQ(openPositioning(groundClubHousePosition(2048)).part("rangeBox").childCount(), 0);
    EXPECT_EQ(positioning->part("box").childCount(), 11);
    EXPECT_FALSE(game.shows("decideBtn"));
}

TEST_F(TacticsTest, theServerRefusesOthersPlayersAndFarPlaces)
{
    const auto move = [&](int iid, int x) {
        const Value stamems = Value::list({Value{{"iid", iid}, {"posx", x}, {"posy", 360}}});
        return game.server.perform("DOZID.writeTeamStamemPos", {{"stamems", stamems}}).status;
    };
    EXPECT_EQ(move(50001, 590), 1);
    EXPECT_EQ(move(50001, 300), 68);
    EXPECT_EQ(move(50008, 160), 68);
    EXPECT_EQ(
        game.server.perform("DOZID.writeTeamPlayerTactics", {{"iid", 50008}, {"bid", 1}, {"rate", 5}}).status, 68);
}
