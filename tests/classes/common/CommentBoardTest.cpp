#include "classes/city/community/CityAdminBoard.h"
#include "qn/ui/RowList.h"
#include "qn/util/KeyValueStore.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class CommentBoardTest : public testing::Test {
protected:
    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }

    RowList& list() const { return game.part<RowList>("CommentBoard.box"); }
    Clip& bubble(int index) const { return dynamic_cast<Clip&>(*list().row(index)->childAt(0)); }
    QString text(int index, const char* field) const { return bubble(index).part<TextField>(field).text(); }
    bool shows(int index, const char* part) const { return bubble(index).part<>(part).visible(); }

    Game game{Game::usedDevice()};
};

TEST_F(CommentBoardTest, aPostIsSentAsTypedAndStandsOnTopOfItsOwnBoardOnly)
{
    const QString message = " <b>やった</b> {now}\n2行目 ";
    go("road:boards/other");
    game.type("field.msgTxt", message);
    go("tap:commentBtn tap:AlertBox.button2");
    EXPECT_TRUE(game.server.callsOf("DOZID.writeUserBoardAdd").empty());

    go("fail:writeUserBoardAdd=18 tap:commentBtn tap:AlertBox.button1 tap:AlertBox.button1 recover");
    EXPECT_EQ(game.text("field.msgTxt"), message);

    go("tap:commentBtn tap:AlertBox.button1");
    EXPECT_EQ(text(0, "msgTxt"), message);
    EXPECT_EQ(text(0, "nameTxt"), "葉山 蓮");
    EXPECT_GT(bubble(0).part("top").currentFrame(), bubble(1).part("top").currentFrame()); // like the user's own
    EXPECT_EQ(game.text("field.msgTxt"), "");
    EXPECT_FALSE(shows(0, "deleteBtn")); // on another user's board
    EXPECT_NE(game.server.perform("DOZID.readUserBoard", {{"iid", 50001}}).payload[0]["msg"].text(), message);
}

TEST_F(CommentBoardTest, theLimitCountsHalfWidthLetters)
{
    go("road:boards/team");
    game.type("field.msgTxt", QString(512, u'あ') + "a");
    go("tap:commentBtn");
    EXPECT_FALSE(game.shows("AlertBox.button2"));
    go("tap:AlertBox.button1");

    game.type("field.msgTxt", QString(512, u'あ'));
    go("tap:commentBtn tap:AlertBox.button1");
    EXPECT_EQ(game.server.callsOf("DOZID.writeAddTeamBoard").size(), 1u);
    const TextField& msgTxt = bubble(0).part<TextField>("msgTxt");
    EXPECT_GT(
        bubble(0).part<>("bottom").boundsInParent().bottom(), msgTxt.boundsInParent().top() + msgTxt.textHeight());
    EXPECT_FALSE(shows(0, "team"));
}

TEST_F(CommentBoardTest, theOwnerDeletesUnderTheIndicatorAndAFailedReadLeavesTheButtonsWorking)
{
    go("road:boards/own");
    const QString second = text(1, "msgTxt");
    game.tapAt(bubble(0).part<>("deleteBtn").toStage({}));
    go("wait:0.3 fail:readUserBoard=refused tap:AlertBox.button1 tap:AlertBox.button1 recover tap:updateBtn");
    EXPECT_EQ(text(0, "msgTxt"), second);

    go("fail:writeUserBoardDelete=silence");
    game.tapAt(bubble(0).part<>("deleteBtn").toStage({}));
    go("wait:0.3 tap:AlertBox.button1 wait:1");
    EXPECT_TRUE(SocialInfo::instance().loadingFlag());
}

