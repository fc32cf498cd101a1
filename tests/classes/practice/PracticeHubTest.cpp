// The hub of the practice and what opens from it: the menus before a board, the book, the refill and the quiz.
#include "base/Lot.h"
#include "info/PracticeConfig.h"
#include "platform/Settings.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "tests/harness/Steps.h"

#include <QScopeGuard>
#include <gtest/gtest.h>

class PracticeHubTest : public testing::Test {
protected:
    void enter()
    {
        game.logIn();
        SocialInfo::instance().moveScene("practice");
        game.settle();
    }

    void tap(const QStringList& parts)
    {
        for (const QString& part : parts) {
            game.tap(part);
            game.settle();
        }
    }

    QString confirm()
    {
        const QString text = game.text("AlertBox.titleTxt") + game.text("AlertBox.messageTxt");
        tap({"AlertBox.button1"});
        return text;
    }

    QString quizSpeech()
    {
        game.wait(6s);
        return game.text("PracticeQuiz.chara.txt");
    }

    void changeHub(const QString& key, const Value& value)
    {
        game.line->change("DOZID.readPracticeInfo", [=](Value& hub) { hub.set(key, value); });
    }

    qint64 money() const { return game.server.payload("DOZID.readPracticeInfo")["user"]["money"].integer(); }

    qint64 storedCount() const
    {
        const std::optional<Value> row = SocialInfo::instance().userTable->read();
        return row ? (*row)["stamina"].integer() : -1;
    }

    Game game{Game::usedDevice()};
    const PracticeConfig& practice = PracticeConfig::instance();
};

TEST_F(PracticeHubTest, showsWholePracticesAndTheTimeUntilAllAreBack)
{
    enter();
    const std::tuple<qint64, QString> cases[]
        = {{0, "0 99:59"}, {599000, "0 90:00"}, {600000, "1 89:59"}, {5999000, "9 00:00"}, {6000000, "10 00:00"}};
    for (const auto& [stamina, shown] : cases) {
        SocialInfo::instance().stamina = stamina;
        game.wait(0.1s);
        EXPECT_EQ(game.text("panels.countTxt") + " " + game.text("panels.restTxt"), shown);
    }
}

TEST_F(PracticeHubTest, aRefillIsChargedAndStoredAtOnceUnlessItIsRefused)
{
    enter();
    SocialInfo& info = SocialInfo::instance();
    info.stamina = 0;
    info.storePracticeCount();
    game.server.refuse("DOZID.writePay", "資金が足りません。");
    tap({"plusCountBtn", "button1", "button1"});
    EXPECT_EQ(game.text("panels.countTxt"), "0");
    EXPECT_EQ(game.text("panels.moneyTxt"), "3480QN$");
    EXPECT_EQ(storedCount(), 0);

    game.server.recover();
    tap({"plusCountBtn", "button1"});
    EXPECT_EQ(confirm(), "練習可能回数が10回に回復しました。");
    EXPECT_EQ(game.text("panels.countTxt"), "10");
    EXPECT_EQ(game.text("panels.moneyTxt"), "3180QN$");
    EXPECT_EQ(money(), 3180);
    EXPECT_EQ(storedCount(), fullPracticeCount);
}

TEST_F(PracticeHubTest, aPracticeCostsOneOfTheCountAndItsMenusOnceHoweverOftenStartIsTapped)
{
    game.line->change("DOZID.readSugorokuInfo", [](Value& board) { board.set("count", Value::list()); });
    enter();
    tap({"basicBtn", "stk_power", "stk_speed", "nextBtn"});
    const QPointF start = game.pointOn("startBtn");
    game.tap("startBtn");
    for (int i = 0; i < 3; ++i)
        game.tapAt(start);
    game.settle();
    EXPECT_EQ(game.server.callsOf("DOZID.readSugorokuInfo").size(), 1u);
    EXPECT_EQ(storedCount(), 9 * onePractice);

    for (int i = 0; i < 200 && game.waitFor([&] { return game.reaches("diceBtn"); }, 5s); ++i)
        game.tap("diceBtn");
    takeSteps(game, {"tap:okBtn"});
    EXPECT_EQ(game.text("panels.countTxt"), "9");
    EXPECT_EQ(game.text("panels.moneyTxt"), "3410QN$");
    EXPECT_EQ(money(), 3410);
}

