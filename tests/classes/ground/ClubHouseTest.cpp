#include "chara/ChatterCharacter.h"
#include "classes/common/host/ClubVisit.h"
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

constexpr qint64 ownClub = 1024;
constexpr qint64 ledClub = 2048;
constexpr qint64 freeClub = 12288; // without a captain

class ClubHouseTest : public testing::Test {
protected:
    ClubHouseTest() { game.logIn(); }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }

    void visitMembers(qint64 tid)
    {
        visitClub(tid);
        go("tap:memberBtn");
    }

    QString shown(const QString& parts) const
    {
        QStringList names = parts.split(' ');
        names.removeIf([&](const QString& name) { return !game.shows(name); });
        return names.join(' ');
    }

    Game game{Game::usedDevice()};
    SocialInfo& info = SocialInfo::instance();
};

TEST_F(ClubHouseTest, aFailedReadLeavesTheUserWhereHeWas)
{
    go("fail:readClubHouseInfo=refused tap:clubHouseBtn tap:AlertBox.button1");
    EXPECT_TRUE(game.reaches("clubHouseBtn") && game.reaches("cityBtn"));
    EXPECT_EQ(SocialSound::instance().soundNum(), "ground");

    go("scene:game tap:vsBtn tap:AlertBox.button1");
    EXPECT_TRUE(game.reaches("vsBtn"));
}

TEST_F(ClubHouseTest, aPageLeadsBackToTheLookAndTheRowThatItWasOpenedFrom)
{
    const QString parts = "memberBtn secretary list.leftBtn groundBtn SoccerMenu.returnBtn";
    go("tap:clubHouseBtn tap:teamInfoBtn tap:closeBtn");
    EXPECT_EQ(shown(parts), "memberBtn secretary groundBtn");

    go("tap:memberBtn tap:list.rightBtn");
    const QString name = game.text("GroundCharacterBox.nameTxt");
    go("tap:teamRecordBtn tap:SoccerMenu.returnBtn");
    EXPECT_EQ(shown(parts), "list.leftBtn groundBtn SoccerMenu.returnBtn");
    EXPECT_EQ(game.text("GroundCharacterBox.nameTxt"), name);
    go("tap:SoccerMenu.returnBtn");
    EXPECT_EQ(shown(parts), "memberBtn secretary groundBtn");
}

TEST_F(ClubHouseTest, aLongTopicIsCut)
{
    const std::pair<const char*, const char*> cases[] = {
        {"", "コメントがありません。"},
        {"あいうえおかきくけこ", "あいうえおかきくけこ（03/07 09:05）"},
        {"あいうえおかきくけこ!", "あいうえお...（03/07 09:05）"},
    };
    for (const auto& [message, line] : cases) {
        takeSteps(game,
            {QString("set:readClubHouseInfo.board.msg=") + message,
                "set:readClubHouseInfo.board.date=2026-03-07 09:05:00", "tap:clubHouseBtn"});
        EXPECT_EQ(game.text("topicBtn.commentTxt"), line);
        go("tap:groundBtn");
    }
}

TEST_F(ClubHouseTest, aMemberWearsHisBestPlaceAndHisCard)
{
    const QString set = "set:readClubHouseInfo.players.0.";
    go("length:readClubHouseInfo.players=1 " + set + "ranking_goal=3 " + set + "ranking_best_df=2 " + set
        + "galaxy_warnings=3 set:readClubHouseInfo.team.captain_iid=50001 tap:clubHouseBtn tap:memberBtn");
    EXPECT_EQ(game.text("ranker.txt"), "2位");
    EXPECT_EQ(shown("warningYellow warningRed captainMark list.rightBtn"), "warningRed captainMark");
}

TEST_F(ClubHouseTest, theSummaryFollowsAChangeOfEquipment)
{
    go("tap:clubHouseBtn");
    const QString before = game.text("statusMc.literacyTxt");
    const Value drinks = Value::list({{{"is_gk", 2}, {"status", Value{{"speed", 3000}}}}});
    GroundInformation::instance().changeTeamStatus({{"status", Value{{"iid", 7}}}, {"drinks", drinks}});
    EXPECT_EQ(game.text("statusMc.literacyTxt"), before);
    GroundInformation::instance().changeTeamStatus({{"status", Value{{"iid", 50001}}}, {"drinks", drinks}});
    EXPECT_GT(game.text("statusMc.literacyTxt").toInt(), before.toInt());
}

TEST_F(ClubHouseTest, theSummaryFollowsWhatIsTakenOffOnAMembersCard)
{
    go("tap:clubHouseBtn tap:memberBtn");
    const int before = game.text("statusMc.ofTxt").toInt();
    go("tap:188,350 tap:GroundCharacterDetailTop.skillBtn tap:GroundCharacterDetailEquip.skillBtn tap:skillBtn0 "
       "tap:576,250 tap:changeBtn tap:GroundCharacterDetail.closeBtn");
    EXPECT_LT(game.text("statusMc.ofTxt").toInt(), before);
}

