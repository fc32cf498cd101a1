#include "classes/city/gacha/GachaKind.h"
#include "platform/Platform.h"
#include "tests/harness/RecordingBrowser.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class GachaTest : public testing::Test {
protected:
    GachaTest()
    {
        game.logIn();
        go("tap:SoccerMenu.cityBtn");
    }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    qint64 balance(const GachaKind& kind) const
    {
        return game.server.payload("DOZID." + kind.machine.infoCommand)["player"][kind.balanceKey].integer();
    }

    Game game{Game::usedDevice()};
};

TEST_F(GachaTest, everyKindChargesOnceHoweverFastOneTaps)
{
    go("tap:gachaBtn");
    for (const GachaKind& kind : gachaKinds) {
        SCOPED_TRACE(kind.button.toStdString());
        const qint64 left = balance(kind) - (kind.takesMoney() ? 200 : 1);
        go("tap:" + kind.button + " tap:gacha1Btn");
        const QPointF button = game.pointOn("confirm.gachaBtn");
        game.tapAt(button);
        game.tapAt(button);
        go("until:CityGachaPull.display wait:0.6 tap:568,320 tap:gacha1Btn");
        EXPECT_EQ(game.server.callsOf("DOZID." + kind.one.command).size(), 1u);
        EXPECT_EQ(game.text("confirm.moneyTxt"), QString::number(left) + (kind.takesMoney() ? "QN$" : "枚"));
        go("tap:CityGachaDetail.closeBtn");
    }
}

TEST_F(GachaTest, anExchangeTakesASetAndGivesItsReward)
{
    const GachaKind& skillTickets = gachaKinds[1];
    const qint64 tickets = balance(skillTickets);
    go("tap:exchangeBtn tap:itemExchangeBtn tap:912,230");
    EXPECT_EQ(game.text("setCountTxt"), "2");
    go("tap:722,316 tap:button1 tap:button1");
    EXPECT_EQ(game.text("setCountTxt"), "1");
    EXPECT_EQ(balance(skillTickets), tickets + 1);
}

TEST_F(GachaTest, theSeriesShowsThePiecesThatAnExchangeHasLeft)
{
    go("length:readExchangeGiftList.exchange_list=1 tap:exchangeBtn tap:itemExchangeBtn");
    EXPECT_EQ(game.text("countTxt0") + game.text("countTxt4"), "3個2個");
    go("tap:912,230 tap:722,316 tap:button1 length:readExchangeItemList.user_gift_list=4 tap:button1");
    go("tap:CityGiftExchange.closeBtn");
    EXPECT_EQ(game.text("countTxt0") + game.text("countTxt4"), "2個0個");
}

TEST_F(GachaTest, anExchangeThatHasFailedCountsThePiecesAgain)
{
    go("tap:exchangeBtn tap:itemExchangeBtn tap:912,230 length:readExchangeItemList.user_gift_list=4");
    go("fail:writeGiftChange2Item=refused tap:722,316 tap:button1");
    EXPECT_EQ(game.text("setCountTxt"), "0");
}

TEST_F(GachaTest, aPullThatHasFailedCountsTheTicketsAgain)
{
    go("tap:gachaBtn tap:normalGachaBtn tap:gacha1Btn set:readGachaNormalInfo.player.gacha=3");
    go("fail:writeExecGachaNormal=refused tap:confirm.gachaBtn tap:AlertBox.button1");
    EXPECT_EQ(game.part("confirm").part<TextField>("txt").text(), "3回できます");
}

TEST_F(GachaTest, aDoubleTapPaysNothingUnasked)
{
    const auto areaOf = [this](const char* name) {
        const Clip& button = game.part(name);
        return button.stageMatrix().mapRect(button.bounds());
    };
    go("tap:gachaBtn tap:qnSkillGachaBtn");
    const QRectF tenPulls = areaOf("gacha10Btn");
    go("tap:gacha10Btn");
    EXPECT_FALSE(tenPulls.intersects(areaOf("confirm.gachaBtn")));

    go("scene:ground scene:city tap:shopBtn tap:drinkBtn tap:568,300 tap:buyBtn tap:CityShopConfirm.buyBtn wait:1.5");
    EXPECT_FALSE(areaOf("AlertBox.button1").intersects(areaOf("CityShopConfirm.buyBtn")));
}

TEST_F(GachaTest, whatIsSpentIsGoneThoughNothingCanBeReadAgain)
{
    go("tap:gachaBtn tap:qnSkillGachaBtn tap:gacha10Btn tap:confirm.gachaBtn wait:6 fail:readGachaSkillInfo=refused");
    go("tap:568,320 tap:AlertBox.button1 tap:gacha1Btn");
    EXPECT_EQ(game.text("confirm.moneyTxt"), "1680QN$");

    go("scene:ground scene:city tap:exchangeBtn tap:itemExchangeBtn tap:912,230 fail:readExchangeItemList=refused");
    go("tap:722,316 tap:button1 tap:button1 tap:button1");
    EXPECT_EQ(game.text("setCountTxt"), "1");

    const Value requests = game.server.payload("DOZID.readFriendCollectGifts")["list"];
    game.server.reply("DOZID.readFriendCollectGifts", {{"list", Value::list({requests[0]})}});
    go("tap:CityGiftExchange.closeBtn tap:CityExchangeList.returnBtn tap:recruitBtn");
    go("tap:942,153 tap:CityGiftPresent.presentBtn fail:readFriendCollectGifts=refused");
    go("tap:button1 tap:button1");
    EXPECT_TRUE(game.shows("CityExchangeCollectList.emptyMark"));
}

