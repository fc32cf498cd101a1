#include "classes/payment/PaymentMain.h"
#include "platform/Platform.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// Opens the shop from a screen that is notified of its events.
class ShopTest : public testing::Test {
protected:
    ShopTest()
    {
        game.runtime.library.load(Platform::instance().package.filePath("Payment"));
        info.scenes().sceneAry["payment"] = create<PaymentMain>();
        info.seid = game.server.session();
    }

    void open()
    {
        info.onRemvoeMovie = {opener.get(), [this] { news += "closed"; }};
        info.onSuccessPayment = {opener.get(), [this](qint64 money) { news += QString::number(money); }};
        info.addSceneOnStage("payment");
        game.wait(1s);
    }

    // Returns name, rate and price of each offer on the page.
    QStringList offers() const
    {
        QStringList texts;
        const Container& box = game.part<>("PaymentMain").part<>("box");
        const Container* const page = dynamic_cast<Container*>(box.childAt(box.childCount() - 1));
        for (int i = 0; page && i < page->childCount(); ++i) {
            const Clip& offer = dynamic_cast<Clip&>(*page->childAt(i));
            const auto text = [&](const char* part) { return offer.part<TextField>(part).text(); };
            texts += text("nameTxt") + '|' + text("bonusTxt") + '|' + text("buyBtn.priceTxt");
        }
        return texts;
    }

    // Returns the text of the dialog, and confirms it.
    QString confirm()
    {
        const QString text = game.text("AlertBox.titleTxt") + game.text("AlertBox.messageTxt");
        game.tap("AlertBox.button1");
        game.wait(1s);
        return text;
    }

    Game game;
    SocialInfo& info = SocialInfo::instance();
    const Ref<Object> opener = make<Container>();
    QStringList news;
};

TEST_F(ShopTest, offersWhatBothTheServerAndTheStoreHave)
{
    open();
    EXPECT_THAT(offers(),
        ElementsAre("130QN$|1円 ＝ 1.083QN$|120円", "550QN$|1円 ＝ 1.145QN$|480円", "1,150QN$|1円 ＝ 1.197QN$|960円"));
    game.tap("PaymentMain.rightBtn");
    game.wait(1s);
    EXPECT_THAT(offers(), ElementsAre("3,600QN$|1円 ＝ 1.241QN$|2900円", "6,200QN$|1円 ＝ 1.291QN$|4800円"));
    game.tap("PaymentMain.closeBtn");

    const auto product = [](const char* id, int price) { return Value{{"product_id", id}, {"price", price}}; };
    game.server.reply("STORE.readInventory",
        {{"products", Value::list({product("qn_960", 100), product("qn_1", 1), product("qn_120", 300)})}});
    open();
    EXPECT_THAT(offers(), ElementsAre("1,150QN$|1円 ＝ 11.5QN$|100円", "130QN$|1円 ＝ 0.433QN$|300円"));
    game.tap("PaymentMain.closeBtn");

    info.paymentType = SocialInfo::Tickets;
    game.server.reply("STORE.readInventory", {{"products", Value::list({product("ticket_120", 120)})}});
    open();
    EXPECT_THAT(offers(), ElementsAre("練習チケット1枚||120円"));
}

TEST_F(ShopTest, tellsHowAPurchaseEnds)
{
    open();
    game.tap("PaymentMain.buyBtn"); // the last one on the page
    EXPECT_EQ(confirm(), "ゲーム利用規約を承諾の上、ご購入下さい。");
    EXPECT_EQ(game.text("PaymentMain.moneyTxt"), "4630QN$");
    EXPECT_THAT(news, ElementsAre("4630"));
    EXPECT_EQ(confirm(), "ご購入ありがとうございました。");

    game.server.reply("DOZID.purchaseQNAndroid", "credited");
    game.tap("PaymentMain.buyBtn");
    confirm();
    EXPECT_EQ(confirm(), "ご購入ありがとうございました。");
    EXPECT_EQ(game.text("PaymentMain.moneyTxt"), "4630QN$");

    game.server.reply("STORE.writePurchase", {{"outcome", "cancelled"}});
    game.tap("PaymentMain.buyBtn");
    confirm();
    EXPECT_EQ(confirm(), "購入がキャンセルされました。");

    game.server.reply("STORE.writePurchase", {{"outcome", "owned"}});
    game.tap("PaymentMain.buyBtn");
    confirm();
    EXPECT_TRUE(confirm().startsWith("購入に失敗しました。"));
    EXPECT_FALSE(info.loadingFlag());
    EXPECT_EQ(game.server.callsOf("STORE.writePurchase").size(), 4);
}

// The server has credited a purchase, but its answer is lost.
TEST_F(ShopTest, learnsItsBalanceWhenAPurchaseSeemedToFail)
{
    info.payment->onBalance = {opener.get(), [this](qint64 money) { news += "below: " + QString::number(money); }};
    open();
    Value goods = game.server.payload("DOZID.readGoodsQNList");
    goods.edit("player").set("money", 4630);
    game.server.reply("DOZID.readGoodsQNList", goods);
    game.server.fault("DOZID.purchaseQNAndroid");
    game.tap("PaymentMain.buyBtn");
    confirm();
    game.wait(10s);
    EXPECT_EQ(game.text("PaymentMain.moneyTxt"), "4630QN$");
    EXPECT_THAT(news, Contains("below: 4630"));
    while (game.shows("AlertBox"))
        confirm();

    game.tap("PaymentMain.closeBtn");
    info.payment->onBalance(1);
    EXPECT_EQ(news.last(), "below: 1");
}

// The second button is touched just after the first, or while a purchase still runs after a connection has failed.
TEST_F(ShopTest, buysOneThingAtATime)
{
    open();
    for (const double x : {250, 568}) {
        game.runtime.pointer.press({x, 490});
        game.runtime.pointer.release({x, 490});
    }
    game.wait(1s);
    game.server.silence("STORE.writePurchase");
    confirm();
    EXPECT_FALSE(game.shows("AlertBox"));
    info.stopLoading();
    game.tap("PaymentMain.buyBtn");
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_EQ(game.server.callsOf("STORE.writePurchase").size(), 1);
}

TEST_F(ShopTest, canAlwaysBeClosed)
{
    for (const char* failing : {"DOZID.readGoodsQNList", "STORE.readInventory", "nothing"}) {
        SCOPED_TRACE(failing);
        news.clear();
        game.server.fault(failing);
        open();
        game.wait(45s);
        while (game.shows("AlertBox"))
            confirm();
        EXPECT_TRUE(info.practiceFlag);
        EXPECT_EQ(game.shows("PaymentMain.messageTxt"), offers().isEmpty());
        game.tap("PaymentMain.rule3Btn");
        game.tap("PaymentRule3.returnBtn");
        game.tap("PaymentMain.closeBtn");
        info.removeSceneOnStage("payment");
        EXPECT_FALSE(game.shows("PaymentMain"));
        EXPECT_FALSE(info.practiceFlag);
        EXPECT_THAT(news, ElementsAre("closed"));
        game.server.recover();
    }
}

TEST_F(ShopTest, aSecondTapLeavesNoIndicatorBehind)
{
    open();
    for (const char* name : {"PaymentMain.rule1Btn", "PaymentMain.closeBtn"}) {
        const QPointF place = *game.reachablePoint(game.part<>(name));
        game.runtime.pointer.press(place);
        game.runtime.pointer.release(place);
    }
    game.wait(1s);
    EXPECT_FALSE(info.loadingFlag());
    EXPECT_TRUE(game.shows("Rule1"));
}
