// The wardrobe on the player card, and the town's fashion shop.
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class FashionTest : public testing::Test {
protected:
    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    void pick(int item) { go(QString("wait:1.1 tap:fashion%1Btn").arg(item)); }
    Value sent(const QString& command) const { return game.server.callsOf("DOZID." + command).back(); }
    Value wardrobe() { return game.server.perform("DOZID.readUserFashionList").payload; }
    QString total() const { return game.part("CityShopFashion").part<TextField>("priceTxt").text(); }

    Game game{Game::usedDevice()};
};

TEST_F(FashionTest, theShopChargesForWhatDiffersAndFillsTheWardrobe)
{
    go("road:fashion/shop tap:buyBtn");
    EXPECT_FALSE(game.shows("CityShopConfirm"));
    go("tap:faceBtn");
    pick(1);
    go("tap:retryBtn tap:spikeBtn");
    EXPECT_EQ(total(), "0QN$");
    pick(1);
    pick(2); // the last pick of a part counts
    go("tap:skinBtn");
    pick(1);
    EXPECT_EQ(total(), "600QN$");
    pick(0); // the one that is worn
    go("tap:switchBtn tap:acceHeadBtn");
    pick(1);
    EXPECT_EQ(total(), "1300QN$");

    go("tap:buyBtn");
    EXPECT_EQ(game.text("CityShopConfirm.countTxt"), "2");
    go("tap:CityShopConfirm.buyBtn");
    EXPECT_FALSE(game.shows("CityShopFashion"));
    EXPECT_EQ(sent("writePayAndEquipFashion")["skin"], Value(0));
    const Value after = wardrobe();
    EXPECT_EQ(after["player"]["money"].integer(), 3480 - 1300);
    EXPECT_EQ(after["player"]["acc_head"]["filename"].text(), "crown");
    EXPECT_EQ(after["spike"].size(), 3); // with the white ones that were taken off
}

TEST_F(FashionTest, aRefusedPurchaseChangesNothing)
{
    go("road:fashion/shop tap:switchBtn");
    for (const QString tab : {"acceHeadBtn", "acceBodyBtn", "acceBackBtn", "acceFootBtn"}) {
        go("tap:" + tab);
        pick(1);
    }
    const Value before = wardrobe();
    go("tap:buyBtn tap:CityShopConfirm.buyBtn tap:AlertBox.button1");
    EXPECT_TRUE(game.reaches("CityShopConfirm.closeBtn"));
    EXPECT_EQ(wardrobe(), before);
}

TEST_F(FashionTest, aSavedLookIsHandedOnEvenIfItCannotBeReadBack)
{
    go("road:fashion/wardrobe");
    QStringList looks;
    GroundInformation::instance().changeAvatarClubhouse
        = {&SocialInfo::instance(), [&](const Value& player) { looks += player["acc_head"]["bid"].text(); }};
    go("tap:switchBtn tap:acceHeadBtn");
    EXPECT_FALSE(game.shows("delete0Btn"));
    pick(0);
    go("tap:decideBtn");
    EXPECT_EQ(sent("writeChangeUserEquipFashion")["shirt"].integer(), 401);

    go("tap:AlertBox.button1 tap:switchBtn tap:acceHeadBtn");
    pick(1);
    go("fail:readUserFashionList=refused tap:decideBtn");
    EXPECT_EQ(looks.join(' '), "0 801");

    go("recover tap:AlertBox.button1 tap:acceHeadBtn");
    pick(0);
    go("fail:writeChangeUserEquipFashion=lost tap:decideBtn tap:AlertBox.button2");
    EXPECT_EQ(looks.join(' '), "0 801 0");
}

TEST_F(FashionTest, whatWasDeletedWithoutAnAnswerIsNoLongerOffered)
{
    go("road:fashion/question fail:writeRemoveUserFashion=lost tap:deleteBtn recover tap:AlertBox.button2 "
       "tap:uniformBtn");
    const Value gone = sent("writeRemoveUserFashion")["bid"];
    for (const Value& shirt : wardrobe()["shirt"])
        EXPECT_NE(shirt["bid"], gone);
    EXPECT_FALSE(game.shows("fashion" + QString::number(wardrobe()["shirt"].size()) + "Btn"));
}

TEST_F(FashionTest, aTabReadsAccessoriesThatHaveNotCome)
{
    go("road:fashion/wardrobe fail:readUserFashionAccList=refused tap:switchBtn tap:AlertBox.button1 recover");
    go("tap:acceFaceBtn");
    EXPECT_TRUE(game.reaches("fashion1Btn"));
    go("tap:switchBtn tap:switchBtn tap:acceHeadBtn");
    EXPECT_EQ(game.server.callsOf("DOZID.readUserFashionAccList").size(), 2u);
}

TEST_F(FashionTest, theQuestionGoesWithTheDeletionAndNotWhenTheLineIsBack)
{
    go("road:fashion/hair fail:*=silence tap:decideBtn wait:31 tap:AlertBox.button2 tap:uniformBtn tap:delete0Btn "
       "tap:deleteBtn wait:31 tap:AlertBox.button2 wait:0.5");
    EXPECT_FALSE(game.shows("GroundCharacterDetailFashionConfirmDelete"));
}

TEST_F(FashionTest, aBrokenLineDuringADeletionLeavesWhatIsTriedOn)
{
    go("road:fashion/wardrobe tap:hairBtn");
    pick(3);
    const Value hair = wardrobe()["hair"][3]["bid"];
    go("tap:spikeBtn fail:writeRemoveUserFashion=18 tap:delete1Btn tap:deleteBtn tap:AlertBox.button1 "
       "tap:decideBtn");
    EXPECT_EQ(sent("writeChangeUserEquipFashion")["hair"], hair);
}

TEST_F(FashionTest, onlyWhatNobodyWearsIsDeleted)
{
    go("road:fashion/wardrobe tap:spikeBtn tap:delete1Btn tap:deleteBtn tap:AlertBox.button1");
    EXPECT_EQ(wardrobe()["spike"].size(), 2);
    go("tap:spikeBtn tap:delete0Btn tap:deleteBtn tap:AlertBox.button1 tap:spikeBtn");
    EXPECT_EQ(sent("writeRemoveUserFashion")["type"].text(), "spike");
    EXPECT_FALSE(game.shows("fashion1Btn"));
}

} // namespace
