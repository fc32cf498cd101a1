/*
 * Follows the user through the league: the top page of the current match, the boards with table,
 * fixtures and records, visits to other clubs, and the match viewer. Tests change or replace
 * replies, walk by steps, and compare several fields or flags of a clip at once through texts()
 * and visible(). Scores stay covered until a movie was watched or the user asks, so watch() puts
 * an idle viewer in place of the real one. The last two tests look at the server's replies alone.
 */
#include "classes/common/match/MatchViewer.h"
#include "info/LeagueInformation.h"
#include "info/OwnPlayer.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/ui/RowList.h"
#include "qn/util/DateUtil.h"
#include "social/Ads.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

// Replaces the viewer, and reports which match it was given.
class IdleViewer : public MatchViewer {
public:
    using MatchViewer::match;

    // Nothing is loaded or played; the viewer just has to stand in its scene.
    void init() override {}
    // Ends the movie event in SocialInfo, the one effect of leaving that is kept.
    void remove() override { SocialInfo::instance().removeMovieEvent(); }
};

class LeagueTest : public testing::Test {
protected:
    LeagueTest() { game.logIn(); }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    // Opens the scene after the given steps. The default lifts any failure that an earlier round
    // of a loop has set.
    void enter(const QString& before = "recover") { go(before + " scene:game"); }

    // Answers the question with yes, closes the viewer and returns its match.
    Match watch()
    {
        const Ref<IdleViewer> viewer = make<IdleViewer>();
        // Has to be in the table before the tap, because the answer yes opens the scene named
        // "movie".
        info.scenes().sceneAry["movie"] = viewer;
        go("tap:AlertBox.button1");
        // The reference held here keeps the viewer alive, so its match can still be read after the
        // removal.
        info.removeSceneOnStage("movie");
        return viewer->match();
    }

    // Joins the fields with bars in the order asked for, as in "3|1"; a blank field leaves its
    // place empty.
    static QString texts(const Clip& clip, const QString& fields)
    {
        QStringList all;
        for (const QString& field : fields.split(' '))
            all += clip.part<TextField>(field).text();
        return all.join('|');
    }

    // Returns the names whose clips are visible, in the order given. Comparing the whole text
    // therefore also proves that the other names are hidden.
    static QString visible(const Clip& clip, const QString& parts)
    {
        QStringList names = parts.split(' ');
        names.removeIf([&](const QString& name) { return !clip.part<>(name).visible(); });
        return names.join(' ');
    }

    Clip& top() const { return game.part<>("GameTop"); }
    // The row has to be made already, since the pointer is followed at once.
    Clip& row(const QString& page, int i) const { return *game.part<>(page).part<RowList>("box").row(i); }
    QString score(int i) const { return texts(row("LeagueContents", i), "goalTxtHome goalTxtAway"); }
    // Calls for a command that has been sent at least once; there is no last call otherwise.
    Value lastCall(const QString& command) const { return game.server.callsOf("DOZID." + command).back(); }

    Game game{Game::usedDevice()};
    // Declared after game and so bound after the game is built.
    SocialInfo& info = SocialInfo::instance();
};

// The order here is that of the figures in the tests below: goals, ranks, then the sign with the
// user's own rank.
const QString scoresAndRanks = "goalTxtHome goalTxtAway rankHomeTxt rankAwayTxt signboard.rankTxt";

