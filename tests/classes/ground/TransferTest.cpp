#include "classes/common/search/SearchTeam.h"
#include "qn/ui/RowList.h"
#include "runtime/EnterKey.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class TransferTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }

    Game game{Game::usedDevice()};
};

TEST_F(TransferTest, onlyTheChosenClubIsAppliedToAndASearchForgetsTheChoice)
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

TEST_F(TransferTest, aNameThatNobodyHasCanBeCorrectedAtOnce)
{
    take("road:transfer/byName type:SearchTeam.nameTxt=ないFC tap:SearchTeam.searchBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "該当するチームが見つかりませんでした。");
    take("tap:AlertBox.button1");
    EXPECT_TRUE(game.runtime.isTyping());
}

TEST_F(TransferTest, theSearchSendsWhatWasChosenAndItsFormWaitsAsItWas)
{
    take("road:transfer/formations tap:900,192 tap:strategyMenu tap:900,396 tap:leagues.tab2 tap:searchTeamBtn");
    const Value sent = game.server.callsOf("DOZID.readTeamGalaxyFormationStrategySearch").at(0);
    EXPECT_EQ(sent["gid"].text() + sent["fid"].text() + sent["sid"].text(), "c23");
    const Clip& first = *game.part<RowList>("GroundSearchTeamResult.box").row(0);
    EXPECT_EQ(first.part<TextField>("leagueTxt").text() + first.part<TextField>("teamTxt").text(), "CみなとSC");
    take("tap:SoccerMenu.returnBtn");
    EXPECT_EQ(game.text("strategyMenu.txt"), "カウンター");
    take("length:readTeamGalaxyFormationStrategySearch.list=1 tap:searchTeamBtn tap:goBtn");
    EXPECT_EQ(SocialInfo::instance().ctid(), 2048);
}

TEST_F(TransferTest, amongThePlayersFoundOnlyTheUsersOwnIsMarked)
{
    take("road:transfer/search tap:searchPlayerBtn");
    const RowList& players = game.part<RowList>("GroundSearchPlayerResult.box");
    EXPECT_EQ(players.row(0)->part<TextField>("playerTxt").text(), "葉山 蓮");
    EXPECT_TRUE(players.row(0)->part("own").visible());
    EXPECT_EQ(players.row(1)->part<TextField>("teamTxt").text(), "青葉FC");
    EXPECT_FALSE(players.row(1)->part("own").visible());
}

TEST_F(TransferTest, aPullDownStaysOpenUnderADragButNeverLiesOverSomethingElse)
{
    const QString panel = "GroundPullDownMenuMenu";
    take("road:transfer/formations");
    game.dragFrom({900, 300}, 0, -25);
    EXPECT_TRUE(game.shows(panel));
    take("tap:strategyMenu tap:900,192");
    EXPECT_FALSE(game.shows(panel));

    for (const char* control : {"searchTeamBtn", "strategyMenu"}) { // before the button has acted
        const QPointF point = game.pointOn(control);
        game.runtime.pointer.press(point);
        game.runtime.pointer.release(point);
    }
    EXPECT_TRUE(game.shows(panel));
    game.settle();
    EXPECT_TRUE(game.shows("GroundSearchTeamResult"));
    EXPECT_FALSE(game.shows(panel));

    take("tap:SoccerMenu.returnBtn tap:strategyMenu tap:SoccerMenu.returnBtn");
    EXPECT_FALSE(game.shows(panel));
    take("length:readTeamSearchInfo.formation=0 tap:searchBtn tap:formationMenu");
    EXPECT_FALSE(game.shows(panel));
}

TEST_F(TransferTest, aPullDownOpensWhereItWasLeft)
{
    take("road:transfer/formations drag:GroundPullDownMenuMenu.box=0,-200 wait:2 tap:900,480");
    const QString chosen = game.text("formationMenu.txt");
    take("tap:formationMenu tap:900,480");
    EXPECT_EQ(game.text("formationMenu.txt"), chosen);
}

TEST_F(TransferTest, theUntouchedFormFindsClubsThatPlayInItsLeague)
{
    take("road:transfer/teams");
    const QString name = game.part<RowList>("GroundSearchTeamResult.box").row(0)->part<TextField>("teamTxt").text();
    take("tap:1000,180");
    EXPECT_EQ(game.text("GroundClubHouseMember.teamNameTxt"), name);
    EXPECT_TRUE(game.text("GroundClubHouseMember.leagueTxt").startsWith("リーグ A"));
}

TEST_F(TransferTest, whoHasMovedWearsTheNewKitAndIsFoundOnlyThere)
{
    take("road:transfer/newHome");
    const Value club = game.server.payload("DOZID.readUniformList");
    EXPECT_EQ(game.server.payload("DOZID.readGroundInfo")["player"]["shirt"]["filename"], club["home"]["filename"]);
    const Value hits = game.server.perform("DOZID.readUserSearch", {{"word", "葉山蓮"}}).payload["list"];
    ASSERT_EQ(hits.size(), 1);
    EXPECT_EQ(hits[0]["team"]["name"].text(), "潮騒イレブン");
    const Value left = game.server.perform("DOZID.readTeamSearch", {{"word", "青葉"}}).payload[0];
    EXPECT_EQ(left["stamem"].size(), 11);
    for (const Value& player : left["stamem"])
        EXPECT_NE(player["name"].text(), "葉山 蓮");
}

TEST_F(TransferTest, theSearchOpensWithTheCursorInItsFieldAndTheReturnKeySearches)
{
    take("road:transfer/byName");
    game.part<TextField>("SearchTeam.nameTxt").type("みなと");
    pressEnter(nullptr); // in whichever field has the keyboard
    game.wait(1s);
    EXPECT_EQ(game.server.callsOf("DOZID.readTeamSearch").size(), 1u);
}

TEST_F(TransferTest, theSearchDialogSpeaksAlsoWhenItIsShownAfterItsInit)
{
    take("login");
    const Ref<SearchTeam> dialog = create<SearchTeam>();
    dialog->init({}, {});
    game.runtime.stage->addChild(dialog);
    game.wait(2s);
    EXPECT_EQ(game.text("SearchTeam.secretary.txt"), "探したいチーム名を入力してね。");
}
