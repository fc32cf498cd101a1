#include "qn/ui/RowList.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class RankingTest : public testing::Test {
protected:
    RankingTest() { go("road:ranking/hall"); }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    RowList& rows(const QString& list) const { return game.part<>(list).part<RowList>("box"); }

    QString texts(const QString& list, int row, const QString& fields) const
    {
        QStringList all;
        for (const QString& field : fields.split(' '))
            all += rows(list).row(row)->part<TextField>(field).text();
        return all.join('|');
    }

    void reply(const QString& command, std::vector<Value> list)
    {
        game.server.reply("DOZID." + command,
            {{"begin_date", "2026-03-02 00:00:00"}, {"end_date", "2026-03-08 23:59:59"},
                {"list", Value::list(std::move(list))}});
    }

    Game game{Game::usedDevice()};
    SocialInfo& info = SocialInfo::instance();
};

TEST_F(RankingTest, eachButtonNamesTheLeaderOfItsList)
{
    for (const QString name : {"WorldTeam", "Practice", "Janken", "Victory", "Champion", "Win", "Goal", "Assist"}) {
        const QString button = name.first(1).toLower() + name.sliced(1) + "RankingBtn";
        const QString leader = game.text(button + ".nameTxt");
        go("tap:" + button);
        EXPECT_EQ(texts("CityRanking" + name, 0, "rankTxt nameTxt"), "1|" + leader);
        go("tap:CityRanking" + name + ".returnBtn");
    }
    EXPECT_EQ(game.server.callsOf("DOZID.readRankingInfo").size(), 1);
}

TEST_F(RankingTest, aClubHouseAgreesWithTheLists)
{
    go("tap:victoryRankingBtn");
    const QString titles = texts("CityRankingVictory", 0, "countTxt");
    go("tap:CityRankingVictory.returnBtn tap:worldTeamRankingBtn");
    const QString place = texts("CityRankingWorldTeam", 0, "rankTxt");
    go("tap:600,290");
    EXPECT_EQ(game.text("ranking.txt"), place);
    EXPECT_EQ(game.text("aWinCount.txt"), titles);
}

TEST_F(RankingTest, cutsQuotientsAndSignsDifferences)
{
    reply("readTeamPlayerRankingScore",
        {{{"goal", 29}, {"game_count", 100}, {"eval", 658}, {"galaxy_id", 2200014}},
            {{"goal", 10}, {"game_count", 15}, {"eval", 105}, {"galaxy_id", 3100001}},
            {{"goal", 3}, {"game_count", 0}, {"eval", 7}, {"galaxy_id", 3000001}}});
    go("tap:worldPlayerRankingBtn");
    const char* const players[] = {"0.29|6.5|B", "0.66|7|", "0.00|0|J"};
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(texts("CityRankingWorldPlayer", i, "goalperTxt evalTxt leagueTxt"), players[i]);
    EXPECT_EQ(game.text("date1Txt") + game.text("date2Txt"), "03月02日03月08日");

    reply("readTeamRanking", {{{"goal", 5}, {"goaled", 3}}, {{"goal", 2}, {"goaled", 2}}, {{"goaled", 4}}});
    go("tap:CityRankingWorldPlayer.returnBtn tap:worldTeamRankingBtn");
    const char* const clubs[] = {"+2", "0", "-4"};
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(texts("CityRankingWorldTeam", i, "getlostTxt"), clubs[i]);
}

TEST_F(RankingTest, aRefusedTabCanBeTappedAgain)
{
    go("tap:playerRankingBtn fail:readGalaxyAPositionRanking=refused tap:posTabs.tab7 tap:AlertBox.button1");
    EXPECT_FALSE(rows("CityRankingPlayer").row(0));
    go("recover tap:posTabs.tab7");
    EXPECT_EQ(game.server.callsOf("DOZID.readGalaxyAPositionRanking").back()["position"].integer(), 7);
    EXPECT_TRUE(rows("CityRankingPlayer").row(0));

    go("tap:CityRankingPlayer.returnBtn tap:playerRankingBtn");
    EXPECT_EQ(game.server.callsOf("DOZID.readGalaxyAPositionRanking").back()["position"].integer(), 0);
}

TEST_F(RankingTest, ofTwoQuickTabsTheLastIsShown)
{
    go("tap:playerRankingBtn");
    const QPointF tabs[] = {game.pointOn("posTabs.tab7"), game.pointOn("posTabs.tab10")};
    game.line->slowness = 10;
    for (const QPointF tab : tabs) {
        game.tapAt(tab);
        info.stopLoading(); // the indicator would take the second tap
    }
    const Value keepers = game.server.perform("DOZID.readGalaxyAPositionRanking", {{"position", 10}}).payload;
    ASSERT_TRUE(game.waitFor([this] { return rows("CityRankingPlayer").row(0); }, 5s));
    EXPECT_EQ(texts("CityRankingPlayer", 0, "nameTxt"), keepers["list"][0]["user"]["name"].text());
}

TEST_F(RankingTest, aVisitComesBackToTheRowsAsTheyWere)
{
    std::vector<Value> clubs(20, {{"team", Value{{"tid", 2048}, {"name", "みなとSC"}}}});
    reply("readGalaxyAChampionRanking", clubs);
    go("tap:victoryRankingBtn drag:CityRankingVictory.box=0,-300 wait:3");
    const double scrolled = rows("CityRankingVictory").content->y();
    EXPECT_LT(scrolled, 0);
    go("tap:600,400");
    EXPECT_EQ(info.ctid(), 2048);
    EXPECT_FALSE(game.shows("CityRankingVictory"));

    go("tap:SoccerMenu.groundBtn");
    EXPECT_EQ(rows("CityRankingVictory").content->y(), scrolled);
    EXPECT_FALSE(game.shows("CityRankingTop"));
    go("drag:CityRankingVictory.box=0,100 wait:1");
    EXPECT_GT(rows("CityRankingVictory").content->y(), scrolled);
}

} // namespace
