#include "base/Lot.h"
#include "classes/practice/sugoroku/PracticeSugoroku.h"
#include "info/PracticeConfig.h"
#include "platform/Platform.h"
#include "qn/util/KeyValueStore.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "tests/harness/Sight.h"
#include "tests/harness/StalledPictures.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

#include <random>

namespace {

const QString readCommand = "DOZID.readSugorokuInfo";
const QString writeCommand = "DOZID.writePracticeKai2";

Value poolEntry(const char* kind, int count)
{
    return {
        {"kind", kind}, {"count", count}, {"std_filename", ""}, {"filename", QString("/sugoroku/p-%1.png").arg(kind)}};
}

Value pathOf(int squares)
{
    Value path = Value::list();
    for (int i = 0; i < squares; ++i)
        path.append({{"coordx", 300 + 100 * i}, {"coordy", 400 + 60 * (i % 2)}});
    return path;
}

std::string kindsOf(const BoardSquares& squares)
{
    QStringList kinds;
    for (const BoardSquare& square : squares)
        kinds += square.kind;
    return kinds.join(' ').toStdString();
}

qint64 deciphered(const Value& text)
{
    return SocialInfo::instance().decrypt(text.text()).value().toLongLong();
}

} // namespace

// From the seed 5489 the generator gives 0.8147, 0.1355, 0.9058, 0.8350, 0.1270, 0.9689.
TEST(BoardLayoutTest, dealsThePoolByThePublishedGenerator)
{
    Value reply{{"sugoroku", pathOf(6)},
        {"count", Value::list({poolEntry("a", 2), poolEntry("none", 0), poolEntry("b", 1), poolEntry("c", 3)})}};
    EXPECT_EQ(kindsOf(shuffleSquares(reply, 5489)), "start c a c c a");
    reply.set("count", Value::list({poolEntry("a", 1), poolEntry("b", 1)}));
    EXPECT_EQ(kindsOf(shuffleSquares(reply, 5489)), "start b a b a a");
    EXPECT_EQ(shuffleSquares(reply, 5489)[1].f1, "/sugoroku/p-b.png");
}

// Begins at the choice of a friend, before a board of the basic type.
class BoardTest : public testing::Test {
protected:
    BoardTest()
    {
        steps("login scene:practice tap:basicBtn tap:nextBtn");
        changeReply([this](Value& reply) { reply.set("timestamp", double(info.currentTime + clockError) / 1000); });
    }

    void steps(const QString& text) { takeSteps(game, text.split(' ')); }
    void changeReply(Line::Change change) { game.line->change(readCommand, std::move(change)); }
    void withEmptySquares(int count)
    {
        changeReply([=](Value& reply) { reply.set("sugoroku", pathOf(count)), reply.set("count", Value::list()); });
    }
    void withStepCard(int step)
    {
        changeReply([=](Value& reply) {
            reply.set("user_card", Value::list({Value{{"bid", 706}, {"count", 3}, {"step", step}}}));
        });
    }
    void useFirstCard() { steps("tap:cardBtn tap:180,350 tap:button1 wait:5"); }
    BoardField& field() const { return game.part<BoardField>("PracticeSugoroku.box"); }

    // The points of all fifteen statuses as the server keeps them, steps included.
    std::map<QString, qint64> pointsInWorld() const
    {
        const Value reply = game.server.payload("DOZID.readPracticeInfo");
        std::map<QString, qint64> points;
        for (const auto& [key, status] : reply["status"].entries())
            points[key] = PracticeStatus::pointsOfStep * status.integer() + reply["practice_point"][key].integer();
        return points;
    }
    qint64 moneyInWorld() const { return game.server.payload("DOZID.readPracticeInfo")["user"]["money"].integer(); }

    struct Seen {
        std::map<QString, qint64> gains;  // that flew to the panels
        std::map<QString, qint64> values; // that the panels showed last
    };

    Seen playAtRandom(std::mt19937& chance)
    {
        constexpr int mostTaps = 5000;
        Seen seen;
        Weak<Clip> lastGain;
        for (int i = 0; i < mostTaps && !game.shows("PracticeResultScene"); ++i) {
            const Container& row = game.part<>("PracticeSugoroku.statusBox");
            QString topKey;
            for (int n = 0; n < row.childCount(); ++n) {
                const PracticeStatus& panel = dynamic_cast<PracticeStatus&>(*row.childAt(n));
                seen.values[topKey = panel.key()] = panel.part<TextField>("valueMc.statusTxt").text().toLongLong();
            }
            if (game.shows("gain") && std::exchange(lastGain, &game.part<>("gain")).get() != lastGain.get())
                seen.gains[topKey] += game.text("gain.txt").toLongLong();
            const Shown controls = controlsOf(game);
            const QPointF anywhere(chance() % stageWidth, chance() % stageHeight);
            const bool aims = chance() % 3 != 0 && !controls.empty();
            game.tapAt(aims ? game.reachablePoint(*controls[chance() % controls.size()]).value_or(anywhere) : anywhere);
            if (!game.shows("PracticeSugoroku"))
                break;
        }
        return seen;
    }

