/*
 * Checks that two goal rankings name the same players and counts, in the same order, as the boards
 * of the leagues they are drawn from.
 */
#include "server/LocalServer.h"

#include <gtest/gtest.h>

namespace {

TEST(RankingsTest, goalsAreThoseOfTheLeaguesBoards)
{
    LocalServer server;
    const auto read = [&](const QString& command, const Value& args = Value::record()) {
        return server.perform("DOZID." + command, args).payload;
    };
    const Value boardOfA = read("readGalaxyLeagueRankingPlayerGoal", {{"galaxy_id", 2100001}})["players"];
    const Value ownBoard = read("readGalaxyLeagueRankingPlayerGoal", {{"galaxy_id", 2300003}})["players"];
    const Value leagueA = read("readGalaxyAGoalRanking")["list"];
    const Value world = read("readTeamPlayerRankingScore")["list"];
    // Missing entries on both sides would compare as equal, so the list must first prove to be
    // filled.
    ASSERT_GT(leagueA[0]["count"].integer(), 0);
    for (int i = 0; i < 10; ++i) {
        // The lists use different field names: count and goal stand against val on the boards.
        EXPECT_EQ(leagueA[i]["user"]["name"].text(), boardOfA[i]["name"].text());
        EXPECT_EQ(leagueA[i]["count"].integer(), boardOfA[i]["val"].integer());
        EXPECT_EQ(world[i]["name"].text(), ownBoard[i]["name"].text());
        EXPECT_EQ(world[i]["goal"].integer(), ownBoard[i]["val"].integer());
    }
}

} // namespace
