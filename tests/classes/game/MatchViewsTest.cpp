#include "classes/common/comparison/TeamComparison.h"
#include "classes/common/result/MatchResultView.h"
#include "classes/movie/model/MovieRecords.h"
#include "classes/movie/model/MovieTranslator.h"
#include "qn/ui/RowList.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <QRegularExpression>

#include <gtest/gtest.h>

namespace {

class MatchViewsTest : public testing::Test {
protected:
    MatchViewsTest() { game.logIn(); }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    void openToday(const QString& before = "recover") { go(before + " scene:game tap:gameListBtn"); }
    Clip& todayRow(int i) const { return *game.part<RowList>("GameGameList.main.box").row(i); }
    Value lastCall(const QString& command) const { return game.server.callsOf("DOZID." + command).back(); }
    Handler<> putUp(Clip* view)
    {
        return {view, [=, this] { game.runtime.stage->addChild(view); }};
    }

    static QString texts(const Clip& clip, const QString& fields)
    {
        QStringList all;
        for (const QString& field : fields.split(' '))
            all += clip.part<TextField>(field).text();
        return all.join('|');
    }

    Game game{Game::usedDevice()};
};

const QString goalFields = "timeTxt lshootTxt lassistTxt rshootTxt rassistTxt";

TEST_F(MatchViewsTest, goalsStandOnTheirTeamsSide)
{
    const QString set = " set:readGalaxyLeagueResult.";
    QString changes = "length:readGalaxyLeagueResult.goals=2 length:readGalaxyLeagueResult.teams.1.players=9";
    for (const char* change :
        {"teams.0.tid=7", "goals.0.tid=7", "goals.0.time=150", "goals.0.shoot_name=a", "goals.0.assist_name=b",
            "goals.1.tid=8", "goals.1.time=59", "goals.1.shoot_name=c", "goals.1.assist_name=d"})
        changes += set + change;
    openToday(changes);
    go("tap:resultBtn");

    const Clip& view = game.part("MatchResultView");
    const RowList& goals = view.part<RowList>("goals");
    EXPECT_EQ(texts(*goals.row(0), goalFields), "2分|a|b||");
    EXPECT_EQ(texts(*goals.row(1), goalFields), "0分|||c|d");
    EXPECT_FALSE(goals.row(2));
    EXPECT_TRUE(view.part("rList.p8").visible());
    EXPECT_FALSE(view.part("rList.p9").visible());
}

TEST_F(MatchViewsTest, aScoreShowsOnceItsResultHasCome)
{
    openToday("set:readGalaxyToday.0.score.0=3 set:readGalaxyToday.0.score.1=1 set:readGalaxyToday.0.win=true "
              "set:readGalaxyToday.0.has_movie=false set:readGalaxyToday.1.is_home=0 "
              "set:readGalaxyToday.1.progress=40");
    EXPECT_FALSE(game.shows("GameGameListList.movieBtn"));
    EXPECT_TRUE(todayRow(1).part("dataBtn").visible());
    EXPECT_TRUE(
        texts(todayRow(1), "numTxt").contains(QRegularExpression("^第2試合（第8節） ..日 ..:00 （アウェイ戦）$")));

    go("fail:readGalaxyLeagueResult=refused tap:resultBtn tap:AlertBox.button1");
    EXPECT_EQ(texts(todayRow(0), "scoreTxt"), "");

    go("recover tap:resultBtn tap:MatchResultView.closeBtn tap:resultBtn tap:MatchResultView.closeBtn");
    EXPECT_EQ(texts(todayRow(0), "scoreTxt"), "3-1");
    EXPECT_EQ(todayRow(0).part("markBox").childCount(), 1);

    go("tap:GameGameList.closeBtn tap:gameListBtn");
    EXPECT_EQ(texts(todayRow(0), "scoreTxt"), "");
}

TEST_F(MatchViewsTest, aFixturesResultRevealsItsScoreAndGoesWithTheScene)
{
    go("scene:game tap:myLeagueBtn tap:contentsBtn tap:LeagueContentList.resultBtn");
    const QString score = texts(game.part("MatchResultView"), "lscoreTxt rscoreTxt");
    QStringList revealed;
    for (int i = 0; const Clip* row = game.part<RowList>("LeagueContents.box").row(i); ++i)
        revealed += texts(*row, "goalTxtHome goalTxtAway");
    revealed.removeAll("-|-");
    EXPECT_EQ(revealed, QStringList{score});

    go("scene:ground");
    EXPECT_FALSE(game.shows("MatchResultView"));
}

TEST_F(MatchViewsTest, eachPageRatesItsStrategyAgainstTheOther)
{
    openToday("set:readTeamCompareInfo.team1.strategy.name=カウンター "
              "set:readTeamCompareInfo.team2.strategy.name=ノーマルタイプ");
    go("tap:dataBtn");
    EXPECT_EQ(lastCall("readTeamCompareInfo")["tid1"].integer(), 1024);
    EXPECT_EQ(game.text("TeamComparisonList.leagueTxt"), "リーグ C3（6位）");
    EXPECT_TRUE(game.shows("fitLow"));
    EXPECT_FALSE(game.shows("fitHigh") || game.shows("TeamComparisonList.home"));

    go("drag:TeamComparisonList=-200,0");
    EXPECT_TRUE(game.shows("fitHigh"));
    EXPECT_FALSE(game.shows("fitLow"));
}

TEST_F(MatchViewsTest, otherModesLeaveOutPlaceAndHomePower)
{
    const auto compare = [&](const ComparisonMode& mode) {
        const Ref<TeamComparison> view = create<TeamComparison>();
        view->init(mode, putUp(view.get()), {}, 2048, 1024);
        game.settle();
        return game.text("TeamComparisonList.totalTxt").toInt();
    };
    const char* const command = "readTeamCompareInfo";
    const int atHome = compare({command});
    EXPECT_LT(compare({command, false, false, true}), atHome);
    EXPECT_EQ(game.text("TeamComparisonList.leagueTxt"), "リーグ C3");
    EXPECT_TRUE(game.shows("TeamComparisonList.home"));
}

TEST_F(MatchViewsTest, theSheetKeepsTheLineUpUntilItIsAnnounced)
{
    go("situation:preparation scene:game open:teamSheet");
    EXPECT_TRUE(game.shows("stamemWait"));
    EXPECT_FALSE(game.shows("plist0"));
    EXPECT_EQ(game.text("formationTxt"), "");
    go("tap:rightBtn");
    EXPECT_TRUE(game.shows("GameTeamInformationSub"));
    EXPECT_FALSE(game.shows("GameTeamInformation.rightBtn"));
}

// The matches are a home win, a draw, and an away win, which the server shows from the opposite stand.
TEST(MatchResultTest, isWhatTheViewerShowsAtTheEnd)
{
    LocalServer server;
    for (const qint64 mid : {807, 802, 803}) {
        SCOPED_TRACE(mid);
        const Value result = server.perform("DOZID.readGalaxyLeagueResult", {{"mid", mid}}).payload;
        const QByteArray file = server.answer(QString("/ptf/data/galaxy/c/%1_2.zip").arg(mid)).body;
        const QByteArray text = qUncompress(QByteArray(4, 0) + file);
        const ResultInfo shown(MovieRecord(text.sliced(text.lastIndexOf(":5010,") + 1).split(':').first()));
        const auto word = [](const Value& name) { return name.text().replace(' ', u'　'); };

        EXPECT_EQ(result["mom_name"].text(), shown.manOfTheMatch);
        ASSERT_EQ(size_t(result["goals"].size()), shown.goals.size());
        for (int i = 0; const auto& [frame, team, scorer, helper] : shown.goals) {
            const Value& goal = result["goals"][i++];
            EXPECT_EQ(goal["time"].integer() / 60, MovieTranslator::frame2GameTime(frame));
            EXPECT_EQ(goal["tid"], result["teams"][int(team)]["tid"]);
            EXPECT_EQ(word(goal["shoot_name"]), scorer);
            EXPECT_EQ(word(goal["assist_name"]), helper);
        }
        for (int side = 0; const ResultInfo::Team& team : shown.teams) {
            const Value& told = result["teams"][side++];
            const auto& [isThere, keeper, position, rating] = team.ratings[0];
            EXPECT_EQ(told["goal"].integer(), team.total());
            EXPECT_EQ(told["pass"].text(), team.passes);
            EXPECT_EQ(word(told["players"][10]["name"]), keeper);
            EXPECT_EQ(told["players"][10]["eval"].text(), rating);
        }
    }
}

} // namespace