    Game game{Game::usedDevice()};
    SocialInfo& info = SocialInfo::instance();
    PracticeConfig& practice = PracticeConfig::instance();
    qint64 clockError = 0;
};

// Set BOARDS=1000 to play that many.
TEST_F(BoardTest, randomTapsEndInOneWriteOfWhatThePanelsShowed)
{
    const int boards = qEnvironmentVariable("BOARDS", "3").toInt();
    constexpr int boardsBelowTheMaxima = 200; // later the server rightly cuts what is written
    std::mt19937 chance;
    fixLots(std::nullopt);
    // Leaves only one opponent: a book that fills up pays presents of its own.
    changeReply([](Value& reply) { reply.set("card_player", Value::list({reply["card_player"][0]})); });
    for (int board = 1; board <= boards && !HasFailure(); ++board) {
        SCOPED_TRACE(board);
        std::map<QString, qint64> points = pointsInWorld();
        const qint64 money = moneyInWorld();
        info.stamina = onePractice;
        steps("tap:startBtn");
        Seen seen = playAtRandom(chance);
        game.wait(3s);

        const std::vector<Value> writes = game.server.callsOf(writeCommand);
        ASSERT_EQ(int(writes.size()), board);
        for (auto& [key, sum] : points) {
            EXPECT_EQ(deciphered(writes.back()["add_practices_point"][key]), seen.gains[key]) << qPrintable(key);
            sum += seen.gains[key];
        }
        EXPECT_EQ(moneyInWorld() - money, game.text("PracticeResultScene.moneyTxt").toLongLong());

        steps("tap:okBtn");
        if (board <= boardsBelowTheMaxima) {
            EXPECT_EQ(pointsInWorld(), points);
            for (const auto& [key, value] : seen.values)
                EXPECT_EQ(practice.status[key].integer(), value) << qPrintable(key);
        }
        steps(QString("tap:%1Btn tap:nextBtn").arg(std::array{"balance", "offense", "basic"}[size_t(board % 3)]));
    }
}

TEST_F(BoardTest, aClockThatIsOffCostsThePracticeCount)
{
    for (const qint64 error : {-601000, 601000}) {
        clockError = error;
        info.stamina = 3 * onePractice;
        const qint64 serverTime = info.currentTime + error;
        steps("tap:startBtn tap:button1");
        EXPECT_LT(info.stamina, onePractice);
        EXPECT_FALSE(game.shows("PracticeSugoroku"));
        EXPECT_NEAR(double(info.currentTime), double(serverTime), 10000) << "it costs the next one too";
    }
    clockError = 599000;
    info.stamina = 3 * onePractice;
    steps("tap:startBtn");
    EXPECT_EQ(info.stamina / onePractice, 2);
    EXPECT_TRUE(info.practiceFlag);
}

TEST_F(BoardTest, stepCardsFixTheRollAndTheStartGivesOneBack)
{
    withEmptySquares(4);
    withStepCard(6);
    steps("tap:startBtn");
    useFirstCard();
    EXPECT_EQ(field().token().place(), 2);
    EXPECT_EQ(game.text("diceBtn.restTxt"), "4");
    EXPECT_FALSE(practice.stepStart);
    useFirstCard();
    EXPECT_EQ(game.text("diceBtn.restTxt"), "4");
    EXPECT_TRUE(practice.stepStart);
    EXPECT_EQ(practice.stepCount, 12);

    steps("tap:diceBtn wait:0 tap:cardBtn wait:0.3");
    EXPECT_FALSE(game.shows("PracticeUseCard"));
    EXPECT_EQ(practice.useCard, Value::list({Value{{"bid", 706}, {"count", 2}}}));
    EXPECT_EQ(practice.userCard[0]["count"].integer(), 1);
}

TEST_F(BoardTest, aDieThatLiesStillKeepsItsFace)
{
    withEmptySquares(40);
    steps("tap:startBtn");
    constexpr int paces = 4; // at which a die may roll
    for (int pace = 0; pace < paces; ++pace) {
        steps(QString("lot:%1 tap:diceBtn wait:0").arg(pace));
        const Clip& die = game.part("diceBtn.mc");
        ASSERT_TRUE(game.waitFor([&] { return die.y() == 0; }, 1s));
        const int face = die.currentFrame();
        game.wait(0.4s);
        EXPECT_EQ(die.currentFrame(), face);
        game.wait(4s); // until the next roll is possible
    }
}