TEST_F(LeagueTest, onlyTheUsersOwnClubAndPlayerStandOut)
{
    // The id is looked up when the reply is changed, not when the change is set.
    game.line->change(
        "DOZID.readGalaxyLeagueRanking", [this](Value& reply) { reply.edit("teams").edit(1).set("tid", info.tid); });
    game.line->change("DOZID.readGalaxyLeagueRankingPlayerGoal", [](Value& reply) {
        const OwnPlayer& own = OwnPlayer::instance();
        Value& players = reply.edit("players");
        // A player is the user's own if both name and emblem agree. The next entry has the name
        // alone and must not stand out.
        players.edit(1).set("name", own.name);
        players.edit(1).set("emblem_filename", own.emblem);
        players.edit(2).set("name", own.name); // a namesake in another club
    });
    enter();
    go("tap:myLeagueBtn");
    EXPECT_EQ(visible(row("LeagueRank", 0), "own"), "");
    EXPECT_EQ(visible(row("LeagueRank", 1), "own"), "own");
    go("tap:recordBtn");
    EXPECT_EQ(visible(row("LeagueRecord", 1), "own"), "own");
    EXPECT_EQ(visible(row("LeagueRecord", 2), "own"), "");
}

TEST_F(LeagueTest, topShowsWhatThePhaseAllows)
{
    // Each entry holds the state, the signs it shows and the figures. Goals are covered from half
    // time on and also in a postponed match; the ranks just once the match has ended.
    const char* const phases[][3] = {
        {"スタメン発表待ち", "stamemFix firstStart", "0|0|6位|8位|7節終了時点  6位"},
        {"試合開始待ち", "firstStart", "0|0|6位|8位|7節終了時点  6位"},
        {"前半試合中", "secondStart", "0|0|6位|8位|7節終了時点  6位"},
        {"ハーフタイム", "secondStart aidBtn", "？|？|6位|8位|7節終了時点  6位"},
        {"後半試合中", "", "？|？|6位|8位|7節終了時点  6位"},
        {"試合終了", "", "？|？|？位|？位|7節終了時点  ？位"},
        {"延期", "", "？|？|6位|8位|7節終了時点  6位"},
    };
    for (const auto& [state, signs, figures] : phases) {
        enter(QString("set:readGalaxyNow.state=") + state);
        // teamInfoBtn is asked for but stands in none of the expected texts, so it has to be
        // hidden in each phase.
        EXPECT_EQ(visible(top(), "stamemFix firstStart secondStart aidBtn teamInfoBtn"), signs) << state;
        EXPECT_EQ(texts(top(), scoresAndRanks), figures) << state;
    }
}

TEST_F(LeagueTest, topRevealsTheOutcomeOnlyAfterTheMovie)
{
    enter("situation:finished set:readGalaxyNow.teams.0.goal=3 set:readGalaxyNow.teams.1.goal=1 "
          "set:readGalaxyNow.mid=77");
    // The second button declines the movie, so the goals must stay covered.
    go("tap:movieBtn tap:AlertBox.button2");
    EXPECT_EQ(game.text("goalTxtHome"), "？");
    go("tap:movieBtn");
    // The number 77 was set above; finding it in the viewer shows that the match on the page was
    // handed on.
    EXPECT_EQ(watch().mid, 77);
    EXPECT_EQ(texts(top(), scoresAndRanks), "3|1|6位|8位|7節終了時点  6位");
}

TEST_F(LeagueTest, theOpponentOfAnAwayMatchIsTheHomeSide)
{
    // The user's club is now the second of the pair, so the name on the button has to come from
    // the first. Section 0 means no rank yet, which leaves the sign blank after the bar.
    enter("set:readGalaxyNow.my_tid=2048 set:readGalaxyNow.rank_section_id=0");
    EXPECT_EQ(texts(top(), "vsBtn.vsTeamTxt signboard.rankTxt"), "青葉FC|");
    go("tap:vsBtn");
    EXPECT_EQ(info.ctid(), 1024);
}