TEST_F(CommentBoardTest, aBrokenLineDuringADeletionLeavesWhatIsBeingWritten)
{
    go("road:boards/own type:field.msgTxt=書きかけ fail:writeUserBoardDelete=18");
    game.tapAt(bubble(0).part<>("deleteBtn").toStage({}));
    go("wait:0.3 tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(game.text("field.msgTxt"), "書きかけ");
}

TEST_F(CommentBoardTest, aPostWhoseAnswerWasLostShowsUnderItsText)
{
    const QString message = "今日もよろしくお願いします！";
    go("road:boards/rules fail:*=lost tap:AlertBox.button1 tap:AlertBox.button2 wait:40");
    EXPECT_FALSE(game.shows("AlertBox")) << "the line is still broken, which is no news";
    EXPECT_NE(text(0, "msgTxt"), message);
    EXPECT_EQ(game.text("field.msgTxt"), message);

    go("recover fail:writeAddTeamBoard=lost tap:commentBtn tap:AlertBox.button1 recover tap:AlertBox.button2");
    EXPECT_EQ(text(0, "msgTxt"), message);
    EXPECT_EQ(game.text("field.msgTxt"), message);
}

TEST_F(CommentBoardTest, aLongBoardMakesWhatIsSeenAndFindsBackToTheNewestPost)
{
    go("road:boards/long");
    EXPECT_FALSE(list().row(10));
    go("drag:CommentBoard.box=0,-200 drag:CommentBoard.box=0,-200 wait:2");
    ASSERT_TRUE(list().row(3));
    for (const int post : {0, 3}) // both by the same member
        EXPECT_GT(bubble(post).part<>("charaBox").width(), 0);
    EXPECT_TRUE(game.shows("CommentBoard.upBtn"));

    go("tap:latestBtn wait:2");
    EXPECT_EQ(list().content->y(), 0);
    EXPECT_FALSE(game.shows("CommentBoard.upBtn"));
}

TEST_F(CommentBoardTest, theParkWaitsAsItIsDuringAClubVisit)
{
    go("set:readClubHouseInfo.satellite_team.tid=12288 road:boards/park type:field.msgTxt=書きかけ");
    go("tap:BoardFukidashiLeft.team");
    EXPECT_GT(SocialInfo::instance().ctid(), 0);
    EXPECT_FALSE(game.shows("CommentBoard"));
    go("tap:memberBtn tap:satelightTeamMc"); // on to the next club
    EXPECT_EQ(SocialInfo::instance().ctid(), 12288);
    EXPECT_EQ(SocialInfo::instance().menu->groundBtn->currentFrame(), 3) << "it must not promise the home";
    go("tap:SoccerMenu.groundBtn");
    EXPECT_EQ(game.text("field.msgTxt"), "書きかけ");
    EXPECT_EQ(SocialInfo::instance().menu->groundBtn->currentFrame(), 2);
    go("tap:CommentBoard.closeBtn");
    EXPECT_FALSE(game.shows("CommentBoard"));
}

TEST(RequestFormTest, onlyAnAcceptedRequestShutsTheFormForADay)
{
    Game game{Game::usedDevice()};
    const auto go = [&](const QString& steps) { takeSteps(game, steps.split(' ')); };
    go("road:boards/form tap:sendBtn tap:CityAdminBoard.txt tap:sendBtn");
    EXPECT_FALSE(game.shows("AlertBox")); // neither the instructions nor an empty text is sent

    const Clip& sendBtn = game.part<>("sendBtn");
    EXPECT_EQ(sendBtn.currentFrame(), 2);
    for (const auto& [text, frame] : {std::pair(" ", 1), {"", 2}}) {
        game.type("CityAdminBoard.txt", text);
        EXPECT_EQ(sendBtn.currentFrame(), frame) << '"' << text << '"';
    }

    go("type:CityAdminBoard.txt=要望 fail:writeAdminBoardAdd=18 tap:sendBtn tap:AlertBox.button1");
    EXPECT_TRUE(CityAdminBoard::admitUser());
    go("tap:AlertBox.button1 recover tap:CityAdminBoard.txt tap:sendBtn tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(game.server.callsOf("DOZID.writeAdminBoardAdd").back()["msg"].text(), "要望");
    EXPECT_FALSE(game.shows("CityAdminBoard"));

    const qint64 sent = KeyValueStore::open("adminBoard")->data["time"].integer();
    const auto admitsAfter = [&](std::chrono::milliseconds time) {
        game.runtime.clock.setDeviceTime(sent + time.count());
        return CityAdminBoard::admitUser();
    };
    EXPECT_FALSE(admitsAfter(20h + 54min + 30s));
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "（残り3時間5分）");
    EXPECT_FALSE(admitsAfter(24h));
    EXPECT_FALSE(admitsAfter(-1h));
    EXPECT_TRUE(admitsAfter(24h + 1ms));
}

TEST(CheerTest, staminaIsTheMeanOfTheStartersUpToAHundred)
{
    Game game{Game::usedDevice()};
    takeSteps(game, {"road:game/halfTime"});
    const std::pair<std::vector<double>, int> cases[] = {{{0.5, 0.659}, 57}, {{0.57}, 57}, {{1.4, 0.9}, 100}, {{}, 0}};
    for (const auto& [strengths, percent] : cases) {
        Value stamems = Value::list();
        for (const double strength : strengths)
            stamems.append({{"strength", strength}});
        game.server.reply("DOZID.writeGalaxyYell", {{"stamems", stamems}});
        takeSteps(game, {"tap:aidBtn", "wait:2"});
        EXPECT_EQ(game.text("perTxt").toInt(), percent);
        EXPECT_NEAR(game.part("meter.main").scaleX(), percent / 100.0, 0.01);
        takeSteps(game, {"tap:CheerScreen.closeBtn"});
    }
    EXPECT_EQ(game.server.callsOf("DOZID.writeGalaxyYell").size(), std::size(cases));
}

} // namespace
