#include "classes/auto/AutoPracticeResultItems.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class AutoPracticeTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    Value player() { return game.server.payload("DOZID.readGroundInfo")["player"]; }
    qint64 status(const char* key) { return player()["status"][key].integer(); }
    qint64 money() { return game.server.payload("DOZID.readGoodsQNList")["player"]["money"].integer(); }
    size_t reads() const { return game.server.callsOf("DOZID.writeShowAutoPractice").size(); }

    Game game{Game::usedDevice()};
};

TEST_F(AutoPracticeTest, ticketsRaiseStatusesAtOnceAndTooFewChangeNothing)
{
    take("road:auto/tooFew");
    EXPECT_EQ(status("trap_rushout"), 1570);
    const qint64 before = money();
    take("tap:AlertBox.button1 tap:AutoConfirm.btn02 tap:AlertBox.button1");
    EXPECT_EQ(game.text("AutoMain.countText"), "1枚");
    EXPECT_EQ(game.text("preStatusTxt") + '>' + game.text("statusTxt"), "1570>1650"); // the last cell
    EXPECT_EQ(status("trap_rushout"), 1650);
    EXPECT_EQ(status("tackle_pk"), 540);
    EXPECT_EQ(money(), before + 40);
    EXPECT_FALSE(game.shows("AutoPracticeResult.returnBtn"));
    EXPECT_FALSE(game.shows("costTxt"));
}

TEST_F(AutoPracticeTest, afterALostAnswerTheTicketsAreCountedAgainAndTheChoiceStays)
{
    take("road:auto/confirm fail:writeExecTicketPractice=fault");
    game.server.perform("DOZID.writeExecTicketPractice", {{"type", "basic"}, {"ticket_count", 1}});
    take("tap:AutoConfirm.btn02 tap:AlertBox.button1 tap:AutoConfirm.returnBtn");
    EXPECT_EQ(game.text("AutoMain.countText"), "2枚");
}

TEST_F(AutoPracticeTest, itemsMayComeUnderAnyNumbers)
{
    const Value item{{"filename", "/drink/attack.png"}, {"count", 2}};
    game.line->change("DOZID.writeExecTicketPractice", [=](Value& reply) { reply.set("items", {{"7", item}}); });
    take("road:auto/items");
    EXPECT_EQ(game.text("AutoPracticeResultItem.countText"), "×2");
}

TEST_F(AutoPracticeTest, anyNumberOfItemsStaysOnItsStand)
{
    take("login");
    for (const int count : {1, 4, 7, 11, 19, 26}) {
        const Ref<AutoPracticeResultItems> page = create<AutoPracticeResultItems>();
        page->init(Value::list(std::vector<Value>(size_t(count), {{"filename", "/drink/attack.png"}, {"count", 1}})));
        game.wait(1s);
        const Clip& box = page->part("box");
        EXPECT_EQ(box.childCount(), std::min(count, 25));
        EXPECT_TRUE(page->part("message.stand").boundsInParent().contains(box.boundsInParent())) << count;
    }
}

TEST_F(AutoPracticeTest, aTimedRunChargesAtItsStartAndAllowsNoOther)
{
    take("road:auto/confirm");
    const qint64 before = money();
    take("tap:AutoConfirm.btn00 tap:AlertBox.button1");
    EXPECT_EQ(game.text("restTxt") + ' ' + game.text("costTxt"), "59 100QN$");
    EXPECT_EQ(game.server.perform("DOZID.writeRegistAutoPractice", {{"type", "basic"}}).status, 68);
    EXPECT_EQ(
        game.server.perform("DOZID.writeExecTicketPractice", {{"type", "basic"}, {"ticket_count", 1}}).status, 68);
    EXPECT_EQ(money(), before - 100);
    EXPECT_EQ(status("shoot_saving"), 2140);
}

TEST_F(AutoPracticeTest, aFinishedRunCountsOnce)
{
    take("road:auto/finished tap:AutoPracticeResult.returnBtn tap:autoBtn");
    EXPECT_TRUE(game.shows("AutoSelectType"));
    EXPECT_EQ(status("speed"), 1860 + 16);
}

TEST_F(AutoPracticeTest, theCountdownAsksAgain35SecondsAfterItsEnd)
{
    take("set:writeShowAutoPractice.interval=63 road:auto/running");
    EXPECT_EQ(game.text("restTxt"), "1");
    game.wait(4s);
    EXPECT_EQ(game.text("restTxt"), "0");
    game.wait(92s);
    EXPECT_EQ(reads(), 1u);
    game.wait(3s);
    EXPECT_EQ(reads(), 2u);
    EXPECT_EQ(game.text("restTxt"), "1");
}

TEST_F(AutoPracticeTest, theStateIsAskedWhenTheShopClosesAndNotBehindIt)
{
    take("set:writeShowAutoPractice.interval=-40 road:auto/running tap:paymentBtn wait:7");
    EXPECT_EQ(game.server.callsOf("DOZID.readGoodsPracticeTicketList").size(), 1u);
    EXPECT_EQ(reads(), 1u);
    take("tap:PaymentMain.closeBtn");
    EXPECT_EQ(reads(), 2u);
    EXPECT_EQ(SocialInfo::instance().paymentType, SocialInfo::Currency);

    take("tap:paymentBtn scene:ground");
    EXPECT_EQ(reads(), 2u);
    EXPECT_EQ(SocialInfo::instance().paymentType, SocialInfo::Currency);
}

TEST_F(AutoPracticeTest, onlyAReleasedTypeCanBeChosen)
{
    take("set:writeShowAutoPractice.release.basic=0 set:writeShowAutoPractice.release.offense=1 road:auto/locked");
    for (const auto& [button, open] : {std::pair{"btn00", true}, {"btn01", false}, {"btn02", true}, {"btn03", false}})
        EXPECT_EQ(game.reaches(button), open) << button;
}