TEST_F(LeagueTest, everyPageAsksForTheWeekOnShow)
{
    enter();
    go("tap:myLeagueBtn");
    // The first read goes without an id and leaves the choice of the league to the server.
    EXPECT_FALSE(lastCall("readGalaxyLeagueRanking").contains("galaxy_id"));
    // Goes to last week and then through all four pages, each of which has to send last week's id
    // and the flag.
    go("tap:preLeagueBtn tap:contentsBtn tap:recordBtn tap:b11Btn tap:rankBtn");
    EXPECT_EQ(game.text("LeagueBoard.titleTxt"), "リーグD　グループ11");
    for (const QString command : {"Ranking", "Contents", "RankingPlayerGoal", "RankingPlayerBest11"}) {
        EXPECT_EQ(lastCall("readGalaxyLeague" + command)["galaxy_id"].integer(), 2400011);
        EXPECT_EQ(lastCall("readGalaxyLeague" + command)["is_last_week"].integer(), 1);
    }
    // Back in this week the id changes and the flag has to be gone, not just be 0.
    go("tap:thisLeagueBtn tap:contentsBtn");
    EXPECT_EQ(lastCall("readGalaxyLeagueContents")["galaxy_id"].integer(), 2300003);
    EXPECT_FALSE(lastCall("readGalaxyLeagueContents").contains("is_last_week"));
}

TEST_F(LeagueTest, aFailedReadLeavesTheBoardAsItWas)
{
    enter();
    // Two reads fail in turn, the change of week and the step to the next section. Neither may
    // change what the board has noted for itself.
    go("tap:myLeagueBtn tap:contentsBtn fail:*=refused tap:preLeagueBtn tap:AlertBox.button1 tap:nextResultBtn "
       "tap:AlertBox.button1 recover");
    EXPECT_EQ(game.part<>("thisLeagueBtn").currentFrame(), 2);
    EXPECT_EQ(game.text("LeagueContents.titleTxt"), "第7節");
    go("tap:nextResultBtn");
    // Section 8 follows 7; if the failed attempt had been counted, this would be 9.
    EXPECT_EQ(game.text("LeagueContents.titleTxt"), "第8節");
    EXPECT_FALSE(lastCall("readGalaxyLeagueContents").contains("is_last_week"));
}

TEST_F(LeagueTest, aFailedReadBringsTheBannerBack)
{
    // Each entry gives the steps to a page, the button whose read then fails, and where the banner
    // of that page stands across.
    const std::tuple<const char*, const char*, double> ways[] = {
        {"recover", "myLeagueBtn", 373},
        {"tap:otherLeagueBtn", "leagueABtn", 485},
        {"tap:myLeagueBtn", "contentsBtn", 493},
        {"tap:myLeagueBtn", "preLeagueBtn", 493},
        {"tap:myLeagueBtn tap:recordBtn", "assistBtn", 493},
    };
    for (const auto& [way, button, x] : ways) {
        // Begins with the default step, which lifts the refusal of the round before; otherwise the
        // scene could not load.
        enter();
        go(QString("%1 fail:*=refused tap:%2 tap:AlertBox.button1").arg(way, button));
        // The banner has to be back at the place for this page, not just anywhere.
        EXPECT_EQ(info.ads().bx(), x) << button;
        EXPECT_TRUE(game.reaches(button)) << button;
    }
}

TEST_F(LeagueTest, aClubWithoutALastWeekIsNotOfferedOne)
{
    // An id of 0 stands for no league in the week before.
    enter("set:readGalaxyNow.galaxy_lastweek_id=0");
    go("tap:myLeagueBtn");
    EXPECT_FALSE(game.shows("preLeagueBtn"));
}

TEST_F(LeagueTest, tableSignsTheGoalDifferenceAndBeginsAtSectionOne)
{
    enter("set:readGalaxyLeagueRanking.section_id=0 set:readGalaxyLeagueRanking.teams.0.getlost=3 "
          "set:readGalaxyLeagueRanking.teams.1.getlost=0 set:readGalaxyLeagueRanking.teams.2.getlost=-2");
    go("tap:myLeagueBtn");
    // A plus is added for gains alone: 3 becomes "+3", while 0 and -2 stay as they are.
    for (const auto& [i, text] : {std::pair(0, "+3"), {1, "0"}, {2, "-2"}})
        EXPECT_EQ(texts(row("LeagueRank", i), "getlostTxt"), text);
    go("tap:contentsBtn");
    // Section 0 is shown as the first, so there is no earlier one to offer.
    EXPECT_EQ(visible(game.part<>("LeagueContents"), "preResultBtn nextResultBtn"), "nextResultBtn");
    // Goes on by one section and leaves the page; the fixtures begin at section 1 again when they
    // are reopened.
    go("tap:nextResultBtn tap:rankBtn tap:contentsBtn");
    EXPECT_EQ(game.text("LeagueContents.titleTxt"), "第1節");
}

