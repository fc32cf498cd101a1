/*
 * Checks the record pages of the champions cup: past champions, visits to their clubs, and the
 * ranking of players by position. Most tests start on a page through a road: step and follow the
 * way back out. The last one stays on the server and adds up match results to compare them with
 * the ranking. Its situation has to be set before the first read.
 */
#include "qn/ui/RowList.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class CupRecordTest : public testing::Test {
protected:
    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    // The command is given without its common prefix, as in "League" or "Result".
    Value read(const QString& command, const Value& args = {})
    {
        return game.server.perform("DOZID.readChampionsCup" + command, args).payload;
    }

    Game game{Game::usedDevice()};
};

TEST_F(CupRecordTest, theFurtherChampionsBeginWithTheFourthAndAVisitComesBackToThem)
{
    go("road:cupRecords/record");
    EXPECT_EQ(game.text("list0.countTxt"), "優勝回数：7");
    go("tap:under4Btn");
    // Row 0 of this list is the fourth champion; those before him are on the page that led here.
    EXPECT_EQ(game.part<RowList>("CupChampRankingChamp.box").row(0)->part<TextField>("nameTxt").text(), "日の出FC");

    // The tap on a row visits that champion's club. Coming back must land on the list, from which
    // two steps back lead out of the records.
    go("tap:600,290");
    EXPECT_EQ(SocialInfo::instance().ctid(), 4096);
    go("tap:SoccerMenu.groundBtn");
    EXPECT_FALSE(game.shows("SoccerMenu.returnBtn"));
    go("tap:CupChampRankingChamp.returnBtn tap:CupChampRecord.returnBtn");
    EXPECT_TRUE(game.reaches("recordBtn"));
    EXPECT_TRUE(game.reaches("SoccerMenu.returnBtn"));
}

TEST_F(CupRecordTest, aChampionWithoutAClubIsNotVisited)
{
    // The tid is taken away before the road is walked, since the page reads it on opening.
    go("set:readChampionsCupHistory.champions.0.tid=null road:cupRecords/club");
    EXPECT_TRUE(game.reaches("under4Btn"));
}

TEST_F(CupRecordTest, aListCanBeLeftAfterARefusedTab)
{
    // The refusal is set after the road, so that the page itself opens and just the change of tab
    // fails.
    go("road:cupRecords/position fail:readChampionsCupRankingPosition=refused tap:posTabs.tab3 tap:AlertBox.button1");
    go("tap:CupChampRankingPosition.returnBtn");
    EXPECT_TRUE(game.reaches("under4Btn"));
}

TEST_F(CupRecordTest, aPlayerHasTheRatingsThatTheResultsOfHisGroupTell)
{
    game.server.setSituation("cup-groups");
    // Stays empty if the player is not in the list; then no match fits and the check on games
    // fails.
    Value user;
    const Value forwards = read("RankingPosition", {{"position", 0}});
    for (const Value& row : forwards["list"]) {
        if (row["name"].text() == "葉山 蓮")
            user = row;
    }

    int games = 0;
    double eval = 0;
    const Value group = read("League", {{"section", 1}});
    for (const Value& match : group["schedule"]) {
        const bool isHome = match["tid1"] == user["tid"];
        // Skips matches that are not finished, which is progress 50, and those in which the
        // player's club is on neither side.
        if (match["progress"].integer() != 50 || (!isHome && match["tid2"] != user["tid"]))
            continue;
        ++games;
        // The ratings are summed, not averaged, because the ranking holds the sum.
        eval += read("Result", {{"mid", match["mid"]}})["teams"][isHome ? 0 : 1]["players"][0]["eval"].number();
    }
    // With no match counted, 0 would be compared with 0 and prove nothing.
    ASSERT_GT(games, 0);
    EXPECT_EQ(user["game_count"].integer(), games);
    EXPECT_DOUBLE_EQ(user["eval"].number(), eval);
}

} // namespace
