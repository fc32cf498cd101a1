// The presentation, the interludes, the boards and the team pages, each without the rest of the match viewer.
#include "classes/movie/controller/GameEvalController.h"
#include "classes/movie/controller/GameIntroController.h"
#include "classes/movie/controller/GameResultController.h"
#include "classes/movie/controller/InterludeController.h"
#include "classes/movie/controller/TeamInfoController.h"
#include "classes/movie/model/Formation.h"
#include "classes/movie/view/GameStrategy.h"
#include "sound/SocialSound.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

class BoardsTest : public testing::Test {
protected:
    BoardsTest()
    {
        game.logIn();
        while (avatars->load())
            game.wait(0.1s);
    }

    template <class T>
    Ref<T> open()
    {
        const Ref<T> screen = create<T>();
        game.runtime.stage->addChild(screen);
        return screen;
    }

    void runFrames(int frames)
    {
        for (; frames > 0; --frames)
            game.runtime.runFrame();
    }

    Handler<> countEnd()
    {
        return {game.root.get(), [this] { ++ends; }};
    }

    // Returns a result of 1 to 0 at half time, after which only the right side scores. The left side's second row has
    // no player.
    static ResultInfo result(bool halfTime, int goals)
    {
        QString text = QString("5010,%1,1,0,0,%2,左,右,,,,蓮,55%,45%,9,3,0,0,200,100,7,8,%3,179 0 0 蓮 0 陸")
                           .arg(int(halfTime))
                           .arg(goals - 1)
                           .arg(goals);
        text += QString(",3000 1 0 海 0 空").repeated(goals - 1) + ",1 蓮 0 7.5,0 陸 0 0"
            + QString(",1 海 3 6.0").repeated(20);
        return ResultInfo(MovieRecord(text.toUtf8()));
    }

    Game game{Game::usedDevice()};
    MovieTeamsInfo info{MovieRecord("5000")};
    const Ref<MovieTeamPlayerAvatarInfo> avatars
        = make<MovieTeamPlayerAvatarInfo>(Value::list({{{"iid", 1}}, {{"iid", 2}}}));
    int ends = 0;
};

TEST(FormationTest, namesGoByBitsFromTheSecondOn)
{
    const std::pair<int, QString> cases[]{{0, "4-4-2(ダイヤモンド)"}, {1, ""}, {2, "4-4-2(ダブルボランチ)"}, {3, ""},
        {1024, "4-3-3"}, {4194304, "N-BOX"}, {16777216, "2-3-5(ツーバック)"}, {33554432, ""}, {-1, "未定"}};
    for (const auto& [id, name] : cases)
        EXPECT_EQ(Formation::getNameFormId(id), name) << id;
}

TEST_F(BoardsTest, thePresentationRevealsElevenOfEachSideAndEndsOnce)
{
    info.teams[0].name = "左";
    info.teams[1].name = "右";
    info.teams[0].players[0].spot = {100, 200};
    info.teams[1].players[0].spot = {1220, 580}; // the same place, seen from the other goal
    const Ref<GameIntroController> intro = open<GameIntroController>();
    intro->setAnimSpeed(2);
    intro->startAnim(info, avatars, countEnd(), false);

    std::vector<size_t> frames;
    for (size_t frame = 1; frame <= 137; ++frame) {
        runFrames(1);
        if (game.shows(QString("IntroMC.p%1").arg(frames.size() + 1)))
            frames.push_back(frame);
    }
    EXPECT_THAT(frames, ElementsAre(9, 17, 24, 32, 39, 47, 54, 62, 69, 77, 84));
    EXPECT_EQ(game.text("IntroMC.teamNameTxt"), "左");
    const QPointF keeper = game.part("IntroMC.p1").toStage({});

    runFrames(138);
    EXPECT_EQ(game.text("IntroMC.teamNameTxt"), "右");
    EXPECT_EQ(game.part("IntroMC.p1").toStage({}), keeper);
    EXPECT_EQ(ends, 0);
    runFrames(1);
    EXPECT_EQ(ends, 1);
    game.wait(2s);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(intro->childCount(), 0);
}

TEST_F(BoardsTest, aPresentationRemovedDuringItsLogoGoesNoFurther)
{
    const Ref<GameIntroController> intro = open<GameIntroController>();
    intro->startAnim(info, avatars, countEnd(), true);
    game.wait(1.9s);
    intro->remove();
    game.wait(21s);
    EXPECT_FALSE(game.shows("IntroMC"));
    EXPECT_EQ(ends, 0);
}

TEST_F(BoardsTest, theLastInterludePreparedPlaysWithAvatarsThatWereUsedMeanwhile)
{
    const Ref<InterludeController> interlude = open<InterludeController>();
    interlude->setupReplaceAnimation(ReplacePlayerInfo(MovieRecord("5029,0,1,蓮,0,0,2,陸,0")), info);
    interlude->setupCardAnimation(WarningPlayerInfo(MovieRecord("5027,0,99,誰,0,1,2,陸,0")));
    const Ref<Clip> cutIn = make<Clip>();
    cutIn->addChild(avatars->getPlayerFromIid(2));

    interlude->show(avatars, countEnd());
    EXPECT_FALSE(interlude->waiting());
    game.wait(2s);
    EXPECT_FALSE(game.shows("ReplaceMov"));
    EXPECT_EQ(game.text("RefereeRedMov.nameTxt"), "陸");
    EXPECT_TRUE(game.part("RefereeRedMov.playerMC1").contains(avatars->getPlayerFromIid(2)));
    EXPECT_EQ(game.part("RefereeRedMov.playerMC2").childCount(), 0);
    game.wait(2s);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(interlude->childCount(), 0);
}