TEST_F(LeagueTest, fixturesOfferWhatFitsTheirMatch)
{
    // Both dates are far enough away that the outcome does not depend on the day of the run.
    const char* const past = "2001-01-01 12:00:00";
    const char* const future = "2101-01-01 12:00:00";
    // Progress 50 is a finished match, here once as a number and once as text, and without a movie
    // it loses that button. 30 gives the half-time mark, 40 the mark for a delay, and -1 with a
    // date ahead the data button.
    const std::pair<Value, const char*> matches[] = {
        {{{"progress", 50}, {"date", past}}, "resultBtn movieBtn"},
        {{{"progress", "50"}, {"has_movie", false}}, "resultBtn"},
        {{{"progress", 30}, {"date", future}}, "halfMark"},
        {{{"progress", 40}, {"date", past}}, "delayMark"},
        {{{"progress", -1}, {"date", future}}, "dataBtn"},
    };
    enter();
    go("tap:myLeagueBtn tap:contentsBtn");
    for (const auto& [match, offers] : matches) {
        // The reply holds this one match and is fetched by turning to the next section, so the row
        // to look at is always row 0.
        game.server.reply("DOZID.readGalaxyLeagueContents", {{"list", Value::list({match})}});
        go("tap:nextResultBtn");
        EXPECT_EQ(visible(row("LeagueContents", 0), "resultBtn movieBtn dataBtn halfMark delayMark"), offers);
    }
}

TEST_F(LeagueTest, fixturesHideTheirScoresUntilAsked)
{
    Value list = Value::list();
    // Six matches with i goals to 9. The fifth has progress 40 and hence no score to show.
    for (int i = 0; i < 6; ++i) {
        const Value teams = Value::list({{{"goal", i}}, {{"goal", 9}}});
        list.append({{"mid", 100 + i}, {"progress", i == 4 ? 40 : 50}, {"teams", teams}});
    }
    game.server.reply("DOZID.readGalaxyLeagueContents", {{"list", list}});
    enter();
    go("tap:myLeagueBtn tap:contentsBtn");
    EXPECT_EQ(score(0), "-|-");
    // Tapped at a point rather than by name, because the rows share the button's name.
    game.tapAt(*game.reachablePoint(row("LeagueContents", 0).part<>("movieBtn")));
    EXPECT_EQ(watch().mid, 100);
    EXPECT_EQ(score(0), "0|9");

    // Uncovers the whole list and drags it twice to reach the rows that lie below the view.
    go("tap:resultListBtn drag:LeagueContents.box=0,-300 drag:LeagueContents.box=0,-300");
    // Match 4 stays covered even though the list was asked for, as it has not been finished.
    EXPECT_EQ(score(4), "-|-");
    EXPECT_EQ(score(5), "5|9") << "a row that was not made yet";
    // Asking counts for one section; the next one starts covered.
    go("tap:nextResultBtn");
    EXPECT_EQ(score(0), "-|-");

    const Clip& button = game.part<>("resultListBtn");
    for (const auto& [progress, frame] : {std::pair(40, 2), {50, 1}}) { // disabled while there is no score
        game.server.reply("DOZID.readGalaxyLeagueContents", {{"list", Value::list({{{"progress", progress}}})}});
        go("tap:nextResultBtn");
        EXPECT_EQ(button.currentFrame(), frame) << progress;
    }
}

