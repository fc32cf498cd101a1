// Tests what the device remembers of a practice when an answer gets lost or the program ends.
#include "info/PracticeConfig.h"
#include "platform/Platform.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "tests/harness/FullDevice.h"
#include "tests/harness/Steps.h"

#include <QDirIterator>

#include <gtest/gtest.h>

namespace {

const QString own = "local-player";
const QString other = "another-player";
const QString payCommand = "DOZID.writePay";
const QString writeCommand = "DOZID.writePracticeKai2";
const QString offer = "300QN$使用して、練習可能回数を10回に回復しますか？";

bool isReadableOnDevice(const QByteArray& text)
{
    for (QDirIterator files(Platform::instance().storage, QDirIterator::Subdirectories); files.hasNext();) {
        QFile file(files.next());
        if (file.open(QIODevice::ReadOnly) && file.readAll().contains(text))
            return true;
    }
    return false;
}

} // namespace

class LostAnswerTest : public testing::Test {
protected:
    void steps(const QString& text) { takeSteps(game, text.split(' ')); }

    // Restarts the program at any point and logs in.
    void logInAnew(const QString& account)
    {
        game.restart();
        SocialInfo::instance().changeAccount(account, {});
        SocialInfo::instance().tutorial = 0;
        steps("tap:titleMc");
        game.settle(); // a login that settles a refill takes longer
    }

    void askForRefill()
    {
        SocialInfo::instance().stamina = 0;
        steps("tap:plusCountBtn");
    }

    // Makes the server carry out the next payment after this many frames, although the answer fails.
    void carryOutPayment(int frames)
    {
        const size_t before = game.server.callsOf(payCommand).size();
        game.onFrame = [this, before, frames]() mutable {
            if (game.server.callsOf(payCommand).size() > before && frames-- == 0)
                game.server.perform(payCommand, {{"money", 300}});
        };
    }

    QString message() const { return game.text("AlertBox.messageTxt"); }
    int count() const { return game.text("panels.countTxt").toInt(); }
    qint64 money() const { return game.server.perform("DOZID.readPracticeInfo").payload["user"]["money"].integer(); }

    Game game{Game::usedDevice()};
};

TEST_F(LostAnswerTest, aRefillWithoutAnAnswerIsCreditedIfItWasPaid)
{
    steps("road:practice/types");
    for (const char* way : {"rubbish", "silence", "fault"}) {
        for (const bool isPaid : {true, false}) {
            SCOPED_TRACE(QString("%1, paid: %2").arg(way).arg(isPaid).toStdString());
            const qint64 before = money();
            game.line->fail(payCommand, way);
            askForRefill();
            if (isPaid)
                carryOutPayment(way == QString("fault") ? 0 : 3 * framesPerSecond);
            steps("tap:button1 wait:32");
            game.line->recover();
            if (way == QString("fault"))
                steps("tap:button1");
            EXPECT_EQ(game.shows("AlertBox"), isPaid || way != QString("fault"));
            if (game.shows("AlertBox")) {
                EXPECT_EQ(
                    message(), isPaid ? "練習可能回数が10回に回復しました。" : "練習可能回数を回復できませんでした。");
                steps("tap:button1");
            }
            EXPECT_EQ(count(), isPaid ? 10 : 0);
            EXPECT_EQ(game.text("panels.moneyTxt"), QString("%1QN$").arg(money()));
            EXPECT_EQ(money(), before - (isPaid ? 300 : 0));
        }
    }
}

TEST_F(LostAnswerTest, aFullDeviceGivesWhatWasPaid)
{
    steps("road:practice/types");
    const FullDevice full;
    for (const QString answer : {"", "fail:writePay=lost "}) {
        askForRefill();
        steps(answer + "tap:button1 tap:button1");
        EXPECT_EQ(count(), 10) << answer.toStdString();
    }
}

// Another device has spent what this one still shows.
TEST_F(LostAnswerTest, aRefusedRefillIsNoPaidOne)
{
    steps("road:practice/types");
    game.server.perform(payCommand, {{"money", money() - 100}});
    askForRefill();
    steps("tap:button1 tap:button1");
    EXPECT_EQ(game.text("panels.moneyTxt"), "100QN$");
    EXPECT_EQ(count(), 0);
    askForRefill();
    EXPECT_EQ(message(), offer);
}

