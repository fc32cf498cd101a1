/*
 * Checks the champions cup in two ways. The fixture drives a logged-in game through its screens
 * with a string of steps and then reads text fields, visibility and what a tap can reach. The
 * tests without the fixture ask a LocalServer directly and compare its replies with one another.
 * Steps run in order, so replies are altered before the pages that read them are opened, and a
 * result counts as seen once its view has been opened and closed.
 */
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class ChampionsTest : public testing::Test {
protected:
    // The member game is already built when this body runs, so a test starts logged in.
    ChampionsTest() { game.logIn(); }

    // Blanks part the steps, so a step must not contain one itself.
    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    std::string text(const QString& field) const { return game.text(field).toStdString(); }
    // While both fields are still blank this gives just "-", which the tests take as the sign of a
    // covered tie.
    std::string aggregate() const { return text("list0.score1Txt") + '-' + text("list0.score2Txt"); }

    Game game{Game::usedDevice()};
};

Value ask(LocalServer& server, const QString& command, const Value& args = {})
{
    // The status of the reply is dropped here; a caller sees just the payload.
    return server.perform(command, args).payload;
}

} // namespace

TEST_F(ChampionsTest, aTieIsRevealedWhenBothLegsWereSeenWithItsSidesSwappedInTheSecond)
{
    const QString tie = "set:readChampionsCupTop.semi_finals.0.";
    // The first leg ends 1-2 and the second 4-8 with the sides swapped. The first club thus has 1
    // + 8 = 9 goals and the other 2 + 4 = 6.
    go(tie + "0.team1.goal=1 " + tie + "0.team2.goal=2 " + tie + "1.team1.goal=4 " + tie + "1.team2.goal=8");
    // Seeing the second leg alone must not uncover the sum, as the first leg is still unknown.
    go("situation:cup-over scene:cup tap:championBtn tap:stateBtn tap:list0.result2Btn tap:MatchResultView.closeBtn");
    EXPECT_EQ(aggregate(), "-");
    go("tap:list0.result1Btn tap:MatchResultView.closeBtn");
    EXPECT_EQ(aggregate(), "9-6");
    EXPECT_EQ(game.part<Clip>("CupChampTop.list0").currentFrame(), 3);
    // Leaving the page and opening it again covers the sum anew.
    go("tap:SoccerMenu.returnBtn tap:stateBtn");
    EXPECT_EQ(aggregate(), "-");
}

TEST_F(ChampionsTest, aRefusedStepBackSkipsNoPage)
{
    go("scene:cup tap:championBtn tap:stateBtn tap:apartBtn");
    // The read that the step back needs is refused, so the page must stay where it is.
    go("fail:readChampionsCupTop=refused tap:SoccerMenu.returnBtn tap:AlertBox.button1");
    EXPECT_TRUE(game.shows("CupChampPart"));
    // The same button now goes back by one page. Had the refused attempt been counted, this tap
    // would lead past CupChampTop.
    go("recover tap:SoccerMenu.returnBtn");
    EXPECT_TRUE(game.shows("CupChampTop"));
    EXPECT_FALSE(game.shows("CupChampPart"));
}

TEST_F(ChampionsTest, onlyALongSwipeTurnsTheRoundWhereverItEnds)
{
    // Moves 150 sideways, too little to turn the round, although the drag as a whole is longer.
    go("scene:cup tap:championBtn tap:stateBtn tap:apartBtn drag:CupChampTournamentUnit.list=-150,-250 wait:1");
    EXPECT_EQ(text("pageTxt"), "1回戦");

    // Ends at 900 - 780 = 120 across and 400 + 170 = 570 down, so the release falls outside the
    // list and must still count.
    game.dragFrom({900, 400}, -780, 170); // onto the menu bar
    go("wait:1");
    EXPECT_EQ(text("pageTxt"), "2回戦");
    // The unit's own origin lies at the stage's origin again, so the slide has left no offset
    // behind.
    EXPECT_EQ(game.part("CupChampTournamentUnit").toStage({}), QPointF());
}