TEST_F(LeagueTest, recordsCutTheEvaluationAndCloseUpTheEleven)
{
    // 6.58 is cut to 6.5 where rounding would give 6.6, and the text "7.00" loses its zeros.
    game.server.reply(
        "DOZID.readGalaxyLeagueRankingPlayerGoal", {{"players", Value::list({{{"eval", 6.58}}, {{"eval", "7.00"}}})}});
    // The two players come with the goalkeeper last, yet he takes plist0 and the other plist1,
    // without gaps for the nine who are absent.
    game.server.reply("DOZID.readGalaxyLeagueRankingPlayerBest11",
        {{"players", Value::list({{{"name", "MF"}, {"position", "9"}}, {{"name", "GK"}, {"position", "10"}}})}});
    enter();
    go("tap:myLeagueBtn tap:recordBtn");
    EXPECT_EQ(texts(row("LeagueRecord", 0), "evalTxt"), "6.5");
    EXPECT_EQ(texts(row("LeagueRecord", 1), "evalTxt"), "7");
    go("tap:b11Btn");
    const Clip& panel = game.part<>("LeagueRecordBest11");
    EXPECT_EQ(texts(panel, "plist0.nameTxt plist1.nameTxt"), "GK|MF");
    // plist2 and plist10 have no player and are hidden.
    EXPECT_EQ(visible(panel, "plist1 plist2 plist10"), "plist1");
}

TEST_F(LeagueTest, anotherLeaguesBoardComesBackAloneAfterAVisit)
{
    enter();
    go("tap:otherLeagueBtn tap:leagueC9Btn");
    EXPECT_EQ(game.text("LeagueBoard.titleTxt"), "リーグC　グループ9");
    // The buttons for the weeks belong to the user's own league and are hidden on another one.
    EXPECT_EQ(visible(game.part<>("LeagueBoard"), "preLeagueBtn thisLeagueBtn"), "");
    // Visits a club from the table; the id above 0 below shows that the visit took place.
    go("tap:600,270");
    EXPECT_GT(info.ctid(), 0);
    // Returns to the scene as a visit does. The board comes back without the choice of leagues
    // under it, which must appear after one more step back.
    info.moveScene("game", SceneNavigator::Return);
    EXPECT_TRUE(game.shows("LeagueBoard"));
    EXPECT_FALSE(game.shows("GameOtherLeague"));
    go("tap:LeagueBoard.returnBtn");
    EXPECT_TRUE(game.reaches("leagueABtn"));
}

TEST_F(LeagueTest, aVisitLeavesTheLeagueItsAds)
{
    // Takes the place of the ad extension and notes the spot, the third argument of SetKey, so
    // such a call needs three.
    struct Network : NativeExtension {
        Value call(const QString& function, const std::vector<Value>& arguments) override
        {
            if (function == "SetKey")
                interstitial = arguments[2].text();
            return {};
        }
        QString interstitial;
    };
    const Ref<Network> network = make<Network>();
    // System and extension are set before the league opens, so that the ads of its pages go to the
    // recorder.
    Platform::instance().system = "iPhone OS";
    Platform::instance().extensions["qn.ane.Nend"] = network;
    QString& low = Settings::instance().lowInterstitialSpot;
    // Keeps the old spot and writes "low" through the reference, a name that can be told from
    // other spots.
    const QString before = std::exchange(low, "low");

    enter();
    go("tap:myLeagueBtn");
    EXPECT_EQ(info.ads().bx(), 493);
    go("tap:600,270");
    // During the visit the banner is gone and the league's spot is not the one in use.
    EXPECT_FALSE(info.ads().banner());
    EXPECT_NE(network->interstitial, "low");
    go("tap:SoccerMenu.groundBtn");
    // Back on the board, both the place of the banner and the spot are those of the league again.
    EXPECT_EQ(info.ads().bx(), 493);
    EXPECT_EQ(network->interstitial, "low");

    // Settings and Platform are shared instances, so the spot is put back and the recorder taken
    // out at the end.
    low = before;
    Platform::instance().extensions.clear();
}