TEST_F(BoardTest, cardsThatDoNotFitAreKept)
{
    steps("tap:startBtn");
    const Value unfit[]
        = {{{"step", 7}}, {{"step", -1}}, {{"kind", "sta_pass"}, {"is_gk", 2}}, {{"kind", "stk_power"}, {"is_gk", 1}}};
    for (Value card : unfit) {
        card.set("count", 1);
        practice.userCard = Value::list({card});
        useFirstCard();
        EXPECT_EQ(game.text("AlertBox.messageTxt"), "このカードは現在使えません。");
        steps("tap:button1 tap:PracticeUseCard.closeBtn");
        EXPECT_EQ(practice.useCard.size(), 0);
    }

    practice.userCard = Value::list({Value{{"bid", 1}, {"count", 1}, {"kind", "stk_power"}, {"is_gk", 0}}});
    useFirstCard();
    EXPECT_EQ(practice.userCard.size(), 0);
    EXPECT_EQ(game.part<>("PracticeSugoroku.statusBox").childCount(), 1);
    EXPECT_EQ(field().squares().front().kind, "start");
    EXPECT_EQ(field().squares().back().kind, "corch_kiso");
    EXPECT_EQ(field().squares().back().upKind, "stk_power");
}

TEST_F(BoardTest, aTapCountsTheRestOfAGainAtOnce)
{
    changeReply([](Value& reply) {
        reply.set("count", Value::list({poolEntry("stk_power", 99)}));
        reply.set("practice_rate", 100);
    });
    const auto points = [this] {
        return PracticeStatus::pointsOfStep * practice.status["power"].integer()
            + practice.statusPoint["power"].integer();
    };
    const qint64 before = points();
    steps("tap:startBtn tap:diceBtn tap:pBtn until:fever wait:1");
    const qint64 gain = practice.plusStatusPoint["power"].integer();
    EXPECT_GT(points(), before);
    EXPECT_LT(points(), before + gain);

    steps("tap:568,400 wait:0.6");
    EXPECT_EQ(points(), before + gain);
    EXPECT_EQ(game.text("statusTxt"), practice.status["power"].text());
    EXPECT_FALSE(game.shows("fever"));
    EXPECT_TRUE(game.shows("diceBtn"));
}

TEST_F(BoardTest, aFailedWriteIsSentAgainAndCountsOnce)
{
    withEmptySquares(40);
    practice.statusUp[1] = "stk_power";
    const qint64 money = moneyInWorld();
    steps("tap:startBtn");
    practice.plusMoney = 100;
    game.line->fail(writeCommand, "fault");
    for (int roll = 0; roll < 5; ++roll)
        steps("tap:diceBtn wait:4");
    steps("wait:4 tap:button1");
    for (const auto& [way, answer] : {std::pair{"18", "button1"}, {"silence", "button2"}}) {
        game.line->recover();
        game.line->fail(writeCommand, way);
        steps(QString("tap:retryBtn wait:31 tap:%1 wait:1").arg(answer));
    }
    game.line->recover();
    steps("tap:retryBtn");
    EXPECT_TRUE(game.shows("PracticeResultScene"));

    const std::vector<Value> writes = game.server.callsOf(writeCommand);
    ASSERT_EQ(writes.size(), 4u);
    EXPECT_EQ(writes, std::vector(4, writes[0]));
    EXPECT_EQ(writes[1]["selected_menu"], Value::list({"power"}));
    EXPECT_FALSE(writes[1].contains("friend_uid"));
    game.server.perform(writeCommand, writes[1]);
    EXPECT_EQ(moneyInWorld(), money + 100 - 30);
}

TEST_F(BoardTest, backgroundsAreModulesFromTheDeviceOrPictures)
{
    changeReply([](Value& reply) { reply.edit("back").set("front", "/sugoroku/p-gift.png"); });
    steps("tap:startBtn");
    EXPECT_NEAR(field().part("boxFront").width(), 180, 1);
    EXPECT_GE(field().part("boxBack").width(), BoardField::size.width());

    const Ref<ModuleLoaderUtil> again = make<ModuleLoaderUtil>();
    again->loadurl("http://nowhere", "/sugoroku/back_basic.svg", {});
    EXPECT_EQ(again->childCount(), 1);
}

TEST_F(BoardTest, beginsWithoutThePicturesThatDoNotCome)
{
    KeyValueStore::deletePictures(FileDeletion::AtOnce);
    Platform::instance().http = make<StalledPictures>(game.line);
    steps("tap:startBtn wait:16");
    EXPECT_TRUE(game.reaches("diceBtn"));
    Platform::instance().http = game.line;
    game.wait(10s);
    EXPECT_GE(field().part("boxBack").width(), BoardField::size.width());
}

TEST(StreakTest, outlivesADatabaseThatCanNotBeRead)
{
    Game game{Game::usedDevice()};
    SocialInfo::instance().userTable->set({{"wins", 12}});
    game.restart();
    takeSteps(game, {"login", "scene:practice", "scene:city", "scene:practice", "tap:basicBtn", "tap:nextBtn"});
    SocialInfo::instance().db->execute({}, {}, "ALTER TABLE user_data RENAME TO out_of_reach");
    takeSteps(game, {"tap:startBtn"});
    EXPECT_TRUE(game.shows("PracticeSugoroku"));
    EXPECT_EQ(PracticeConfig::instance().wins, 12);
}