TEST_F(BoardsTest, theBoardShowsTheHalvesPlayedForSevenSeconds)
{
    open<GameResultController>()->init(result(true, 1), info, true, countEnd());
    game.wait(6.8s);
    EXPECT_EQ(game.text("titleTxt"), "前半終了");
    EXPECT_EQ(game.text("first.lTxt") + game.text("second.lTxt") + game.text("ltotalTxt"), "1-1");
    EXPECT_EQ(ends, 0);
    game.wait(0.3s);
    EXPECT_EQ(ends, 1);

    open<GameResultController>()->init(result(false, 3), info, false, countEnd());
    game.wait(1s);
    EXPECT_EQ(game.text("titleTxt"), "後半終了");
    EXPECT_EQ(game.text("first.rTxt") + game.text("second.rTxt") + game.text("rtotalTxt"), "022");
    EXPECT_TRUE(game.shows("lTeamNameBack.CommonTeamColorBarblue")); // for a kit without a colour
}

TEST_F(BoardsTest, theEvaluationListsEveryGoalAndThoseWhoPlayed)
{
    open<GameEvalController>()->init(result(false, 12), info, countEnd());
    game.wait(1s);
    EXPECT_EQ(SocialSound::instance().soundNum(), "movieResult");
    EXPECT_EQ(game.text("lscoreTxt") + "-" + game.text("rscoreTxt"), "1-11");
    EXPECT_EQ(game.text("lList.p0.valTxt"), "7.5");
    EXPECT_FALSE(game.shows("lList.p1"));
    EXPECT_NEAR(game.part("pass.lBar").width(), 2 * game.part("pass.rBar").width(), 0.1);

    const auto goal = [&](int i) {
        QStringList texts;
        for (const char* field : {"lassistTxt", "lshootTxt", "timeTxt", "rshootTxt", "rassistTxt"})
            texts += game.part<RowList>("goals").row(i)->part<TextField>(field).text();
        return texts.join('|');
    };
    EXPECT_EQ(goal(0), "陸|蓮|2分||");
    game.drag("goals", 0, -300);
    game.wait(1s);
    ASSERT_TRUE(game.part<RowList>("goals").row(11));
    EXPECT_EQ(goal(11), "||50分|海|空");
    game.tap("GameEvalMC.closeBtn");
    EXPECT_EQ(ends, 1);
}

TEST_F(BoardsTest, theTeamPagesShowGivenValuesAveragesAndTheFit)
{
    info.galaxyName = "リーグB3";
    MovieTeam& left = info.teams[0];
    left.rank = 5;
    left.strategyId = 3;
    left.status = {12000, 9999, 1, 2};
    left.players[0].statuses = {0, 0, 0, 0, 0, 0, 0, 0, 10000, 10000, 10000, 10000, 0, 0, 10000};
    left.players[1].statuses = left.players[0].statuses;
    left.players[0].position = goalkeeperPosition;
    open<TeamInfoController>()->init(info, false, countEnd());
    game.wait(1s);
    EXPECT_EQ(game.text("title.leagueTxt"), "リーグB3（5位）");
    EXPECT_EQ(game.text("values.statusMc.literacyTxt") + game.text("values.statusMc.rank1Txt"), "銀河G");
    EXPECT_EQ(game.text("total.totalTxt"), "22002");
    EXPECT_EQ(game.text("plist0.dfTxt") + game.text("plist0.ofTxt"), "銀GG");
    EXPECT_EQ(game.text("plist1.dfTxt"), convertStatusRank(5000));
    EXPECT_EQ(game.text("plist1.ofTxt"), convertStatusRank(6000));
    EXPECT_TRUE(game.shows("strategyBad") && !game.shows("strategyGood") && !game.shows("firstMemberBack"));
    EXPECT_TRUE(game.shows("TeamStrategy00")); // by its number, whatever the file calls it

    game.dragFrom({568, 320}, -60, 0);
    game.wait(1s);
    EXPECT_TRUE(game.shows("strategyGood") && !game.shows("strategyBad"));
    game.tap("TeamsInfoPanel.closeBtn");
    EXPECT_EQ(ends, 1);
}

TEST_F(BoardsTest, aSideWithoutALeagueHasNoPlaceInIt)
{
    info.teams[0].rank = 1;
    open<TeamInfoController>()->init(info, true, countEnd());
    game.wait(1s);
    EXPECT_EQ(game.text("title.leagueTxt"), "");
}

TEST_F(BoardsTest, onlyAKnownStrategyOtherThanTheNormalOneHasACutIn)
{
    for (const int strategy : {-1, 0, 10})
        create<GameStrategy>()->start(game.runtime.stage, strategy, "", true);
    EXPECT_FALSE(game.shows("StrategyMC"));

    create<GameStrategy>()->start(game.runtime.stage, 7, "", false);
    game.wait(1s);
    EXPECT_EQ(game.text("StrategyMC.banner.nameTxt"), "カテナチオ");
    game.wait(2s);
    EXPECT_FALSE(game.shows("StrategyMC"));
}
