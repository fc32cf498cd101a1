#include "social/SocialInfo.h"
#include "sqllite/DBSqlLite.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <gtest/gtest.h>

class StartTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    size_t callsOf(const QString& command) { return game.server.callsOf("DOZID." + command).size(); }
    QString whoIsAtHome() const
    {
        return game.text("GroundTop.userNameTxt") + '/' + game.text("GroundTop.teamNameTxt");
    }

    Game game;
};

TEST_F(StartTest, aNewcomerStandsOnTheGroundWithThePlayerMadeAlsoAfterARestart)
{
    take("road:start/maker tap:femaleBtn tap:faceBtn wait:1.5 tap:fashion4Btn");
    take("type:unameTxt=ひかり tap:nextBtn tap:pos04Btn");
    take("tap:nextBtn tap:searchTeamBtn type:SearchTeam.nameTxt=月見 tap:searchBtn tap:list1.btn tap:startBtn wait:3");
    EXPECT_EQ(game.text("conference.main.txt"), "月見キッカーズ入団会見");
    take("tap:568,320");
    tapHome(game);
    EXPECT_EQ(whoIsAtHome(), "ひかり/月見キッカーズ");

    game.restart();
    take("tap:titleMc");
    tapHome(game);
    EXPECT_EQ(whoIsAtHome(), "ひかり/月見キッカーズ");
    EXPECT_EQ(callsOf("writeCreatePlayer"), 1u);
    const Value player = game.server.perform("DOZID.readGroundInfo").payload["player"];
    EXPECT_EQ(player["position"].integer(), 4);
    EXPECT_EQ(player["is_man"].integer(), 0);
    EXPECT_EQ(player["face"]["bid"].integer(), 305);
    EXPECT_EQ(player["shirt"]["filename"].text(), "white"); // as at the press conference
}

TEST_F(StartTest, whoGoesBackToTheMakerFindsThePlayerAsItWas)
{
    take("road:start/maker tap:femaleBtn tap:faceBtn wait:1.5 tap:fashion4Btn type:unameTxt=ひかる tap:nextBtn");
    take("tap:remakeBtn");
    EXPECT_EQ(game.text("unameTxt"), "ひかる");
    EXPECT_TRUE(game.shows("woman") && !game.shows("man"));
    take("type:unameTxt=ひかり tap:nextBtn tap:pos10Btn tap:nextBtn tap:remakeBtn tap:nextBtn tap:nextBtn "
         "tap:list1.btn tap:startBtn");
    const Value args = game.server.callsOf("DOZID.writeCreatePlayer").back();
    EXPECT_EQ(args["name"].text(), "ひかり");
    EXPECT_EQ(args["is_man"].integer(), 0);
    EXPECT_EQ(args["face"].integer(), 305);
    EXPECT_EQ(args["position"].integer(), 10);
}

TEST_F(StartTest, nobodyIsMadeFromAnEmptyCatalogue)
{
    take("fail:readEntryFashion=short road:start/maker");
    EXPECT_FALSE(game.shows("nextBtn"));
    take("recover tap:retryBtn");
    EXPECT_TRUE(game.reaches("nextBtn"));
}

TEST_F(StartTest, aListThatBeginsAtOneDressesThePlayerToo)
{
    game.line->change("DOZID.readEntryFashion", [](Value& catalogue) {
        Value faces = Value::list({}, catalogue["face"].entries());
        faces.set("1", catalogue["face"][0]);
        catalogue.set("face", faces);
    });
    take("road:start/chosen tap:startBtn");
    EXPECT_EQ(game.server.callsOf("DOZID.writeCreatePlayer").back()["face"].integer(), 301);
}