// Uses the real viewer, and a new player in a club that they have chosen.
TEST_F(LeagueTest, aNewPlayerVisitsAndWatchesFromEveryPlaceAndComesBack)
{
    // Starts the movie from the given button, waits until it runs, and closes it. The league's
    // music, the button and the banner all have to be back.
    const auto watchAndLeave = [&](const char* button) {
        go(QString("tap:%1 tap:AlertBox.button1 until:GameStartLogo tap:MovieMain.closeBtn").arg(button));
        EXPECT_EQ(SocialSound::instance().soundNum(), "game") << button;
        EXPECT_TRUE(game.reaches(button)) << button;
        EXPECT_TRUE(SocialInfo::instance().ads().banner()) << button;
    };
    // The match is finished after the player has signed up, so that there is a movie to watch.
    go("user:new road:start/signedUp until:Tutorial situation:finished");
    // The number of tutorial pages is left open; the loop taps on until it is gone.
    while (game.shows("Tutorial"))
        go("wait:4 tap:Tutorial.rightBtn");
    go("tap:SoccerMenu.gameBtn");
    EXPECT_NE(LeagueInformation::instance().mytid, 1024);
    go("tap:vsBtn tap:groundBtn");
    watchAndLeave("GameTop.movieBtn");
    // Having watched the match uncovers its score on the top page.
    EXPECT_NE(game.text("goalTxtHome"), "？");
    EXPECT_TRUE(game.reaches("groundBtn"));

    // Walks on through today's games, the comparison and the board, with a visit or a movie at
    // each stop.
    go("tap:gameListBtn tap:dataBtn tap:TeamComparison.closeBtn");
    watchAndLeave("GameGameListList.movieBtn");
    go("tap:GameGameList.closeBtn tap:myLeagueBtn tap:600,270 tap:groundBtn tap:contentsBtn");
    watchAndLeave("LeagueContentList.movieBtn");
    go("tap:LeagueContentList.boxAway tap:groundBtn");
    EXPECT_EQ(SocialSound::instance().soundNum(), "game");
    // Three covered rows would join to exactly this text, so any difference means that the watched
    // match has been uncovered.
    EXPECT_NE(score(0) + score(1) + score(2), "-|--|--|-");

    go("tap:LeagueBoard.returnBtn tap:groundBtn");
    EXPECT_TRUE(game.reaches("cityBtn"));
}

TEST(LeagueRepliesTest, todaysGamesLieAroundThePresent)
{
    LocalServer server;
    const Value games = server.perform("DOZID.readGalaxyToday").payload;
    const auto dateOf = [&](int i) { return DateUtil::getDate(games[i]["date"].text()); };
    // Taken after the reply, so that a first game dated at the moment of the call still counts as
    // begun.
    const QDateTime now = QDateTime::currentDateTime();
    EXPECT_TRUE(dateOf(0) <= now && now < dateOf(1) && dateOf(1) < dateOf(2));
    EXPECT_EQ(dateOf(0).date(), now.date());
    EXPECT_EQ(dateOf(2).date(), dateOf(1).date());
    // The second game falls on the day it will be in two hours: at 22:30 that is 00:30, already
    // tomorrow.
    EXPECT_EQ(dateOf(1).date(), now.addSecs(2 * 3600).date());
}

TEST(LeagueRepliesTest, theTableAgreesWithTheCast)
{
    LocalServer server;
    const Value table = server.perform("DOZID.readGalaxyLeagueRanking").payload["teams"];
    const Value match = server.payload("DOZID.readGalaxyNow");
    for (const Value& team : match["teams"]) {
        // Ranks count from 1 and rows from 0, so rank 6 is found in row 5.
        const Value& row = table[int(team["rank"].integer()) - 1];
        EXPECT_EQ(row["tid"], team["tid"]);
        EXPECT_EQ(row["win_point"], team["win_point"]);
    }
}

} // namespace