// Money that is spent afterwards must not look like the refill's price.
TEST_F(LostAnswerTest, aRefillIsSettledAsSoonAsADeadLineIsBack)
{
    for (const bool isPaid : {false, true}) {
        steps("road:practice/types");
        game.line->fail(payCommand, "silence");
        askForRefill();
        steps("tap:button1 wait:1");
        game.line->fail(LocalServer::everyCommand, "silence");
        if (isPaid)
            game.server.perform(payCommand, {{"money", 300}});
        steps("wait:62 tap:button2 wait:1 recover wait:12");
        game.server.perform(payCommand, {{"money", 500}});
        steps("scene:practice");
        askForRefill();
        EXPECT_EQ(message() != offer, isPaid);
        game.restart();
    }
}

TEST_F(LostAnswerTest, aRefillThatWasPaidWhenTheProgramEndedWaitsForItsAccount)
{
    for (const bool isPaid : {false, true}) {
        steps("road:practice/types");
        game.line->fail(payCommand, "silence");
        askForRefill();
        steps("tap:button1 wait:1");
        if (isPaid)
            game.server.perform(payCommand, {{"money", 300}});
        game.line->recover();

        logInAnew(other);
        steps("scene:practice");
        askForRefill();
        EXPECT_EQ(message(), offer);
        logInAnew(own);
        steps("scene:practice");
        askForRefill();
        EXPECT_EQ(message() != offer, isPaid);
        if (!isPaid)
            game.restart();
    }
    const qint64 paid = money();
    steps("tap:button1 tap:button1");
    EXPECT_EQ(count(), 10);
    EXPECT_EQ(money(), paid);
    askForRefill();
    EXPECT_EQ(message(), offer);

    game.line->fail(payCommand, "silence");
    steps("tap:button1 wait:1");
    game.server.reply("DOZID.readGoodsQNList", {{"player", {{"money", paid + 5000}}}}); // paid, and a prize was added
    logInAnew(own);
    steps("scene:practice");
    askForRefill();
    EXPECT_NE(message(), offer);
}

TEST_F(LostAnswerTest, aRefillCountsAlsoIfTheServerIsStillChargingAtTheNextLogin)
{
    steps("road:practice/types");
    game.line->fail(payCommand, "silence");
    askForRefill();
    carryOutPayment(6 * framesPerSecond);
    steps("tap:button1 wait:1");
    game.line->recover();
    logInAnew(own);
    steps("scene:practice");
    askForRefill();
    EXPECT_NE(message(), offer);
}

TEST_F(LostAnswerTest, aBoardsResultOutlivesTheProgramAndTheSession)
{
    const struct {
        const char* name;
        const char* end;
        bool isSent;
        bool arrives;
    } cases[] = {
        {"ended during the celebration", "wait:1", false, false},
        {"ended before the answer", "fail:writePracticeKai2=silence wait:5", true, false},
        {"carried out, but not answered", "fail:writePracticeKai2=silence wait:5", true, true},
        {"the session is over", "fail:writePracticeKai2=50 wait:5", true, false},
    };
    for (const auto& [name, end, isSent, arrives] : cases) {
        SCOPED_TRACE(name);
        steps("road:practice/fourRolls");
        const qint64 before = money();
        PracticeConfig::instance().plusMoney = 100;
        PracticeConfig::instance().friendData = {{"uid", "a-friend"}};
        steps("tap:diceBtn until:complete " + QString(end));
        EXPECT_FALSE(isReadableOnDevice("a-friend")) << "anyone who knows an account's id can log in";
        if (arrives)
            game.server.perform(writeCommand, game.server.callsOf(writeCommand).back());
        game.line->recover();

        logInAnew(other);
        EXPECT_FALSE(game.shows("AlertBox"));
        logInAnew(own);
        if (isSent) {
            EXPECT_EQ(game.text("AlertBox.titleTxt"), "前回の練習の結果を確認できませんでした。");
            steps("tap:button1 wait:3");
        }
        EXPECT_EQ(message(), "前回の練習の結果を保存しました。");
        EXPECT_EQ(game.server.callsOf(writeCommand).back()["friend_uid"], Value("a-friend"));
        steps("tap:button1");
        EXPECT_EQ(money(), before + 100);
        logInAnew(own);
        EXPECT_FALSE(game.shows("AlertBox"));
        game.restart();
    }
}

TEST_F(LostAnswerTest, nobodyGivesUpABoardByTappingOnTheTitle)
{
    steps("road:practice/unconfirmed user:known");
    for (int i = 0; i < 8; ++i)
        steps("tap:438,402 wait:0.5");
    EXPECT_TRUE(game.shows("AlertBox"));
}
