/*
 * Checks the forecasting pool from the vote to the past rounds. The fixture sets its situation
 * before it logs in, then the tests either work with the server's own round or replace the reply
 * with matches built by match(). Picks made on the page are sent as team ids, come back as
 * forecasts and are judged against the goals. Replies are set before the event scene opens,
 * because that is when it reads them.
 */
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class PoolTest : public testing::Test {
protected:
    PoolTest() { go("situation:calcio login"); }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    Clip& row(int number) { return game.part(QString("EventVote.list%1").arg(number)); }

    // Builds one match as the server sends it, with club 1024 at home and 2048 away. Without votes
    // the count is an empty value.
    static Value match(int homeGoals, int awayGoals, int isEnd, const Value& votes = {})
    {
        const auto side = [](int tid, int goals) {
            return Value{{"team", Value{{"tid", tid}, {"rank", 0}}}, {"result", Value{{"goal", goals}}}};
        };
        return {{"team1", side(1024, homeGoals)}, {"team2", side(2048, awayGoals)}, {"is_end", isEnd},
            {"vote_count", votes}};
    }

    Game game{Game::usedDevice()};
};

TEST_F(PoolTest, aVoteSendsTheWinnersAndComesBackAsForecasts)
{
    // Read before the page opens, to have the ids that the vote is compared with.
    const Value round = game.server.perform("DOZID.readCalcioInfo").payload;
    // The last tap in a row counts: row 1 is a home win, row 2 changes from home to away, row 3
    // from away to a draw.
    go("scene:event tap:list1.checkH tap:list2.checkH tap:list2.checkA tap:list3.checkA tap:list3.checkD");
    // The first vote is refused. The picks have to survive that, as the second attempt sends them
    // without new taps.
    go("fail:writeCalcioInfo=refused tap:voteBtn tap:AlertBox.button1 recover tap:voteBtn tap:AlertBox.button1");

    const Value sent = game.server.callsOf("DOZID.writeCalcioInfo").back();
    EXPECT_EQ(sent["bid"].integer(), round["bid"].integer());
    EXPECT_EQ(sent["result1"].integer(), round["schedule"][0]["team1"]["team"]["tid"].integer());
    EXPECT_EQ(sent["result2"].integer(), round["schedule"][1]["team2"]["team"]["tid"].integer());
    // A draw and a row without a pick both go out as 0, so the two texts together are "00".
    EXPECT_EQ(sent["result3"].text() + sent["result5"].text(), "00");
    for (const int number : {1, 2, 3})
        EXPECT_EQ(row(number).part("forecast").currentFrame(), number);
    EXPECT_EQ(game.text("board.countTxt"), "0");
    EXPECT_FALSE(game.shows("voteBtn"));
    // The same vote again is turned down, since one has already been accepted for the round.
    EXPECT_EQ(game.server.perform("DOZID.writeCalcioInfo", sent).status, 68);
}

TEST_F(PoolTest, onlyAForecastOfTheOutcomeHits)
{
    // Forecasts arrive as text or number. Row 1 names the away club, row 2 a draw, row 3 nothing
    // and row 4 the away club again.
    game.server.reply("DOZID.readCalcioInfo",
        {{"status", 3},
            {"schedule", Value::list({match(0, 2, 1), match(1, 1, 1), match(1, 1, 1), match(2, 0, 1), match(0, 0, 0)})},
            {"user", Value{{"result1", "2048"}, {"result2", 0}, {"result3", ""}, {"result4", 2048}, {"result5", 0}}}});
    go("scene:event");

    // Frame 2 is a hit, 3 a miss and 1 a match still open. The 0-2 and the first 1-1 were
    // forecast; the second 1-1 had no pick and must not pass for a forecast draw; the 2-0 was
    // forecast wrongly.
    const int verdicts[] = {2, 2, 3, 3, 1};
    for (int number = 1; number <= 5; ++number) {
        EXPECT_EQ(row(number).part("currentResult").currentFrame(), verdicts[number - 1]) << number;
        EXPECT_EQ(row(number).part("forecast").visible(), number != 3) << number;
        // The meter stays with the one match that has not ended.
        EXPECT_EQ(row(number).part("rateMeter").visible(), number == 5) << number;
    }
    EXPECT_TRUE(game.shows("EventVoteResult.meterKey"));
    // A rank of 0 means unranked and is put into words instead of a number.
    EXPECT_EQ(game.text("list1.rankTxt1"), "世界ランキング:圏外");
}