// The server would refuse the result of that board.
TEST_F(PracticeHubTest, noBoardStartsWhenARefillHasTakenTheMoneyForItsMenus)
{
    game.server.perform("DOZID.writePay", {{"money", money() - 369}});
    enter();
    tap({"basicBtn", "stk_power", "stk_speed", "nextBtn", "plusCountBtn", "button1", "button1", "startBtn"});
    EXPECT_TRUE(game.server.callsOf("DOZID.readSugorokuInfo").empty());
    EXPECT_EQ(confirm(), "QN$が足りません。");
    tap({"returnBtn", "stk_speed", "nextBtn", "startBtn"});
    EXPECT_TRUE(game.reaches("diceBtn"));
}

TEST_F(PracticeHubTest, offersTheReleasedTypesWithTheKindsOfThePosition)
{
    changeHub("release", {{"balance", "false"}, {"defense", 1}, {"mental", 0}});
    changeHub("player", {{"position", "10"}});
    enter();
    EXPECT_FALSE(game.shows("balanceBtn") || game.shows("mentalBtn") || game.shows("PracticeSelectType.rightBtn"));
    EXPECT_TRUE(game.reaches("PracticeTypeBtnBook"));
    tap({"defenseBtn"});
    EXPECT_EQ(practice.practiceType, "defense");
    EXPECT_FALSE(game.shows("std_tackle"));
    EXPECT_EQ(game.text("std_saving.statusTxt"), "2140"); // the card of a field player adds nothing
}

TEST_F(PracticeHubTest, twoMenusAreBookedInTheirOrderAndEachWayBackLeadsOneStep)
{
    enter();
    tap({"rightBtn", "mentalBtn", "stm_mental", "stm_kyoutyou", "stm_handan", "stm_kyoutyou", "stm_handan", "nextBtn"});
    EXPECT_EQ(practice.statusUp, (std::array<Value, 2>{"stm_handan", "stm_mental"}));
    tap({"returnBtn", "nextBtn"});
    EXPECT_EQ(practice.statusUp, (std::array<Value, 2>{}));
    tap({"returnBtn", "returnBtn"});
    EXPECT_TRUE(game.reaches("mentalBtn"));
    EXPECT_TRUE(game.reaches("groundBtn"));
}

TEST_F(PracticeHubTest, menusThatAreTooDearPassAfterAPurchase)
{
    changeHub("user", {{"money", 69}});
    enter();
    tap({"basicBtn", "stk_power", "stk_speed", "nextBtn"});
    EXPECT_EQ(confirm(), "QN$が足りません。");

    SocialInfo::instance().paymentType = SocialInfo::Tickets;
    tap({"paymentBtn", "buyBtn", "button1", "button1", "PaymentMain.closeBtn", "nextBtn"});
    EXPECT_GT(money(), 3480);
    EXPECT_EQ(game.text("panels.moneyTxt"), QString("%1QN$").arg(money()));
    EXPECT_TRUE(game.reaches("startBtn"));
    EXPECT_TRUE(SocialInfo::instance().ads().banner());
}

TEST_F(PracticeHubTest, theLastTappedFriendComesAlongUntilTheListIsLeft)
{
    enter();
    SocialInfo::instance().stamina = 0;
    tap({"basicBtn", "nextBtn", "friend1", "friend2"});
    game.drag("friend3", 40, 0);
    game.settle();
    tap({"startBtn"});
    EXPECT_EQ(confirm(), "練習可能回数が足りません。");
    EXPECT_FALSE(game.shows("friend1.check"));
    EXPECT_EQ(practice.friendData["name"].text(), game.text("friend2.nameTxt"));
    EXPECT_EQ(practice.friendStatus, (QStringList{"sta_pass", "sta_technique", "stm_handan"}));
    EXPECT_EQ(practice.friendCount, 8);

    tap({"returnBtn", "nextBtn", "startBtn"});
    EXPECT_FALSE(practice.hasFriend());
    EXPECT_TRUE(practice.friendStatus.isEmpty());
}

