#include "classes/city/GuruguruMain.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/util/KeyValueStore.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"
#include "tests/harness/RecordingBrowser.h"
#include "tests/harness/StalledPictures.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class TownTest : public testing::Test {
protected:
    TownTest() { game.logIn(); }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    std::vector<Value> calls(const QString& command) const { return game.server.callsOf("DOZID." + command); }
    qint64 money() const { return game.server.payload("DOZID.readGoodsDrinkList")["player"]["money"].integer(); }
    QString alertText() const
    {
        return game.shows("AlertBox") ? game.text("AlertBox.titleTxt") + game.text("AlertBox.messageTxt") : QString();
    }
    QString shopMoney() const { return game.text("CityShopGoods.moneyTxt"); }

    Game game{Game::usedDevice()};
    SocialInfo& info = SocialInfo::instance();
};

const QString thanks = "レビュー投稿ありがとうございました。";
const QString toDrinks = "scene:city tap:shopBtn tap:drinkBtn ";
const QString secondCard = "tap:568,300 ";

TEST_F(TownTest, theReviewIsOfferedForANewerVersionOnly)
{
    const std::pair<const char*, bool> cases[]{{"2.4", true}, {"1.9", true}, {"x", true}, {"2", true}, {"2.5", false},
        {"2.10", false}, {"3.5", false}, {"3.0", false}};
    for (const auto& [review, offered] : cases) {
        go(QString("set:readGroundInfo.review=%1 scene:ground scene:city").arg(review));
        EXPECT_EQ(game.shows("reviewBtn"), offered) << review;
    }
}

TEST_F(TownTest, theReviewIsRewardedOnceAfterAStayInTheStore)
{
    const Ref<RecordingBrowser> browser = make<RecordingBrowser>();
    Platform::instance().browser = browser;
    const qint64 before = money();

    browser->works = false;
    go("scene:city tap:reviewBtn tap:AlertBox.button1");
    EXPECT_EQ(alertText(), "この端末では開けませんでした。");
    go("tap:AlertBox.button1 away:20");
    EXPECT_EQ(alertText(), "") << "the store was never opened";
    EXPECT_EQ(browser->opened, QStringList(Settings::instance().androidStorePage));

    browser->works = true;
    go("tap:reviewBtn tap:AlertBox.button1 away:1 away:20");
    EXPECT_EQ(alertText(), "") << "only the first return counts";

    go("tap:reviewBtn tap:AlertBox.button1 away:4");
    EXPECT_EQ(alertText(), thanks);
    go("tap:AlertBox.button1");
    EXPECT_EQ(money(), before + 20000);
    EXPECT_FALSE(game.shows("reviewBtn"));
    go("scene:ground scene:city");
    EXPECT_FALSE(game.shows("reviewBtn"));
}

TEST_F(TownTest, aLongStayInTheStoreIsNoIdleness)
{
    const qint64 before = money();
    go("scene:city tap:reviewBtn tap:AlertBox.button1 away:600 tap:AlertBox.button1");
    EXPECT_EQ(money(), before + 20000);
    go("away:600 tap:AlertBox.button1");
    EXPECT_TRUE(game.shows("GroundTop"));
}

TEST_F(TownTest, aRequestWaitsADayAfterTheLast)
{
    const auto tapAfter = [this](std::chrono::milliseconds passed) {
        info.getSharedObject("adminBoard")->data.set("time", game.runtime.clock.deviceTime() - passed.count());
        go("tap:adminBoardBtn");
    };
    go("scene:city");
    tapAfter(90min + 30s);
    EXPECT_EQ(alertText(), "運営への要望は24時間に1度送信できます。（残り22時間29分）");
    go("tap:AlertBox.button1");
    tapAfter(-1h - 30s); // the clock was set back
    EXPECT_EQ(alertText(), "運営への要望は24時間に1度送信できます。（残り25時間0分）");
    go("tap:AlertBox.button1");
    for (const auto passed : {24h + 1s, -24h * 365 - 0s}) {
        tapAfter(passed);
        EXPECT_EQ(alertText(), "");
        go("scene:city");
    }
}

TEST_F(TownTest, theMapIsReadOnceAndAResortEachTime)
{
    go("scene:city tap:townBtn tap:590,230 tap:170,380");
    EXPECT_EQ(game.text("CityResortDetail.nameTxt"), "北山ロッジ");
    EXPECT_EQ(game.text("CityResortDetail.msgTxt"), "高地トレーニングなら、おまかせください。");
    go("tap:568,330 tap:990,420");
    EXPECT_EQ(game.text("CityResortDetail.nameTxt"), "雷鳴グランドホテル");
    go("tap:568,330");
    EXPECT_FALSE(game.shows("CityResortDetail"));

    go("tap:CityTownResort.returnBtn tap:890,390");
    EXPECT_EQ(calls("readTeamResortHub").size(), 1);
    ASSERT_EQ(calls("readTeamResort").size(), 2);
    EXPECT_EQ(calls("readTeamResort")[1]["nid"].integer(), 3);
    EXPECT_TRUE(KeyValueStore::open("picture /resort/map.png")->data["bmd"].bytes().isEmpty());
    EXPECT_FALSE(KeyValueStore::open("picture /resort/lodge_red.png")->data["bmd"].bytes().isEmpty());
}

