#include "classes/common/search/SearchTeam.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class TransferTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }

    Game game;
};

TEST_F(TransferTest, OnlyTheChosenClubIsAppliedToAndASearchForgetsTheChoice)
{
    take("road:transfer/chosen tap:searchBtn type:SearchTeam.nameTxt=みなと tap:SearchTeam.searchBtn tap:decideBtn");
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_FALSE(game.shows("list2"));
    take("tap:list1.btn tap:decideBtn tap:AlertBox.button2");
    EXPECT_TRUE(game.server.callsOf("DOZID.writeMoveTeam").empty());
    take("tap:decideBtn tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(game.server.callsOf("DOZID.writeMoveTeam").at(0)["tid"].integer(), 2048);
    EXPECT_TRUE(game.reaches("decideBtn"));
}

TEST_F(TransferTest, TheSearchSendsWhatWasChosenAndItsFormWaitsAsItWas)
{
    take("road:transfer/formations tap:900,192 tap:strategyMenu tap:900,396 tap:leagues.tab2 tap:searchTeamBtn");
    const Value sent = game.server.callsOf("DOZID.readTeamGalaxyFormationStrategySearch").at(0);
    EXPECT_EQ(sent["gid"].text() + sent["fid"].text() + sent["sid"].text(), "c23");
    EXPECT_EQ(game.text("leagueTxt") + game.text("teamTxt"), "CみなとSC");
    take("tap:SoccerMenu.returnBtn");
    EXPECT_EQ(game.text("strategyMenu.txt"), "カウンター");
    take("tap:searchTeamBtn tap:goBtn");
    EXPECT_EQ(SocialInfo::instance().ctid(), 2048);
}

TEST_F(TransferTest, APullDownStaysOpenUnderADragButNeverLiesOverSomethingElse)
{
    const QString panel = "GroundPullDownMenuMenu";
    take("road:transfer/formations");
    game.dragFrom({900, 300}, 0, -25);
    EXPECT_TRUE(game.shows(panel));
    take("tap:strategyMenu tap:900,192");
    EXPECT_FALSE(game.shows(panel));
    take("tap:strategyMenu tap:SoccerMenu.returnBtn");
    EXPECT_FALSE(game.shows(panel));
    take("length:readTeamSearchInfo.formation=0 tap:searchBtn tap:formationMenu");
    EXPECT_FALSE(game.shows(panel));
}

TEST_F(TransferTest, TheSearchDialogSpeaksAlsoWhenItIsShownAfterItsInit)
{
    take("login");
    const Ref<SearchTeam> dialog = create<SearchTeam>();
    dialog->init({}, {});
    game.runtime.stage->addChild(dialog);
    game.wait(2s);
    EXPECT_EQ(game.text("SearchTeam.secretary.txt"), "探したいチーム名を入力してね。");
}