TEST_F(StartTest, earlyAndRepeatedTapsDoNothing)
{
    take("tap:titleMc until:StartOpening wait:1 tap:568,320 wait:2");
    EXPECT_EQ(callsOf("readEntryFashion"), 0u);
    game.tapAt({568, 320});
    game.tapAt({568, 320});
    take("wait:2 type:unameTxt=x tap:nextBtn tap:nextBtn tap:list1.btn tap:startBtn until:StartConference");
    EXPECT_EQ(callsOf("readEntryFashion"), 1u);

    take("wait:1 tap:568,320 wait:2");
    EXPECT_EQ(callsOf("writeLogin"), 0u);
    take("fail:writeLogin=fault tap:568,320 wait:0.1 tap:20,20 tap:AlertBox.button1");
    EXPECT_EQ(callsOf("writeLogin"), 1u);
    take("recover tap:TextMc.retryBtn until:Tutorial");
}

TEST_F(StartTest, aPlayerInTheMakingOutlivesABrokenLine)
{
    take("road:start/picker fail:readEntryTeam=silence tap:nextBtn wait:31 tap:AlertBox.button2 recover tap:retryBtn");
    take("tap:list2.btn fail:writeCreatePlayer=18 tap:startBtn tap:AlertBox.button1 recover");
    take("tap:startBtn until:StartConference");
    EXPECT_EQ(game.server.callsOf("DOZID.writeCreatePlayer").back()["name"].text(), "朝日 翼");
}

TEST_F(StartTest, everyNewListDropsTheChoice)
{
    take("road:start/chosen tap:searchTeamBtn tap:searchBtn"); // the empty word finds all
    EXPECT_TRUE(game.shows("list3"));
    EXPECT_EQ(game.part<>("list2").currentFrame(), 1);
    take("tap:startBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "チームを選択してください。");

    take("tap:AlertBox.button1 tap:searchTeamBtn type:SearchTeam.nameTxt=雷鳴ｆｃ tap:searchBtn tap:list1.btn");
    EXPECT_EQ(game.text("list1.btn.tname"), "雷鳴FC");
    EXPECT_FALSE(game.shows("list2"));
    take("tap:StartSelectTeam.returnBtn tap:startBtn");
    EXPECT_FALSE(game.shows("StartSelectTeam.returnBtn"));
    EXPECT_EQ(callsOf("writeCreatePlayer"), 0u);
}

TEST_F(StartTest, aFurtherAccountReplacesThePresentOneOnlyWhenItExists)
{
    take("fail:writeCreateAccount=empty road:start/secondAccount tap:AlertBox.button1");
    const SocialInfo& info = SocialInfo::instance();
    EXPECT_EQ(info.uid, "local-player");

    take("recover tap:startBtn until:StartConference");
    const Value args = game.server.callsOf("DOZID.writeCreateAccount").back();
    EXPECT_EQ(args["uid"].text(), "local-player");
    EXPECT_FALSE(args.contains("session_id"));
    EXPECT_NE(info.uid, "local-player");
    EXPECT_FALSE(info.createSubAccount);
}

TEST_F(StartTest, aFurtherAccountCanBeLeftBeforeItExists)
{
    take("road:start/noSecond");
    EXPECT_TRUE(game.shows("SoccerTitle"));
    take("tap:titleMc");
    tapHome(game);
    EXPECT_EQ(whoIsAtHome(), "葉山 蓮/青葉FC");
}

TEST_F(StartTest, anAccountThatCannotBeStoredIsTriedAgainAndThenKeptForThisRun)
{
    const auto renameTable = [](const QString& from, const QString& to) {
        SocialInfo::instance().db->execute({}, {}, QString("ALTER TABLE %1 RENAME TO %2").arg(from, to));
    };
    take("road:start/chosen");
    renameTable("user_data", "away");
    take("tap:startBtn wait:0.3");
    EXPECT_FALSE(game.shows("StartConference"));
    renameTable("away", "user_data");
    take("until:StartConference");
    const QString account = SocialInfo::instance().uid;
    game.restart();
    EXPECT_EQ(SocialInfo::instance().uid, account);

    take("user:new road:start/chosen");
    renameTable("user_data", "away");
    take("tap:startBtn until:AlertBox");
    EXPECT_EQ(game.text("AlertBox.titleTxt"), "アカウントを端末に保存できませんでした。");
    take("tap:AlertBox.button1 wait:3 tap:568,320 until:Tutorial");
}
