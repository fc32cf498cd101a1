// The screens that open from the home: notice board, login bonus, banner, odds and share present.
#include "classes/ground/banner/GroundBanner.h"
#include "platform/Platform.h"
#include "qn/ui/RowList.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"
#include "tests/harness/PendingHttp.h"

#include <QBuffer>
#include <QScopedValueRollback>
#include <gmock/gmock.h>

using testing::ElementsAre;

class HomeScreensTest : public testing::Test {
protected:
    void tap(const QString& part)
    {
        game.tap(part);
        game.settle();
    }

    void logIn()
    {
        game.logIn();
        game.settle();
    }

    // Returns the text of the dialog, and taps its first button.
    QString confirm()
    {
        const QString text = game.text("AlertBox.titleTxt") + game.text("AlertBox.messageTxt");
        tap("AlertBox.button1");
        return text;
    }

    // Frame 1 is a row that was read, 2 an unread one.
    std::vector<int> rowFrames() const
    {
        std::vector<int> frames;
        while (const Clip* const row = game.part<RowList>("GroundInformationInbox.box").row(int(frames.size())))
            frames.push_back(row->currentFrame());
        return frames;
    }

    void changeHome(const QString& key, const Value& value)
    {
        game.line->change("DOZID.readGroundInfo", [=](Value& home) { home.set(key, value); });
    }

    qint64 money() const { return game.server.payload("DOZID.readGoodsQNList")["player"]["money"].integer(); }

    static constexpr QPointF firstRow{568, 150};
    Game game{Game::usedDevice()};
};

TEST_F(HomeScreensTest, readInboxesLoseTheirMarksForGood)
{
    logIn();
    tap("infoBtn");
    EXPECT_EQ(game.text("resultTxt"), "2件");
    for (const char* inbox : {"adminBtn", "resultBtn", "offerBtn"}) {
        EXPECT_EQ(game.part<>("infoBtn").currentFrame(), 2);
        tap(inbox);
        EXPECT_EQ(rowFrames().front(), 2);
        tap("GroundInformationInbox.returnBtn");
    }
    EXPECT_EQ(game.text("resultTxt"), "0件");
    EXPECT_EQ(game.part<>("infoBtn").currentFrame(), 1);
    tap("resultBtn");
    EXPECT_THAT(rowFrames(), ElementsAre(1, 1, 1));
    EXPECT_EQ(game.server.payload("DOZID.readGroundInfo")["new_user_news_count"], Value(0));
}

TEST_F(HomeScreensTest, anItemIsUnreadFromTheSecondAfterTheLastReadUntilItIsTapped)
{
    const Value news = Value::list({{{"date", "2026-03-07 09:05:01"}}, {{"date", "2026-03-07 09:05:00"}}});
    game.server.reply("DOZID.writeReadAdminNews", {{"news", news}, {"read_date", "2026-03-07 09:05:00"}});
    logIn();
    tap("infoBtn");
    tap("adminBtn");
    game.dragFrom(firstRow, 0, -30);
    EXPECT_THAT(rowFrames(), ElementsAre(2, 1));
    game.tapAt(firstRow);
    EXPECT_EQ(game.text("header.nameTxt"), "運営事務局");
    EXPECT_FALSE(game.shows("permitBtn"));
    tap("GroundInformationContent.returnBtn");
    EXPECT_THAT(rowFrames(), ElementsAre(1, 1));
}

TEST_F(HomeScreensTest, onlyAPermittedRequestChangesTheClub)
{
    const auto coach = [this] { return game.server.payload("DOZID.readGroundInfo")["head"]["hid"].integer(); };
    const auto answerFirst = [this](const char* button) {
        game.tapAt(firstRow);
        tap(button);
        const QString question = confirm();
        return question + confirm();
    };
    logIn();
    tap("infoBtn");
    tap("offerBtn");
    EXPECT_EQ(answerFirst("denyBtn"), "本当に拒否しますか？監督の交代を見送りました。");
    EXPECT_EQ(coach(), 1);
    EXPECT_EQ(rowFrames().size(), 2u);
    EXPECT_EQ(
        game.server.perform("DOZID.writeRequestNewsGeneral", {{"ret_id", 1}, {"kind", 1}, {"act", 1}}).status, 68);

    game.startOver();
    logIn();
    tap("infoBtn");
    tap("offerBtn");
    game.server.answerStatus("DOZID.writeReadRequestNewsGeneral", 99);
    EXPECT_EQ(answerFirst("permitBtn"), "本当に許可しますか？監督を交代しました。");
    EXPECT_EQ(coach(), 13);
    EXPECT_EQ(rowFrames().size(), 2u) << "an answered request goes even when the inbox can't be read again";

    const size_t reads = game.server.callsOf("DOZID.readGroundInfo").size();
    tap("GroundInformationBoard.closeBtn");
    EXPECT_EQ(game.server.callsOf("DOZID.readGroundInfo").size(), reads + 1) << "the home shows the new coach";
}