TEST_F(ChampionsTest, aComparisonGoesWithItsPage)
{
    // The tap on bare coordinates hits a place in the bracket that opens the comparison.
    go("situation:cup-knockout scene:cup tap:championBtn tap:stateBtn tap:apartBtn tap:rightBtn wait:1 tap:852,330");
    ASSERT_TRUE(game.shows("TeamComparison"));
    go("scene:ground");
    EXPECT_FALSE(game.shows("TeamComparison"));
    // Reachable means more than shown: a comparison left behind could still lie over the button.
    EXPECT_TRUE(game.reaches("SoccerMenu.cityBtn"));
}

TEST_F(ChampionsTest, aClubWithoutAnIdIsNotVisited)
{
    // The ids are absent in two forms, null in two of the replies and 0 in the third.
    go("set:readChampionsCupNow.teams.0.tid=null set:readChampionsCupTop.semi_finals.0.0.tid1=0");
    go("set:readChampionsCupLeague.teams.1.team.tid=null scene:cup tap:championBtn tap:vsBtn");
    go("tap:stateBtn tap:list0.team1Btn tap:apartBtn tap:288,216 tap:CupChampLeague.list1");
    // After the taps on all those clubs the league page must still be on top, and no club house
    // may have been asked for.
    EXPECT_TRUE(game.reaches("rankTableBtn"));
    EXPECT_TRUE(game.server.callsOf("DOZID.readClubHouseInfo").empty());
}

TEST_F(ChampionsTest, theDetailKeepsItsSidesInTheSecondMeetingAndRevealsOneAtATime)
{
    // Entry 6 of the schedule is a second meeting, in which the sides are swapped: its 7-2 has to
    // read 2-7 in the detail.
    const QString second = "set:readChampionsCupLeague.schedule.6.";
    go(second + "team1.goal=7 " + second + "team2.goal=2");
    go("scene:cup tap:championBtn tap:stateBtn tap:apartBtn tap:288,216 tap:result01.detailBtn");
    go("tap:CupChampLeagueDetail.result2Btn tap:MatchResultView.closeBtn");
    EXPECT_EQ(text("score21Txt") + '-' + text("score22Txt"), "2-7");
    // The first meeting was not opened, so its score stays covered.
    EXPECT_FALSE(game.shows("score11Txt"));
}

TEST_F(ChampionsTest, aCellReadsFromItsRowsSideAndRevealsOnlyItself)
{
    // Entry 0 is 7-2 from the side of team1. The cell result10 belongs to the other club's row and
    // has to show it as 2-7.
    const QString meeting = "set:readChampionsCupLeague.schedule.0.";
    go(meeting + "team1.goal=7 " + meeting + "team2.goal=2 situation:cup-groups");
    go("scene:cup tap:championBtn tap:stateBtn tap:apartBtn tap:288,216 tap:result10.detailBtn");
    EXPECT_FALSE(game.shows("score11Txt"));
    go("tap:CupChampLeagueDetail.returnBtn");
    // Opening the detail of this cell has uncovered its first meeting, while the second still
    // reads "?-?". Its mirror cell result01 shows nothing yet.
    EXPECT_EQ(text("result10.reg1Txt") + ' ' + text("result10.reg2Txt"), "1st 2-7 2nd ?-?");
    EXPECT_FALSE(game.shows("result01.reg1Txt"));

    // The detail is seen from the first meeting's home side again, hence 7 rather than 2.
    go("tap:result10.detailBtn tap:CupChampLeagueDetail.resultListBtn");
    EXPECT_EQ(text("score11Txt") + ' ' + text("score21Txt"), "7 ?");
}

TEST_F(ChampionsTest, whereNothingHasBeenPlayedNoScoreIsUncovered)
{
    game.line->change("DOZID.readChampionsCupLeague", [](Value& reply) {
        // Goes by index because edit takes a position and gives access for writing, which a loop
        // over const values would not.
        for (int i = 0; i < reply["schedule"].size(); ++i)
            reply.edit("schedule").edit(i).set("progress", 0);
    });
    // Both buttons that uncover a whole list are tried, on the league page and in the detail;
    // neither may show a score for an unplayed match.
    go("scene:cup tap:championBtn tap:stateBtn tap:apartBtn tap:288,216 tap:CupChampLeague.resultListBtn");
    EXPECT_FALSE(game.shows("result01.reg1Txt"));
    go("tap:result01.detailBtn tap:CupChampLeagueDetail.resultListBtn");
    EXPECT_FALSE(game.shows("score11Txt"));
}