TEST_F(ClubHouseTest, anIntroductionThatCouldNotBeSavedStaysToBeSentAgain)
{
    const QString first = QString(60, u'あ');
    const QString edit = "tap:changeTeamMsgBtn type:txt=よろしく tap:AlertBox.";
    go("set:readClubHouseInfo.team.intro_msg=" + first + " tap:clubHouseBtn");
    EXPECT_NE(game.part<ChatterCharacter>("secretary").said(), first);
    go("tap:changeTeamMsgBtn");
    EXPECT_EQ(game.text("txt"), first);
    go("tap:20,600 tap:AlertBox.button2 " + edit + "button2");
    EXPECT_EQ(game.text("secretary.txt"), first);
    go("fail:writeChangeTeamIntroMessage=18 " + edit + "button1 tap:AlertBox.button1");
    go("tap:memberBtn tap:SoccerMenu.returnBtn");
    EXPECT_EQ(game.text("secretary.txt"), "よろしく");
    go("tap:changeTeamMsgBtn tap:20,600 tap:AlertBox.button2");
    EXPECT_EQ(game.text("secretary.txt"), first);

    go("recover " + edit + "button1 tap:AlertBox.button1 tap:memberBtn tap:SoccerMenu.returnBtn");
    EXPECT_EQ(game.text("secretary.txt"), "よろしく");
    go("tap:changeTeamMsgBtn scene:ground");
    EXPECT_TRUE(game.reaches("clubHouseBtn"));
}

TEST_F(ClubHouseTest, onlyAClubWithoutACaptainIsJoinedAtOnce)
{
    const QString transfer = "tap:transferBtn tap:AlertBox.button1 tap:AlertBox.button1";
    visitMembers(ledClub);
    go(transfer);
    EXPECT_EQ(shown("transferBtn secretaryBtn"), "transferBtn");
    EXPECT_FALSE(game.reaches("satelightOfferBtn"));

    visitMembers(freeClub);
    go(transfer);
    EXPECT_EQ(game.text("GroundTop.teamNameTxt"), "杉田フォレスト");
    go("tap:clubHouseBtn");
    EXPECT_EQ(shown("secretaryBtn topicBtn"), "secretaryBtn topicBtn");
}

TEST_F(ClubHouseTest, aSatelliteContractIsMadeAndEnded)
{
    const QString execute = "tap:executeBtn tap:AlertBox.button1 tap:memberBtn";
    visitMembers(freeClub);
    go("tap:satelightOfferBtn");
    EXPECT_EQ(game.text("GroundSatelight.countTxt"), "1枚");
    go(execute);
    EXPECT_EQ(game.text("satelightTeamMc.txt"), "トップチーム：青葉FC");

    go("tap:satelightTeamMc tap:memberBtn");
    EXPECT_EQ(info.ctid(), ownClub);
    EXPECT_EQ(shown("transferBtn secretaryBtn"), "secretaryBtn");
    EXPECT_EQ(game.text("satelightTeamMc.txt"), "サテライトチーム：杉田フォレスト");

    go("tap:satelightTeamMc tap:memberBtn tap:satelightOfferBtn");
    EXPECT_EQ(game.text("GroundSatelight.countTxt"), "2枚");
    go(execute);
    EXPECT_EQ(shown("satelightTeamMc satelightMark satelightOfferBtn"), "satelightOfferBtn");
}

TEST_F(ClubHouseTest, aClubWithBothPartnersLeadsToTheOneThatItNames)
{
    go("set:readClubHouseInfo.top_team.tid=2048 set:readClubHouseInfo.satellite_team.tid=12288 tap:clubHouseBtn");
    go("tap:memberBtn");
    EXPECT_TRUE(game.text("satelightTeamMc.txt").startsWith("サテライトチーム："));
    go("tap:satelightTeamMc");
    EXPECT_EQ(info.ctid(), freeClub);
}

TEST_F(ClubHouseTest, theNewestPostIsThereWhenTheBoardCloses)
{
    go("tap:clubHouseBtn tap:topicBtn type:field.msgTxt=おはよう tap:commentBtn tap:AlertBox.button1");
    go("tap:CommentBoard.closeBtn");
    EXPECT_TRUE(game.text("topicBtn.commentTxt").startsWith("おはよう（"));
    EXPECT_FALSE(game.shows("topicBtn.newMc"));
}

TEST_F(ClubHouseTest, theInformationIsOfTheClubShown)
{
    go("set:readTeamInfo.galaxy.progress=0 set:readTeamInfo.champions.progress=30 tap:clubHouseBtn tap:teamInfoBtn");
    EXPECT_EQ(shown("TeamSkillPage patternBtn"), "patternBtn");
    go("tap:patternBtn");
    EXPECT_TRUE(game.shows("AlertBox"));
    go("tap:AlertBox.button1 set:readTeamInfo.galaxy.progress=10");

    visitMembers(ledClub);
    go("tap:teamInfoBtn");
    EXPECT_EQ(game.text("sheet.nameTxt"), "みなとSC");
    EXPECT_EQ(game.text("formationMc2.formationTxt"), "4-2-3-1");
    EXPECT_EQ(shown("TeamSkillPage patternBtn"), "");
}

} // namespace