TEST_F(HomeScreensTest, theLoginBonusIsCreditedOnceADay)
{
    const qint64 before = money();
    game.server.setSituation("new-day");
    logIn();
    EXPECT_EQ(game.text("GroundLoginBonus.countTxt"), "1");
    for (const char* bonus : {"100QN$", "がちゃチケット×1"}) {
        EXPECT_FALSE(game.shows("startBtn"));
        EXPECT_EQ(game.text("GroundLoginBonusList.nameTxt"), bonus);
        tap("GroundLoginBonusList.closeBtn");
    }
    tap("startBtn");
    tap("cityBtn");
    tap("groundBtn");
    EXPECT_FALSE(game.shows("GroundLoginBonus"));
    EXPECT_EQ(money(), before + 100);
}

TEST(LoginCalendarTest, goesOnTheNextDayAndBeginsAgainAfterTheLast)
{
    for (const auto& [yesterday, today] : {std::pair(4, 5), std::pair(30, 1)}) {
        const QTemporaryDir folder;
        World world;
        world.accounts[World::readyMadeAccount]["login"]
            = {{"count", yesterday}, {"last_day", QDate::currentDate().addDays(-1).toString(Qt::ISODate)}};
        world.save(folder.filePath("world.json"));
        for (const int bonuses : {2, 0}) { // the second time after a restart
            LocalServer server;
            server.keepWorldIn(folder.filePath("world.json"));
            const Value home = server.perform("DOZID.readGroundInfo").payload;
            EXPECT_EQ(home["login_count"].integer(), today);
            EXPECT_EQ(home["bonuses"].size(), bonuses);
        }
    }
}

TEST_F(HomeScreensTest, theCalendarKeepsToItsThirtyDays)
{
    game.server.setSituation("new-day");
    changeHome("login_count", 45);
    changeHome("bonus_table", Value::list({{{"continuous", 0}}, {{"continuous", 31}}}));
    logIn();
    const Clip& calendar = game.part<>("calendar");
    ASSERT_EQ(calendar.childCount(), 30);
    for (int i = 0; i < calendar.childCount(); ++i)
        EXPECT_EQ(dynamic_cast<Clip&>(*calendar.childAt(i)).currentFrame(), 1);
    EXPECT_TRUE(game.reaches("GroundLoginBonusList.closeBtn"));
}

TEST_F(HomeScreensTest, theBannerOpensWhatItShowsEvenIfNoPictureComes)
{
    logIn();
    game.wait(3s);
    Platform::instance().http = make<PendingHttp>();
    game.tap("GroundBanner");
    EXPECT_TRUE(SocialInfo::instance().loadingFlag());
    game.wait(9s);
    EXPECT_EQ(game.text("ArticleBlock.txt"), "スキルがちゃに新しいカードが登場しました。");
    EXPECT_TRUE(game.reaches("GroundBannerDetail.closeBtn"));
}

TEST_F(HomeScreensTest, theBannerAppearsWithItsPicturesWhichMayBePhotographs)
{
    QImage photograph(266, 70, QImage::Format_RGB32);
    photograph.fill(Qt::red);
    QBuffer file;
    ASSERT_TRUE(photograph.save(&file, "JPEG"));
    logIn();
    const Ref<PendingHttp> http = make<PendingHttp>();
    Platform::instance().http = http;
    const Ref<GroundBanner> banner = create<GroundBanner>();
    banner->init(Value::list({Value{{"banner", "/banner/lost.jpg"}}, Value{{"banner", "/banner/final.jpg"}}}));
    EXPECT_FALSE(banner->visible());
    ASSERT_TRUE(http->answer({404, {}, {}}));
    EXPECT_FALSE(banner->visible());
    ASSERT_TRUE(http->answer({200, file.data(), {}}));
    EXPECT_TRUE(banner->visible());
    EXPECT_EQ(banner->part("box").childAt(0)->width(), 266);

    const Ref<GroundBanner> lost = create<GroundBanner>();
    lost->init(Value::list({Value{{"banner", "/banner/lost.jpg"}}}));
    ASSERT_TRUE(http->answer({404, {}, {}}));
    EXPECT_FALSE(lost->visible());
}

