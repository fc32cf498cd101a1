// Tests that the match preparation opens its screens for the right match and the right player.
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class MatchPreparationTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    Value sent(const QString& command) const { return game.server.callsOf("DOZID." + command).at(0); }

    // Taps the button, and returns whether the alert about the missing selected character comes up.
    bool isRefused(const QString& button)
    {
        take("tap:" + button);
        if (!game.shows("AlertBox"))
            return false;
        EXPECT_EQ(game.text("AlertBox.messageTxt"), "選抜キャラクターが未設定です。");
        take("tap:AlertBox.button1");
        return true;
    }

    Game game{Game::usedDevice()};
};

TEST_F(MatchPreparationTest, aBoardThatWasReadHereIsNoNewsAtHome)
{
    take("login");
    EXPECT_TRUE(game.shows("clubHouseBtn.mc.newMc"));
    take("tap:stamemDecisionBtn tap:boardBtn tap:CommentBoard.closeBtn tap:GroundStamemDecision.closeBtn");
    EXPECT_FALSE(game.shows("clubHouseBtn.mc.newMc"));
}

TEST_F(MatchPreparationTest, eachButtonOfTheHomeOpensItsOwnMatch)
{
    take("situation:cup-half-time road:preparation/opponent tap:GroundClubHouseTeamInformation.closeBtn");
    const Value home = game.server.payload("DOZID.readGroundInfo");
    EXPECT_EQ(sent("readTeamInfo")["tid"], home["galaxy"]["vs_tid"]);
    EXPECT_EQ(game.text("firstStart.dateTxt"), home["galaxy"]["first_date"].text().mid(11, 5));
    EXPECT_FALSE(game.shows("secondStart") || game.shows("yaleBtn"));

    take("set:readChampionsCupTeamInfo.galaxy.progress=0 set:readChampionsCupTeamInfo.champions.progress=30");
    take("tap:GroundStamemDecision.closeBtn tap:stamemDecisionCCBtn tap:opponentBtn");
    EXPECT_FALSE(game.shows("stamemWait")) << "the league's line-up is another";
    EXPECT_EQ(sent("readChampionsCupTeamInfo")["tid"], home["champions"]["vs_tid"]);
    take("tap:GroundClubHouseTeamInformation.closeBtn");
    EXPECT_EQ(game.text("secondStart.dateTxt"), home["champions"]["second_date"].text().mid(11, 5));
    EXPECT_FALSE(game.shows("firstStart"));
    take("tap:yaleBtn");
    EXPECT_FALSE(game.shows("GroundStamemDecision") || game.shows("GameMain"));

    take("situation:half-time tap:groundBtn tap:stamemDecisionBtn tap:yaleBtn");
    EXPECT_TRUE(game.shows("GameMain"));
}

TEST_F(MatchPreparationTest, underAPatternItIsTheSelectedCharactersAlsoAfterALookAtTheOpponent)
{
    take("set:readGroundInfo.formation_type=2 set:readGroundInfo.selected_iid=59001 fail:readTeamInfo=refused");
    take("road:preparation/opponent tap:AlertBox.button1 tap:positionBtn");
    EXPECT_GT(game.part("Positioning").part("rangeBox").childCount(), 0);
    take("tap:Positioning.closeBtn recover tap:opponentBtn tap:GroundClubHouseTeamInformation.closeBtn");
    EXPECT_EQ(game.text("typeTxt"), "パターン2");

    take("tap:strategyBtn tap:selfBtn tap:StrategyScreen.returnBtn tap:GroundStrategySelect.returnBtn");
    EXPECT_EQ(sent("readTeamPlayerTactics")["iid"].integer(), 59001);
    take("tap:skillDrinkBtn tap:skillBtn tap:GroundStamemDecision.closeBtn");
    EXPECT_TRUE(game.line->commands.contains("DOZID.readSelectedPlayerEquipSkill"));
    EXPECT_FALSE(GroundInformation::instance().isSelected);
}

TEST_F(MatchPreparationTest, theUsersPlayerStandsInTheKitRoomAndAKitForAnotherSelectedCharacter)
{
    take("road:preparation/equipment");
    EXPECT_GT(game.part("KitHero.own").bounds().height(), 200);
    EXPECT_FALSE(game.shows("KitHero.kit"));
    const QString own = game.server.payload("DOZID.readGroundInfo")["player"]["iid"].text();

    take("user:known set:readGroundInfo.formation_type=2 set:readGroundInfo.selected_iid=59001 "
         "road:preparation/equipment");
    EXPECT_FALSE(game.shows("KitHero.own"));
    EXPECT_TRUE(game.shows("KitHero.kit"));

    take("user:known set:readGroundInfo.selected_iid=" + own + " road:preparation/equipment");
    EXPECT_TRUE(game.shows("KitHero.own"));
    EXPECT_FALSE(game.shows("KitHero.kit"));
}

TEST_F(MatchPreparationTest, aPatternWithoutItsCharacterOpensNoEquipment)
{
    take("set:readGroundInfo.formation_type=1 set:readGroundInfo.selected_iid=0 road:preparation/equipment");
    for (const char* button : {"skillBtn", "avilityBtn", "drinkBtn"})
        EXPECT_TRUE(isRefused(button)) << button;

    GroundInformation::instance().selectedIid.reset();
    EXPECT_TRUE(isRefused("avilityBtn"));
    EXPECT_TRUE(isRefused("drinkBtn"));
    EXPECT_FALSE(isRefused("skillBtn"));
}

TEST_F(MatchPreparationTest, theHomeShowsTheOwnPlayersNewStatusesOnly)
{
    take("road:preparation/skills");
    GroundInformation& ground = GroundInformation::instance();
    const auto offence = [&] { return game.text("GroundTop.status.ofTxt"); };
    const QString before = offence();
    Value player = game.server.payload("DOZID.readGroundInfo")["player"];
    player.set("skills", Value::list());

    ground.isSelected = true;
    ground.changeStatus(player);
    EXPECT_EQ(offence(), before);
    ground.isSelected = false;
    ground.changeStatus(player);
    EXPECT_LT(offence().toInt(), before.toInt());
}

TEST_F(MatchPreparationTest, aLevelUpReachesTheHome)
{
    take("road:preparation/skills");
    const int before = game.text("GroundTop.status.ofTxt").toInt();
    take("tap:skillBtn0 tap:powerUpBtn tap:SkillPowerUp.decideBtn");
    EXPECT_GT(game.text("GroundTop.status.ofTxt").toInt(), before);
}
