#include "qn/ui/RowList.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class TrainingTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    Value practise(const char* type, int tickets)
    {
        return game.server.perform("DOZID.writeExecTicketPractice", {{"type", type}, {"ticket_count", tickets}})
            .payload;
    }

    Game game{Game::usedDevice()};
};

TEST_F(TrainingTest, aButtonActsOnlyUnderAFingerThatHardlyMoved)
{
    take("road:training/secondPage drag:missionBtn=-30,0");
    EXPECT_FALSE(game.shows("TrainingMission"));
    take("drag:missionBtn=-29,0");
    EXPECT_TRUE(game.shows("TrainingMission"));
}

TEST_F(TrainingTest, theAdBannerIsAwayOnlyWhileAScreenCoversTheHub)
{
    const Ads& ads = SocialInfo::instance().ads();
    take("fail:readUserQuestKai2=refused road:training/missions tap:AlertBox.button1 recover");
    EXPECT_TRUE(ads.banner());
    take("tap:gokuiBtn");
    EXPECT_FALSE(ads.banner());
    take("tap:TrainingGokui.returnBtn");
    EXPECT_TRUE(ads.banner());
    take("tap:groundBtn");
    EXPECT_FALSE(ads.banner());
}

TEST_F(TrainingTest, practiceClearsQuestsThatRaiseTheMaximaUntilTheyAreReset)
{
    take("road:training/missions");
    const auto shown = [&] { return game.text("aBtn.txt") + game.text("max1.txt") + game.text("spTxt"); };
    EXPECT_EQ(shown(), "1/3+3100スペシャル育成");
    practise("basic", 2);
    take("tap:TrainingMission.closeBtn tap:missionBtn");
    EXPECT_EQ(game.text("aBtn.txt"), "1/3");
    practise("basic", 1);
    take("tap:TrainingMission.closeBtn tap:missionBtn tap:initBtn tap:executeInitBtn tap:AlertBox.button2");
    EXPECT_TRUE(game.server.callsOf("DOZID.writeResetUserMaxStatus").empty());
    take("tap:cancelBtn");
    EXPECT_EQ(shown(), "2/3+3400スペシャル育成");

    take("tap:initBtn tap:executeInitBtn tap:AlertBox.button1 tap:AlertBox.button1 tap:rightBtn tap:missionBtn");
    EXPECT_EQ(shown(), "0/3+3000未開放");
    EXPECT_FALSE(game.shows("spBtn"));
}

TEST_F(TrainingTest, noStatusGrowsBeyondItsMaximum)
{
    take("situation:fully-grown login");
    const Value result = practise("basic", 3);
    EXPECT_EQ(result["after_status"]["power"].integer(), 3100);
    EXPECT_EQ(result["after_status"]["speed"].integer(), 3400); // was beyond it already
    EXPECT_TRUE(result["is_max"].truth());
}

TEST_F(TrainingTest, aQuestIsAsHighAsItsOwnGains)
{
    take("road:training/quests");
    const RowList& list = game.part<RowList>("TrainingMissionMain.box");
    EXPECT_GT(list.row(1)->height(), list.row(0)->height());
    EXPECT_LT(list.row(0)->boundsInParent().bottom(), list.row(1)->y());
    EXPECT_LT(list.row(1)->boundsInParent().bottom(), list.row(2)->y());
}

TEST_F(TrainingTest, aTipOpensWithoutThePictureThatItLacks)
{
    take("set:readAdminSupportMsg.0.content.0.img=null road:training/tip");
    EXPECT_EQ(game.text("TrainingGokuiContent.titleTxt"), "毎日の練習で選手を育てよう");
    EXPECT_FALSE(SocialInfo::instance().loadingFlag());
}