TEST_F(GachaTest, aDoubleClickOnTheMovieLeavesThePrizesOnShow)
{
    go("tap:gachaBtn tap:qnSkillGachaBtn tap:gacha1Btn tap:confirm.gachaBtn wait:1");
    game.tapAt({568, 320});
    game.tapAt({568, 320});
    game.wait(1s);
    EXPECT_TRUE(game.shows("CityGachaPull.display"));
    game.tapAt({568, 320});
    EXPECT_FALSE(game.shows("CityGachaPull"));
}

TEST_F(GachaTest, aSkippedMovieRevealsThePrizesOnce)
{
    go("tap:gachaBtn tap:qnSkillGachaBtn tap:gacha1Btn tap:confirm.gachaBtn wait:0.5 tap:568,320 wait:0.5");
    EXPECT_TRUE(game.shows("CityGachaPull.display"));
    go("wait:2.5"); // the movie would have ended just now
    EXPECT_FALSE(game.shows("CityGachaGet"));
}

TEST_F(GachaTest, whatLiesOverTheStageEndsWithTheTown)
{
    const QString pull = "tap:gachaBtn tap:normalGachaBtn tap:gacha1Btn tap:confirm.gachaBtn ";
    const std::tuple<QString, QString> states[] = {
        {pull + "wait:1", "CityGachaPull"},
        {pull + "until:CityGachaPull.display", "CityGachaPull"},
        {"tap:gachaBtn tap:normalGachaBtn tap:listBtn", "CityGachaList"},
        {"tap:exchangeBtn tap:itemExchangeBtn tap:912,230", "CityGiftExchange"},
    };
    for (const auto& [steps, screen] : states) {
        SCOPED_TRACE(steps.toStdString());
        go(steps);
        ASSERT_TRUE(game.shows(screen));
        go("scene:ground wait:3");
        EXPECT_FALSE(game.shows(screen));
        EXPECT_FALSE(game.shows("character")) << "the attendant was lifted over it";
        go("tap:SoccerMenu.cityBtn");
    }
}

TEST_F(GachaTest, aBannerOpensWebAddressesOnly)
{
    const Ref<RecordingBrowser> browser = make<RecordingBrowser>();
    Platform::instance().browser = browser;
    go("set:readExchangeGiftList.exchange_list.0.filename=/banner/gacha.png tap:exchangeBtn");
    for (const QString address : {"file:///etc/passwd", "market://details", "https:", "null"}) {
        go("set:readExchangeGiftList.exchange_list.0.android_url=" + address + " tap:itemExchangeBtn tap:912,140");
        EXPECT_EQ(browser->opened, QStringList());
        go("tap:CityExchangeList.returnBtn");
    }
    go("set:readExchangeGiftList.exchange_list.0.android_url=https://example.com/a tap:itemExchangeBtn tap:912,140");
    EXPECT_EQ(browser->opened, QStringList("https://example.com/a"));
}

TEST(GachaServerTest, tenPullsOfEveryKindArePaidForAndCardsAndAbilitiesArrive)
{
    struct Case {
        size_t kind;
        int ticket; // its `gid`
        const char* list = nullptr;
        const char* key = nullptr;
    };
    const Case cases[] = {{0, 0, "DOZID.readUserSkillList", "goods"}, {1, 304, "DOZID.readUserSkillList", "goods"},
        {2, 302}, {3, 303}, {4, 0, "DOZID.readUserAbility", "user_abilities"},
        {5, 305, "DOZID.readUserAbility", "user_abilities"}, {6, 306}};
    for (const Case& pull : cases) {
        const GachaKind& kind = gachaKinds[pull.kind];
        SCOPED_TRACE(kind.button.toStdString());
        LocalServer server;
        const auto balance
            = [&] { return server.payload("DOZID." + kind.machine.infoCommand)["player"][kind.balanceKey].integer(); };
        const auto owned = [&] { return server.perform(pull.list, {{"no", 1}}).payload[pull.key].size(); };
        for (int i = 0; pull.ticket != 0 && i < 10; ++i)
            server.perform("DOZID.writePayTicket", {{"gid", pull.ticket}});
        const qint64 balanceBefore = balance();
        const auto ownedBefore = pull.list ? owned() : 0;

        EXPECT_EQ(server.perform("DOZID." + kind.ten.command).payload.size(), 10);
        EXPECT_EQ(balance(), balanceBefore - (kind.takesMoney() ? 1800 : 10));
        if (pull.list) {
            EXPECT_EQ(owned(), ownedBefore + 10);
        }
    }
}

TEST(GachaServerTest, anExchangedShirtHangsInTheWardrobeAndIsNotGivenTwice)
{
    LocalServer server;
    const auto shirts = [&] { return server.perform("DOZID.readUserFashionList").payload["shirt"].size(); };
    const Value shirt{{"series_bid", 1}, {"bid", 616}};
    const auto before = shirts();
    EXPECT_EQ(server.perform("DOZID.writeGiftChange2Item", shirt).status, 1);
    EXPECT_EQ(server.perform("DOZID.writeGiftChange2Item", shirt).payload.text(), "すでに持っているアイテムです。");
    EXPECT_EQ(shirts(), before + 1);
    EXPECT_EQ(server.payload("DOZID.readExchangeItemList", {{"bid", 1}})["user_gift_list"][0]["count"].integer(), 2);
}

} // namespace