TEST(ChampionsCupTest, theClubMeetsAtEveryStageWhomTheHomeNames)
{
    for (const char* situation : {"", "cup-groups", "cup-knockout", "cup-half-time", "cup-final", "cup-over"}) {
        LocalServer server;
        server.setSituation(situation);
        const Value now = ask(server, "DOZID.readChampionsCupNow");
        // The pair can hold the user's club on either side, so the other entry is picked: 1 if the
        // first is the user's, otherwise 0.
        const Value opponent = now["teams"][now["teams"][0]["tid"] == now["my_tid"] ? 1 : 0];
        EXPECT_EQ(opponent["tid"], ask(server, "DOZID.readGroundInfo")["champions"]["vs_tid"]) << situation;
    }
}

TEST(ChampionsCupTest, groupWinnersEnterTheBracketAndTheBetterAggregateGoesOn)
{
    LocalServer server;
    const Value schedule = ask(server, "DOZID.readChampionsCupTournament", {{"part", 2}})["schedule"];
    // The loops below index up to schedule[5], so a shorter list has to end the test here.
    ASSERT_EQ(schedule.size(), 6);
    // Entry 0 holds the groups and entry 1 the first knockout round. Groups 0 and 1 meet in tie 0
    // as team1 and team2, groups 2 and 3 in tie 1.
    for (int league = 0; league < 4; ++league) {
        const Value table
            = ask(server, "DOZID.readChampionsCupLeagueRanking", {{"section", schedule[0][league]["section"]}});
        EXPECT_EQ(
            table["ranking"][0]["name"], schedule[1][league / 2][0][league % 2 ? "team2" : "team1"]["team"]["name"]);
    }
    // Stops at round 4, because each check looks at the round that follows.
    for (int round = 1; round < 5; ++round) {
        for (int i = 0; const Value& tie : schedule[round]) {
            const auto goals = [&](int leg, const char* side) { return tie[leg][side]["goal"].integer(); };
            // Counts from the side of the first leg's team1, which is team2 in the second leg.
            // Legs of 1-2 and 4-8 give 1 + 8 - 2 - 4 = 3.
            const qint64 lead = goals(0, "team1") + goals(1, "team2") - goals(0, "team2") - goals(1, "team1");
            // A level aggregate would leave open who goes on.
            EXPECT_NE(lead, 0);
            EXPECT_EQ(tie[0]["team1"]["win"].truth(), lead > 0);
            // The winners of ties 0 and 1 meet in tie 0 of the next round, those of ties 2 and 3
            // in tie 1; an odd tie fills the second side.
            EXPECT_EQ(schedule[round + 1][i / 2][0][i % 2 ? "tid2" : "tid1"], tie[0][lead > 0 ? "tid1" : "tid2"]);
            ++i;
        }
    }
    // A second leg is taken, where swapped sides would be noticed.
    const Value leg = schedule[1][5][1];
    const Value result = ask(server, "DOZID.readChampionsCupResult", {{"mid", leg["mid"]}});
    EXPECT_EQ(result["teams"][1]["name"], leg["team2"]["team"]["name"]);
    EXPECT_EQ(result["teams"][1]["goal"], leg["team2"]["goal"]);
}

TEST(ChampionsCupTest, theCardsOfAGuestsPlayersNameTheGuest)
{
    LocalServer server;
    const Value guest
        = ask(server, "DOZID.readChampionsCupTournament", {{"part", 1}})["schedule"][1][0][0]["team2"]["team"];
    const Value players = ask(server, "DOZID.readClubHouseInfo", {{"tid", guest["tid"]}})["players"];
    // Without players the loop would check nothing and the test would pass.
    ASSERT_GT(players.size(), 0);
    for (const Value& player : players) {
        const Value card = ask(server, "DOZID.readTeamPlayer", {{"iid", player["iid"]}});
        EXPECT_EQ(card["name"], player["name"]);
        EXPECT_EQ(card["team_name"], guest["name"]);
    }
}