TEST_F(TownTest, theMapOpensWithoutAPictureThatNeverComes)
{
    go("scene:city");
    Platform::instance().http = make<StalledPictures>(game.line);
    go("tap:townBtn wait:5");
    EXPECT_TRUE(info.loadingFlag());
    go("wait:4");
    EXPECT_TRUE(game.reaches("CityTownMenu.returnBtn"));
}

TEST_F(TownTest, aTabShowsItsDrinksAndForgetsThePick)
{
    go(toDrinks + secondCard + "tap:tabs.tab1 tap:buyBtn");
    EXPECT_FALSE(game.shows("CityShopConfirm"));
    EXPECT_FALSE(game.reaches("CityShop.drinkBtn"));

    const std::pair<const char*, const char*> cases[]{{"tab0 tap:rightBtn", "GKアタックゼリー"},
        {"tab1 tap:rightBtn", "GKガードゼリー"}, {"tab1", "ガードドリンク"}, {"tab2", "メンタルティー"},
        {"tab3", "スタミナドリンク"}};
    for (const auto& [tab, name] : cases) {
        go(QString("tap:tabs.%1 %2tap:buyBtn").arg(tab, secondCard));
        EXPECT_EQ(game.text("CityShopConfirm.nameTxt"), name);
        go("tap:CityShopConfirm.closeBtn");
    }
}

TEST_F(TownTest, onlyAnEmptyShelfSaysSo)
{
    go(toDrinks.trimmed());
    EXPECT_FALSE(game.shows("grid.emptyMark"));
    go("tap:CityShopGoods.returnBtn length:readGoodsTicketList.goods=0 tap:ticketBtn");
    EXPECT_TRUE(game.shows("grid.emptyMark"));
}

TEST_F(TownTest, aPurchaseIsSentOnceAndLowersBothBalances)
{
    go(toDrinks + secondCard + "tap:buyBtn");
    game.line->slowness = 10;
    const QPointF buyBtn = game.pointOn("CityShopConfirm.buyBtn");
    for (int i = 0; i < 3; ++i)
        game.tapAt(buyBtn);
    game.settle();
    EXPECT_EQ(calls("writePayDrink").size(), 1);
    EXPECT_EQ(alertText(), "アタックドリンクを購入しました。");
    EXPECT_EQ(money(), 3480 - 540);
    EXPECT_EQ(game.text("CityShopConfirm.moneyTxt"), "2940QN$");
    EXPECT_EQ(shopMoney(), "2940QN$");

    go("tap:AlertBox.button1 fail:writePayDrink=refused tap:CityShopConfirm.buyBtn tap:AlertBox.button1");
    EXPECT_EQ(game.text("CityShopConfirm.moneyTxt"), "2940QN$");
    go("scene:ground");
    EXPECT_FALSE(game.shows("CityShopConfirm"));
}

TEST_F(TownTest, nothingIsBoughtAfterTheQuestionIsClosed)
{
    go(toDrinks + secondCard + "tap:buyBtn");
    for (const char* button : {"CityShopConfirm.buyBtn", "CityShopConfirm.closeBtn"}) {
        const QPointF place = game.pointOn(button);
        game.runtime.pointer.press(place);
        game.runtime.pointer.release(place);
    }
    game.settle();
    EXPECT_TRUE(calls("writePayDrink").empty());
}

TEST_F(TownTest, aBoughtTicketIsTheUsers)
{
    const auto tickets = [this] { return game.server.payload("DOZID.readSubPlayerInfo")["ticket_count"].integer(); };
    const qint64 before = tickets();
    go("scene:city tap:shopBtn tap:ticketBtn tap:rightBtn tap:rightBtn tap:rightBtn tap:rightBtn tap:878,300");
    go("tap:buyBtn tap:CityShopConfirm.buyBtn");
    EXPECT_EQ(tickets(), before + 1);
}

TEST_F(TownTest, aTopUpRaisesTheBalancesAndLeavesTheBannerAsItWas)
{
    go(toDrinks + "tap:CityShopGoods.paymentBtn");
    EXPECT_FALSE(info.ads().banner());
    go("tap:PaymentMain.closeBtn");
    EXPECT_TRUE(info.ads().banner());

    go(secondCard + "tap:buyBtn tap:CityShopConfirm.paymentBtn tap:PaymentMain.buyBtn tap:AlertBox.button1");
    go("tap:AlertBox.button1 tap:PaymentMain.closeBtn");
    EXPECT_GT(money(), 3480);
    EXPECT_EQ(game.text("CityShopConfirm.moneyTxt"), QString("%1QN$").arg(money()));
    EXPECT_EQ(shopMoney(), QString("%1QN$").arg(money()));
    EXPECT_FALSE(info.ads().banner() || info.onRemvoeMovie || info.onSuccessPayment);
}

TEST_F(TownTest, theRaysTurnOutOfStep)
{
    const Ref<GuruguruMain> rays = create<GuruguruMain>();
    for (int i = 0; i < 4; ++i)
        EXPECT_EQ(rays->part<>(QString("ray%1").arg(i)).currentFrame(), 5 * i + 1);
}

} // namespace