TEST(OddsTest, addUpAtEveryPositionAndAreThoseOfTheHome)
{
    LocalServer server;
    const auto candidates = [&](const Value& position) {
        return server.payload("DOZID.readTeamStamemProbability", {{"position_id", position}})["players"];
    };
    for (int position = 0; position <= 10; ++position) {
        qint64 sum = 0;
        for (const Value& player : candidates(position))
            sum += player["probability"].integer();
        EXPECT_EQ(sum, 100) << position;
    }
    const Value players = server.payload("DOZID.readMySubPlayers")["players"];
    for (const Value& own : players) {
        server.perform("DOZID.writeChangeMainPlayer", {{"iid", own["iid"]}});
        const Value user = server.payload("DOZID.readGroundInfo")["player"];
        const Value listed = candidates(user["position"])[int(user["rank"].integer()) - 1];
        EXPECT_EQ(listed["iid"], own["iid"]);
        EXPECT_EQ(listed["probability"], user["stamem_percent"]);
    }
}

TEST_F(HomeScreensTest, theOddsAgreeWithTheHomeAndOutliveAFailedTab)
{
    logIn();
    const QString own = game.text("perTxt") + '%';
    tap("stamemBtn");
    const RowList& list = game.part<RowList>("GroundStamemProbability.box");
    EXPECT_EQ(list.row(0)->part<TextField>("nameTxt").text(), "葉山 蓮");
    EXPECT_EQ(list.row(0)->part<TextField>("probTxt").text(), own);
    EXPECT_EQ(list.row(1)->part<TextField>("commentTxt").text(), "次こそスタメン...");

    game.server.refuse("DOZID.readTeamStamemProbability", "だめ");
    tap("posTabs.tab10");
    confirm();
    EXPECT_FALSE(list.row(0));
    game.server.recover();
    tap("posTabs.tab10");
    EXPECT_TRUE(list.row(0));
    EXPECT_EQ(game.server.callsOf("DOZID.readTeamStamemProbability").back()["position_id"], Value(10));
}

// Keeps the text that it is given, and closes when the test calls `report`.
class HeldSheet : public ShareSheet {
public:
    void open(Service, const QString& text, const QString&, const QImage&, Handler<bool> onClose) override
    {
        message = text;
        report = std::move(onClose);
    }

    QString message;
    Handler<bool> report;
};

TEST_F(HomeScreensTest, aShareAsksForThePresentOnceAndNeverAfterClosing)
{
    const Ref<HeldSheet> sheet = make<HeldSheet>();
    const QScopedValueRollback<Ref<ShareSheet>> device(Platform::instance().shareSheet, sheet);
    const QString stores
        = "\niOS => https://store.example/ios/pitchfiesta\nAndroid => https://store.example/android/pitchfiesta";
    logIn();
    tap("share.btn");
    tap("twitterBtn");
    EXPECT_EQ(sheet->message,
        "【ピッチフィエスタ】\nがちゃチケットをGET！\n#ピチフィエ\n#ピッチフィエスタ\n#サッカー\n" + stores);
    sheet->report(true);
    sheet->report(true);
    game.settle();
    EXPECT_EQ(confirm(), "がちゃチケットを獲得しました。");
    EXPECT_EQ(game.text("share.txt"), "受け取り済み");
    EXPECT_FALSE(game.server.payload("DOZID.readGroundInfo")["share"]["is_enabled"].truth());

    tap("share.btn");
    tap("faceBookBtn");
    EXPECT_EQ(sheet->message, stores);
    sheet->report(false);
    EXPECT_EQ(confirm(), "シェアをキャンセルしました。");
    tap("GroundSharePresent.closeBtn");
    sheet->report(true);
    game.settle();
    ASSERT_EQ(game.server.callsOf("DOZID.writeGetShareItem").size(), 1u);
    EXPECT_EQ(game.server.callsOf("DOZID.writeGetShareItem")[0]["kind"], Value("Twitter"));
    EXPECT_EQ(game.server.perform("DOZID.writeGetShareItem", {{"kind", "Line"}}).status, 68);
}
