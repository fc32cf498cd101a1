// The battle patterns, their selected players, and the selected character.
#include "info/GroundInformation.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class PatternTest : public testing::Test {
protected:
    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    Value sent(const QString& command) const { return game.server.callsOf("DOZID." + command).back(); }
    Value read(const QString& command, const Value& args = {})
    {
        return game.server.perform("DOZID." + command, args).payload;
    }

    QString chosen() const
    {
        QStringList names{"autoBtn", "formation1Btn", "formation2Btn"};
        names.removeIf([&](const QString& name) { return game.part(name).currentFrame() != 2; });
        return names.join(' ');
    }

    Game game{Game::usedDevice()};
};

TEST_F(PatternTest, onlyASavedChoiceIsKeptAndThePreparationFollowsIt)
{
    const QString again = " tap:AlertBox.button1 tap:SoccerMenu.returnBtn tap:patternBtn";
    go("road:pattern/choice fail:writeChangeTeamFormation=refused tap:formation1Btn tap:decideBtn" + again);
    EXPECT_EQ(chosen(), "autoBtn");

    go("recover tap:formation2Btn tap:decideBtn" + again);
    EXPECT_EQ(chosen(), "formation2Btn");
    EXPECT_EQ(sent("writeChangeTeamFormation")["is_auto"], Value(0));
    go("tap:SoccerMenu.returnBtn");
    const QString total = game.text("GroundClubHouseTeamInformation.totalTxt");
    go("tap:closeBtn tap:teamInfoBtn");
    EXPECT_EQ(total, game.text("GroundClubHouseTeamInformation.totalTxt")) << "by the pattern's positions";
    go("tap:patternBtn");
    EXPECT_EQ(chosen(), "formation2Btn");

    go("situation: scene:ground tap:stamemDecisionBtn");
    EXPECT_EQ(game.text("typeTxt"), "パターン2");
    EXPECT_EQ(GroundInformation::instance().selectedIid, 59001);
}

TEST_F(PatternTest, theTeamsValuesFollowItOnEveryPage)
{
    const auto totals = [this] {
        const QString first = game.text("totalTxt");
        go("tap:GroundClubHouseTeamInformation.rightBtn");
        return first + ' ' + game.text("totalTxt");
    };
    go("road:pattern/changed tap:AlertBox.button1 tap:SoccerMenu.returnBtn");
    const QString changed = totals();
    go("tap:closeBtn tap:teamInfoBtn");
    EXPECT_EQ(changed, totals());
}

TEST_F(PatternTest, whatFollowsASavedChoiceFailsBehindTheUsersBack)
{
    go("road:pattern/choice fail:readTeamInfo=refused fail:readClubHouseInfo=18 tap:formation2Btn tap:decideBtn");
    go("tap:AlertBox.button1");
    EXPECT_FALSE(game.shows("AlertBox"));
}

TEST_F(PatternTest, thePlayerOnShowTakesTheSlotOfTheTab)
{
    go("road:pattern/choice tap:selectPlayer1Btn tap:tab10");
    EXPECT_EQ(game.text("perTxt") + ' ' + game.text("passTxt") + ' ' + game.text("evalTxt"), "42.8% 16.85 6.4");
    EXPECT_EQ(game.text("PlayerChoicePage.ofTxt"), "1770"); // with the equipment

    go("tap:tab4 tap:PlayerChoice.rightBtn tap:decideBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "葉山 葵をLMFに選抜しました。");
    EXPECT_EQ(read("readSelectedStamem", {{"formation_type", 1}})["stamem"][6]["iid"].integer(), 59001);
    EXPECT_NE(read("readSelectedStamem", {{"formation_type", 2}})["stamem"][6]["iid"].integer(), 59001);

    go("tap:AlertBox.button1 tap:PlayerChoice.returnBtn");
    EXPECT_FALSE(game.shows("PlayerChoice"));
    EXPECT_TRUE(game.shows("GroundChangePattern"));
}

TEST_F(PatternTest, aPlayerNeverHasTwoSlots)
{
    const Value stamem{{"num", 1}, {"iid", 50001}};
    read("writeSelectedStamem", {{"formation_type", 2}, {"stamems", Value::list({stamem})}});
    const Value eleven = read("readSelectedStamem", {{"formation_type", 2}})["stamem"];
    EXPECT_EQ(eleven[0]["iid"].text() + ' ' + eleven[1]["iid"].text(), "50012 50001");
}

TEST_F(PatternTest, aNewCharacterShowsOnItsCardAndInThePreparation)
{
    const GroundInformation& ground = GroundInformation::instance();
    go("road:pattern/character");
    EXPECT_EQ(game.text("GroundSelectedPlayerSetting.nameTxt"), "葉山 葵");
    EXPECT_TRUE(ground.isSelected);

    go("tap:changeCharacterBtn tap:tab1");
    EXPECT_FALSE(game.shows("decideBtn"));
    go("tap:tab0 tap:decideBtn tap:AlertBox.button1 tap:returnBtn");
    EXPECT_EQ(game.text("skill2Txt"), "スピードスター");
    EXPECT_EQ(ground.selectedIid, 50001);
    EXPECT_EQ(read("readGroundInfo")["selected_iid"].integer(), 50001);

    // The card below shows the same player, and reads their equipment again.
    ground.changeStatus(read("writeChangeSelectedPlayerEquipSkill", {{"no", 1}, {"nid", 0}}));
    const QString offence = game.text("GroundSelectedPlayerSetting.ofTxt");
    EXPECT_NE(offence, "1770");
    go("tap:closeBtn");
    EXPECT_EQ(game.text("GroundCharacterDetail.ofTxt"), offence);
    EXPECT_FALSE(ground.isSelected);
}

TEST_F(PatternTest, withoutACharacterOnlyTheChoiceOpens)
{
    game.server.reply("DOZID.readSelectedPlayer", {{"player", Value{{"iid", 0}}}});
    go("road:pattern/character");
    for (const QString button : {"equipBtn", "strategyBtn"}) {
        go("tap:" + button);
        EXPECT_EQ(game.text("AlertBox.messageTxt"), "選抜キャラクターを設定してください。");
        go("tap:AlertBox.button1");
    }
    go("tap:changeCharacterBtn fail:readSelectedPlayer=refused tap:returnBtn tap:AlertBox.button1");
    EXPECT_TRUE(game.reaches("selectedPlayerBtn"));
    EXPECT_FALSE(GroundInformation::instance().isSelected);
}

} // namespace