TEST_F(PoolTest, theHitRateIsThatOfThePastRounds)
{
    go("scene:event tap:pastResultBtn");
    EXPECT_EQ(game.text("rateTxt"), "60%"); // three of five, twice

    go("tap:list1.detailBtn");
    EXPECT_FALSE(game.shows("EventVoteResult.meterKey")); // a past round has no meter
}

TEST_F(PoolTest, theSecretaryRegretsThatThereIsNoPastRoundAndWelcomesAgain)
{
    // An empty list keeps the user on the top page, where the secretary changes to frame 2; the
    // return brings back frame 1.
    go("length:readCalcioHistory.list=0 scene:event tap:pastResultBtn");
    EXPECT_EQ(game.part("EventTop.secretary").currentFrame(), 2);
    go("tap:EventPastResult.returnBtn");
    EXPECT_EQ(game.part("EventTop.secretary").currentFrame(), 1);
}

TEST_F(PoolTest, theMeterSharesItsWidthAndKeepsTheDrawLabelClear)
{
    const Value schedule = Value::list(
        {match(0, 0, 0, {{"team1", 2}, {"even", 1}, {"team2", 5}}), match(0, 0, 0, {{"team2", 9}}), match(0, 0, 0)});
    game.server.reply("DOZID.readCalcioInfo", {{"status", 1}, {"schedule", schedule}});
    go("scene:event");

    // In row 2 all nine votes are for the away side, so its bar spans the full meter and gives the
    // width to measure by.
    const double width = row(2).part("rateMeter.away").width();
    // Row 1 has 2 + 1 + 5 = 8 votes: the draw begins after the 2 for home, the away part after 2 +
    // 1 = 3.
    EXPECT_NEAR(row(1).part("rateMeter.draw").x(), width * 2 / 8, 0.5);
    EXPECT_NEAR(row(1).part("rateMeter.away").x(), width * 3 / 8, 0.5);
    // Home and draw have no share in row 2, yet their labels must not fall on each other.
    EXPECT_GE(row(2).part("rateMeter.d").x() - row(2).part("rateMeter.h").x(), 10);
    // With no votes at all the three parts are equal, so the away part begins at two thirds.
    EXPECT_NEAR(row(3).part("rateMeter.away").x(), width * 2 / 3, 0.5);
    // Three matches fill three rows; the fourth has to be hidden.
    EXPECT_FALSE(game.shows("EventVote.list4"));
}

TEST_F(PoolTest, aVisitComesBackToThePicksWithoutTheMenuBar)
{
    // Picks the away side, visits the club behind the emblem and comes back with the ground
    // button.
    go("scene:event tap:list1.checkA tap:list1.box2 tap:SoccerMenu.groundBtn");
    EXPECT_EQ(row(1).part("checkA").currentFrame(), 2);
    EXPECT_FALSE(game.shows("SoccerMenu.groundBtn"));
    // A single read shows that the page was brought back as it was instead of being loaded again.
    EXPECT_EQ(game.server.callsOf("DOZID.readCalcioInfo").size(), 1u);
}

TEST_F(PoolTest, anEmblemWithoutATeamIdLeadsNowhere)
{
    // Without the tid the tap must leave the voting page on top and bring up no menu bar.
    go("set:readCalcioInfo.schedule.0.team2.team.tid=null scene:event tap:list1.box2");
    EXPECT_TRUE(game.shows("voteBtn"));
    EXPECT_FALSE(game.shows("SoccerMenu.groundBtn"));
}

} // namespace
