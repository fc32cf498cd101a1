#include "classes/practice/sugoroku/SquareEvent.h"
#include "social/UserTable.h"

#include "base/Lot.h"
#include "classes/practice/sugoroku/PracticeResultScene.h"
#include "classes/practice/sugoroku/SquareLots.h"
#include "info/PracticeConfig.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

Value item(int bid)
{
    return {{"bid", bid}, {"filename", "/drink/attack.png"}};
}

Value category(const Value& weight, std::vector<Value> items)
{
    return Value::list(std::move(items), {{"prob", weight}});
}

Value tally(int bid, int count)
{
    return Value::list({Value{{"bid", bid}, {"count", count}}});
}

} // namespace

// The squares' screens and the result, without a board around them.
class SquareEventTest : public testing::Test {
protected:
    SquareEventTest()
    {
        game.logIn();
        practice.init();
        practice.satelightRate = 1;
        for (int i = 0; i < 6; ++i)
            practice.treasureBoxBox.push_back(make<Clip>());
        stop.kindBase = "sta_pass";
        stop.kind = "pass";
        stop.onReturn = {game.root.get(), [this](int rolls) { returns.push_back(rolls); }};
        stop.onExecuteStatusUp = {game.root.get(), [this](const QString&, int up, const Handler<>& done) {
                                      gains.push_back(up);
                                      done();
                                  }};
    }

    // Touches the part twice, and waits for the end.
    void play(const QString& name, const QString& part = "tapBtn")
    {
        if (event) {
            event->remove();
            event->removeFromParent();
        }
        event = create<SquareEvent>(name);
        game.runtime.stage->addChild(event);
        event->init(stop);
        game.wait(0.3s);
        const QPointF point = game.pointOn(name + '.' + part);
        const size_t before = returns.size();
        game.tapAt(point);
        game.tapAt(point);
        ASSERT_TRUE(game.waitFor([&] { return returns.size() > before; }, 5s));
    }

    QString text(const char* part) const { return event->part<TextField>(part).text(); }

    qint64 storedWins()
    {
        const std::optional<Value> row = SocialInfo::instance().userTable->read();
        return row ? (*row)["wins"].integer() : -1;
    }

    Game game{Game::usedDevice()};
    PracticeConfig& practice = PracticeConfig::instance();
    SquareStop stop;
    Ref<SquareEvent> event;
    std::vector<int> returns, gains;
};

TEST_F(SquareEventTest, duelsKeepTheStreakAndCountWhoWasMet)
{
    fixLots(0); // rock, and the least value of a range
    practice.cardPlayerAry = Value::list({item(7)});
    practice.wins = 4;
    practice.maxWins = 3;
    const struct {
        const char* button;
        int wins, maxWins;
    } duels[]{{"gBtn", 4, 3}, {"pBtn", 5, 3}, {"cBtn", 0, 5}, {"pBtn", 1, 5}, {"cBtn", 0, 5}};
    for (const auto& [button, wins, maxWins] : duels) {
        play("PracticeStatusUp", button);
        EXPECT_EQ(practice.wins, wins);
        EXPECT_EQ(storedWins(), wins);
        EXPECT_EQ(practice.maxWins, maxWins);
    }
    EXPECT_THAT(gains, ElementsAre(440, 660, 240, 110, 80));
    EXPECT_EQ(practice.plusCardPlayer, tally(7, 5));
    EXPECT_EQ(practice.plusMenuLevel["pass"].integer(), 0);
}

TEST_F(SquareEventTest, aCoachAndAFriendRaiseTheGain)
{
    fixLots(31); // scissors, and 101 from the range of 70 to 110
    practice.cardPlayerAry = Value::list({item(7)});
    practice.menuLevel = {{"pass", 3}};
    practice.satelightRate = 1.5;
    practice.friendData = {{"uid", "2"}};
    practice.friendRate = 10;
    practice.friendCount = 25;
    stop.coach = true;
    for (const char* strength : {"std_pk", "sta_pass"}) {
        practice.wins = 1;
        practice.friendStatus = QStringList{strength};
        play("PracticeStatusUp", "pBtn");
    }
    EXPECT_THAT(gains, ElementsAre(606, 908));
    EXPECT_EQ(game.text("PracticeJankenLose.pointTxt"), "454");
    EXPECT_EQ(game.text("PracticeJankenLose.friend.txt"), "50%");
    EXPECT_EQ(practice.plusMenuLevel["pass"].integer(), 202 + 303);
    EXPECT_EQ(practice.plusCardPlayer.size(), 0);
}

TEST_F(SquareEventTest, cardsDiceAndGiftsAreWonOnceForEachStop)
{
    fixLots(5);
    stop.info = {{"card", Value::list({item(1), item(2)})}, {"gift", Value{{"drink", category(1, {item(9)})}}}};
    play("PracticeDiceMovie");
    play("PracticeCardMovie");
    play("PracticeCardMovie");
    EXPECT_THAT(returns, ElementsAre(6, 0, 0));
    EXPECT_EQ(practice.plusCard, tally(2, 2));

    for (int i = 0; i < 7; ++i)
        play("PracticeGiftMovie");
    EXPECT_EQ(practice.plusGift, tally(9, 7));
    ASSERT_EQ(practice.getItemLoaderAry.size(), 7u);
    EXPECT_EQ(practice.getItemLoaderAry[6]->parent(), practice.treasureBoxBox[0].get());
}