TEST_F(PracticeHubTest, theBookHidesWhoIsNotOwnedAndMarksThePresentsReached)
{
    game.line->change("DOZID.readUserCardPlayerInfo", [](Value& book) {
        Value cards = Value::list();
        for (int i = 0; i < 21; ++i)
            cards.append({{"name", "選手"}, {"uid", i < 20 ? Value(0) : Value()}});
        book.set("user_cards", cards);
    });
    enter();
    tap({"rightBtn", "PracticeTypeBtnBook", "PracticeCardPlayerList.rightBtn", "PracticeCardPlayerList.rightBtn"});
    EXPECT_EQ(game.text("PracticeCardPlayerList.countTxt"), "20");
    EXPECT_EQ(game.text("pageTxt"), "3/3ページ");
    EXPECT_EQ(game.text("numberTxt") + game.text("PracticeCardPlayerBox.nameTxt"), "21????????");
    tap({"presentBtn"});
    EXPECT_TRUE(game.shows("clear1"));
    EXPECT_FALSE(game.shows("clear2"));
}

TEST_F(PracticeHubTest, theQuizSendsTheNumberOfTheAnswerAndPaysOnce)
{
    game.logIn();
    game.server.setSituation("new-day");
    fixLots(3);
    const QScopeGuard chance([] { fixLots({}); });
    SocialInfo::instance().moveScene("practice");
    EXPECT_EQ(quizSpeech(),
        "1人の選手が1試合で3点を決めることを何という？\nA:オフサイド  B:クリーンシート  C:ハットトリック ");
    EXPECT_EQ(game.text("answerBtn3.txt"), "ハットトリック");
    tap({"answerBtn3"});
    EXPECT_EQ(confirm(), "「C」でよろしいですか？");
    EXPECT_EQ(quizSpeech(), "正解です！\n「サブ選手チケット×1」がプレゼントされました。");
    tap({"okBtn"});
    EXPECT_TRUE(game.reaches("basicBtn"));

    game.server.perform("DOZID.writePracticePresent", {{"answer", 1}});
    EXPECT_EQ(game.server.payload("DOZID.readSubPlayerInfo")["ticket_count"].integer(), 3);
    EXPECT_EQ(game.server.payload("DOZID.readPracticeInfo")["present_info"]["question"].text(), "");
}

TEST_F(PracticeHubTest, aQuizEndsItsTextsAtTheFirstSeparatorAndCanBeClosedAfterARefusal)
{
    const QString separator = Settings::instance().quizSeparator;
    const auto encipher = [](const QString& text) { return *SocialInfo::instance().encrypt(text); };
    changeHub("present_info",
        {{"question", encipher("問" + separator + "a" + separator)}, {"item1", encipher("一")}, {"item2", "rubbish"}});
    fixLots(0);
    const QScopeGuard chance([] { fixLots({}); });
    enter();
    EXPECT_EQ(quizSpeech(), "問\nA:一  B:  C: ");
    EXPECT_FALSE(game.shows("PracticeQuiz.closeBtn"));
    tap({"answerBtn1", "button1"});
    EXPECT_EQ(confirm(), "このクイズは回答済みです。");
    tap({"PracticeQuiz.closeBtn"});
    EXPECT_TRUE(game.reaches("basicBtn"));
}

TEST_F(PracticeHubTest, theThirtiethCardPlayerBringsItsPresentOnce)
{
    game.logIn();
    const QString zero = *SocialInfo::instance().encrypt("0");
    PracticeConfig::instance().init();
    const Value levels = practice.plusMenuLevel;
    Value points;
    for (const Value::Entry& status : levels.entries())
        points.set(status.key, zero);
    const auto meet = [&](std::initializer_list<int> bids) {
        Value met = Value::list();
        for (const int bid : bids)
            addToTally(met, bid);
        game.server.perform("DOZID.readSugorokuInfo", {{"type", "basic"}});
        game.server.perform("DOZID.writePracticeKai2",
            {{"add_practices_level", levels}, {"add_practices_point", points},
                {"add_items", {{"qn", zero}, {"stadium_zeny", zero}, {"card_player", met}}},
                {"use_items", Value::record()}, {"max_continuous_win", zero}, {"selected_menu", Value::list()}});
        return money();
    };
    EXPECT_EQ(meet({1, 4, 7, 10, 12, 13, 16, 18, 19}), 3480); // the first is owned already
    EXPECT_EQ(meet({21}), 3780);
    EXPECT_EQ(meet({21, 24}), 3780);

    const Value ranking = game.server.perform("DOZID.readDailyPracticeRanking").payload["list"];
    const auto isOwn = [](const Value& row) { return row["user"]["name"].text() == "葉山 蓮"; };
    const auto own = std::find_if(ranking.begin(), ranking.end(), isOwn);
    ASSERT_TRUE(own != ranking.end());
    EXPECT_EQ((*own)["count"].integer(), 3);
}