TEST_F(SquareEventTest, slotsPayWhatTheyShowAndCountUpToTheBalance)
{
    fixLots(std::nullopt);
    stop.info = {{"money", Value{{"qn_low", 50}, {"qn_high", 800}, {"zeny_low", 33}, {"zeny_high", 10}}}};
    practice.money = 1000;
    qint64 shown = 0;
    for (int i = 0; i < 2; ++i) {
        play("PracticeMoneySlot");
        shown += text("values.value2.txt").toInt();
        EXPECT_EQ(text("moneyTxt"), QString("%1QN$").arg(1000 + shown));
    }
    EXPECT_EQ(practice.plusMoney, shown);

    play("PracticeStadiumZenySlot");
    EXPECT_EQ(text("moneyTxt"), "33ゼニー");
    EXPECT_EQ(practice.plusStadiumZeny, 33);
}

TEST_F(SquareEventTest, emptyListsGiveNothingAndReturn)
{
    for (const char* name : {"PracticeCardMovie", "PracticeGiftMovie", "PracticeMoneySlot"})
        play(name);
    play("PracticeStatusUp", "gBtn");
    EXPECT_EQ(practice.plusCard.size() + practice.plusGift.size() + practice.plusCardPlayer.size(), 0);
    EXPECT_EQ(practice.plusMoney, 0);
}

TEST_F(SquareEventTest, giftsGoByTheWholePartsOfTheirWeights)
{
    const Value gifts{{"never", category(0.9, {item(1)})}, {"often", category("3", {item(2)})},
        {"unweighed", Value::list({item(3)})}, {"seldom", category(1.5, {item(4)})}};
    std::vector<qint64> drawn;
    for (int lot = 0; lot < 5; ++lot) {
        fixLots(lot);
        drawn.push_back(drawGift(gifts)["bid"].integer());
    }
    EXPECT_THAT(drawn, ElementsAre(2, 2, 2, 4, 2));
}

TEST_F(SquareEventTest, theResultMarksWhatHasRisen)
{
    practice.preStatus = {{"pass", 9990}, {"speed", 40}};
    practice.plusMoney = 321;
    for (int i = 0; i < 12; ++i)
        practice.getItemLoaderAry.push_back(make<Clip>());
    const Value reply{{"status", Value{{"pass", 10003}, {"speed", 40}}}, {"is_max", true}};
    SocialInfo::instance().practiceFlag = true;
    Value handedBack;
    const Ref<PracticeResultScene> result = create<PracticeResultScene>();
    game.runtime.stage->addChild(result);
    result->init(reply, {"sta_pass", "stk_speed"}, {game.root.get(), [&](const Value& value) { handedBack = value; }});
    game.wait(1s);

    const auto slot = [&](int i) -> Clip& { return dynamic_cast<Clip&>(*result->part("changes").childAt(i)); };
    EXPECT_EQ(slot(0).part<TextField>("preStatusTxt").text(), "9990");
    EXPECT_EQ(slot(0).part<TextField>("statusTxt").text(), "10003");
    EXPECT_NE(slot(0).part<TextField>("statusTxt").style().color, QColor(Qt::black));
    EXPECT_EQ(slot(1).part<TextField>("statusTxt").style().color, QColor(Qt::black));
    EXPECT_TRUE(slot(1).part("max").visible());
    EXPECT_FALSE(slot(6).find("max"));
    EXPECT_EQ(game.text("PracticeResultScene.moneyTxt"), "321");

    game.tap("okBtn");
    EXPECT_EQ(handedBack, reply);
    EXPECT_FALSE(SocialInfo::instance().practiceFlag);
    result->remove();
    EXPECT_TRUE(practice.getItemLoaderAry.empty());
}

TEST_F(SquareEventTest, theSecretaryCheersOverWhateverWasGained)
{
    const struct {
        int pass;
        int money;
        int zeny;
        size_t gifts;
        ChatterCharacter::Mood mood;
    } cases[] = {{40, 0, 0, 0, ChatterCharacter::Usual}, {41, 0, 0, 0, ChatterCharacter::Glad},
        {40, 1, 0, 0, ChatterCharacter::Glad}, {40, 0, 1, 0, ChatterCharacter::Glad},
        {40, 0, 0, 1, ChatterCharacter::Glad}};
    practice.preStatus = {{"pass", 40}};
    for (const auto& [pass, money, zeny, gifts, mood] : cases) {
        practice.plusMoney = money;
        practice.plusStadiumZeny = zeny;
        practice.getItemLoaderAry.assign(gifts, make<Clip>());
        const Ref<PracticeResultScene> result = create<PracticeResultScene>();
        game.runtime.stage->addChild(result);
        result->init({{"status", Value{{"pass", pass}}}}, {"sta_pass"}, {});
        EXPECT_EQ(result->part("secretary").currentFrame(), mood) << pass << money << zeny << gifts;
        result->remove();
    }
}
