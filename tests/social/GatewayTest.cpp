#include "amf/Remoting.h"
#include "desktop/QtHttp.h"
#include "platform/Platform.h"
#include "server/HttpServer.h"
#include "social/AlertBox.h"
#include "social/SceneNavigator.h"
#include "social/Screen.h"
#include "social/SocialInfo.h"
#include "social/payment/PurchaseService.h"
#include "tests/harness/EventLoop.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const QString command = "DOZID.readHelpAgreement";
const QString change = "DOZID.writeSomething";

// Writes down how a call ends.
struct Caller : Object {
    void call(const Value& args = Value::record(), const QString& name = command, CallMode mode = CallMode::Plain)
    {
        SocialInfo::instance().amfService({this, [this](const Value& reply) { ends.append(reply["content"].text()); }},
            {this, [this] { ends.append("fault"); }}, name, args, {this, [this] { ends.append("end"); }}, mode);
    }

    QStringList ends;
};

// Connects the game to its server through a real socket.
struct SocketHttp : Http {
    explicit SocketHttp(LocalServer& local) : server(local) {}

    Ref<HttpRequest> get(const QUrl& address, Done done) override { return http->get(onSocket(address), done); }
    Ref<HttpRequest> post(const QUrl& address, const QByteArray& type, const QByteArray& body, Done done) override
    {
        return http->post(onSocket(address), type, body, done);
    }
    QUrl onSocket(const QUrl& address) const { return server.address().resolved(QUrl(address.path().mid(1))); }

    const HttpServer server;
    const Ref<QtHttp> http = make<QtHttp>();
};

// A server that writes the array of its reply as a record, with the indexes as keys.
struct KeyedHttp : Http {
    Ref<HttpRequest> get(const QUrl&, Done) override { return {}; }
    Ref<HttpRequest> post(const QUrl&, const QByteArray&, const QByteArray& body, Done done) override
    {
        const Value reply{{"0", 1}, {"1", {{"content", "rules"}}}};
        const QByteArray answer
            = encodeRemoting({{decodeRemoting(body).value().at(0).response + "/onResult", {}, reply}});
        after(0.1s, {this, [=] { done({200, answer, {}}); }});
        return make<HttpRequest>();
    }
};

} // namespace

class GatewayTest : public testing::Test {
protected:
    GatewayTest()
    {
        game.server.reply(command, {{"content", "rules"}});
        game.server.reply(change, {{"content", "changed"}});
    }

    Game game;
    const Ref<Caller> caller = make<Caller>();
};

// However a call fails, the user can go on playing.
class FailureTest : public GatewayTest, public testing::WithParamInterface<bool> {};

INSTANTIATE_TEST_SUITE_P(DirectAndOverASocket, FailureTest, testing::Bool());

TEST_P(FailureTest, leavesAScreenThatWorks)
{
    const bool overSocket = GetParam();
    if (overSocket)
        Platform::instance().http = make<SocketHttp>(game.server);
    // A socket takes its own time, whatever the game's clock says.
    const auto waitFor = [&](const std::function<bool()>& arrived) {
        return overSocket ? runUntil(arrived) : (game.wait(0.1s), arrived());
    };
    LocalServer& server = game.server;
    const struct {
        const char* name;
        std::function<void()> fail;
        const char* message; // "": no dialog
        QStringList ends;
        bool answers = true;
    } cases[] = {
        {"refused", [&] { server.refuse(command, "メンテナンス中です。"); }, "メンテナンス中です。", {"end"}},
        {"refused without a word", [&] { server.refuse(command, ""); }, "接続失敗", {"end"}},
        {"fault", [&] { server.fault(command); }, "接続失敗", {"fault", "end"}},
        {"connection error", [&] { server.answerStatus(command, 18); }, "接続失敗", {"end"}},
        {"session over", [&] { server.answerStatus(command, 50); }, "セッションが切れました。", {"end"}},
        {"nothing to do", [&] { server.answerStatus(command, 0); }, "", {"end"}},
        {"unknown status", [&] { server.answerStatus(command, 2); }, "", {"end"}},
        {"rubbish", [&] { server.rubbish(command); }, "再接続しますか？", {"end"}, false},
        {"silence", [&] { server.silence(command); }, "再接続しますか？", {"end"}, false},
    };
    for (const auto& [name, fail, message, ends, answers] : cases) {
        SCOPED_TRACE(name);
        caller->ends.clear();
        SocialInfo::instance().startLoading();
        fail();
        caller->call();
        if (answers)
            ASSERT_TRUE(waitFor([&] { return !caller->ends.isEmpty(); }));
        else
            game.wait(31s);
        server.recover();
        if (*message) {
            EXPECT_EQ(game.text("AlertBox.messageTxt"), message);
            game.tap(answers ? "AlertBox.button1" : "AlertBox.button2");
        }
        EXPECT_EQ(caller->ends, ends);
        EXPECT_FALSE(game.shows("AlertBox"));
        EXPECT_FALSE(game.shows("Loading"));
        game.tap("SoccerTitle.ruleBtn");
        ASSERT_TRUE(waitFor([&] { return game.shows("Rule1"); }));
        game.tap("Rule1.returnBtn");
    }
}

TEST_F(GatewayTest, triesThreeTimesBeforeItAsks)
{
    game.server.silence(command);
    Value args{{"gid", 7}};
    caller->call(args);
    args.set("gid", 8); // does not change the call that was sent
    game.wait(5s);
    for (const size_t attempts : {1, 2, 3}) {
        EXPECT_EQ(game.server.callsOf(command).size(), attempts);
        game.wait(10s);
    }
    EXPECT_EQ(game.text("AlertBox.titleTxt"), "接続がタイムアウトしました。");
    game.server.recover();
    game.tap("AlertBox.button1");
    EXPECT_THAT(caller->ends, ElementsAre("rules"));
    for (const Value& sent : game.server.callsOf(command))
        EXPECT_EQ(sent["gid"].integer(), 7);
}

// A change is not resent by itself: the server may have carried it out.
TEST_F(GatewayTest, onlyTheUserSendsAChangeAgain)
{
    game.server.silence(change);
    caller->call({}, change);
    game.wait(29s);
    EXPECT_FALSE(game.shows("AlertBox"));
    game.wait(2s);
    EXPECT_EQ(game.server.callsOf(change).size(), 1u);
    game.server.recover();
    game.server.rubbish(change);
    game.tap("AlertBox.button1");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "処理が完了している場合があります。\nもう一度送信しますか？")
        << "at once: the line has ended";
    game.server.recover();
    game.wait(1s);
    game.tap("AlertBox.button1");
    EXPECT_THAT(caller->ends, ElementsAre("changed"));
    EXPECT_EQ(game.server.callsOf(change).size(), 3u);
}

TEST_F(GatewayTest, nobodyIsWarnedOfWhatCanNotBeDoneTwice)
{
    for (const QString harmless : {"DOZID.writeGetAccounts", "DOZID.writeShowAutoPractice", "DOZID.purchaseQN"}) {
        game.server.rubbish(harmless);
        caller->call({}, harmless);
        game.wait(31s);
        EXPECT_EQ(game.text("AlertBox.messageTxt"), "再接続しますか？") << harmless.toStdString();
        game.tap("AlertBox.button2");
    }
}

TEST_F(GatewayTest, whoTapsOnAndOnWhereHeHasPaidPaysOnce)
{
    for (const Seconds pause : {0.3s, 2.0s}) {
        game.server.rubbish(change);
        caller->call({}, change);
        game.wait(1s);
        const QPointF paid = game.pointOn("AlertBox.button1");
        const size_t calls = game.server.callsOf(change).size();
        for (int tap = 0; tap < 5; ++tap) {
            game.tapAt(paid);
            game.wait(pause);
        }
        EXPECT_EQ(game.server.callsOf(change).size(), calls + 1);
        game.part<AlertBox>("AlertBox").answer(true);
        EXPECT_TRUE(game.shows("AlertBox")) << "nor does the Return key agree";

        game.server.recover();
        caller->ends.clear();
        game.tap("AlertBox.button1");
        EXPECT_THAT(caller->ends, ElementsAre("changed"));
    }
}

TEST_F(GatewayTest, aChangeCountsHoweverLateItsAnswerComes)
{
    const std::pair<int, const char*> cases[]
        = {{11, nullptr}, {29, nullptr}, {33, "AlertBox.button1"}, {33, "AlertBox.button2"}};
    for (const auto& [seconds, button] : cases) {
        const size_t sent = game.server.callsOf(change).size();
        caller->ends.clear();
        game.line->slowness = seconds * framesPerSecond;
        caller->call({}, change);
        game.wait(Seconds(seconds + 1));
        game.line->slowness = 0;
        EXPECT_EQ(game.shows("AlertBox"), button != nullptr);
        if (button)
            game.tap(button);
        EXPECT_THAT(caller->ends, ElementsAre("changed"));
        EXPECT_EQ(game.server.callsOf(change).size(), sent + 1);
    }
}

TEST_F(GatewayTest, theBalanceIsReadAgainWhereItIsInDoubt)
{
    SocialInfo& info = SocialInfo::instance();
    info.seid = game.server.session();
    std::vector<qint64> balances;
    info.payment->onBalance = {caller.get(), [&](qint64 money) { balances.push_back(money); }};
    caller->call({}, change);
    game.wait(1s);
    EXPECT_THAT(balances, IsEmpty());
    game.server.fault(change);
    caller->call({}, change);
    game.wait(1s);
    EXPECT_THAT(balances, ElementsAre(3480));
    game.tap("AlertBox.button1");
    game.server.recover();
    game.server.rubbish(change);
    caller->call({}, change);
    game.wait(1s);
    game.server.recover();
    game.tap("AlertBox.button1");
    EXPECT_THAT(caller->ends, ElementsAre("changed", "fault", "end", "changed"));
    EXPECT_THAT(balances, ElementsAre(3480, 3480));
}

TEST_F(GatewayTest, callsThatOvertakeTheBalanceHaveItReadAfterwards)
{
    SocialInfo& info = SocialInfo::instance();
    info.seid = game.server.session();
    std::vector<qint64> balances;
    info.payment->onBalance = {caller.get(), [&](qint64 money) { balances.push_back(money); }};
    const Handler<const Value&> next{caller.get(), [&] { caller->call(); }};
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"one that succeeds", [&] { caller->call({}, change); }},
        {"one that leads to the next", [&] { info.amfService(next, {}, change, {}); }},
        {"one whose asker leaves", [&] { game.server.silence(command), make<Caller>()->call(); }},
        {"one that fails", [&] { game.server.fault(command), caller->call(); }},
    };
    for (const auto& [name, overtake] : cases) {
        SCOPED_TRACE(name);
        balances.clear();
        game.server.fault(change);
        game.server.silence("DOZID.readGoodsQNList");
        caller->call({}, change);
        game.wait(1s);
        game.server.recover();
        overtake();
        game.wait(1s);
        EXPECT_THAT(balances, ElementsAre(3480));
    }
}

// The affected data is read again in the background, however long the line stays broken.
TEST_F(GatewayTest, whatALostChangeMayHaveAlteredIsReadAsSoonAsTheLineIsBack)
{
    SocialInfo& info = SocialInfo::instance();
    info.seid = game.server.session();
    const Handler<> read(caller.get(), [&] { caller->call(); });
    info.amfService({}, {}, change, {}, {caller.get(), [&] { info.readInBackground(read); }}, CallMode::Loading);
    game.line->fail(LocalServer::everyCommand, "lost");
    game.wait(1s);
    game.tap("AlertBox.button2");
    game.wait(40s);
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_FALSE(info.loadingFlag());
    EXPECT_THAT(caller->ends, IsEmpty());
    game.line->recover();
    game.wait(20s);
    EXPECT_THAT(caller->ends, ElementsAre("rules"));
    info.readInBackground(read); // while no call is under way
    game.wait(1s);
    EXPECT_THAT(caller->ends, ElementsAre("rules", "rules"));
}

// The second attempt may be refused only because the first was carried out.
TEST_F(GatewayTest, aChangeThatFailsTheSecondTimeLeadsHomeUnlessItsScreenHasAWayOn)
{
    game.logIn();
    for (const bool hasWayOn : {false, true}) {
        SocialInfo::instance().moveScene(Scene::city);
        game.settle();
        game.line->fail(change, "lost");
        SocialInfo::instance().amfService(
            {}, {}, change, {}, hasWayOn ? Handler<>(caller.get(), [] {}) : Handler<>(), CallMode::Loading);
        game.wait(1s);
        game.line->recover();
        game.server.refuse(change, "すでに変更されています。");
        game.tap("AlertBox.button1");
        game.tap("AlertBox.button1");
        EXPECT_EQ(game.shows("GroundMain"), !hasWayOn);
    }
}

// This happens when a purchase is approved while the store sells the next one.
TEST_F(GatewayTest, aCallWithoutAnIndicatorLeavesThatOfOthers)
{
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    game.server.fault("DOZID.purchaseQN");
    caller->call({}, "DOZID.purchaseQN", CallMode::NoIndicator);
    game.wait(1s);
    EXPECT_THAT(caller->ends, ElementsAre("fault", "end"));
    EXPECT_TRUE(info.loadingFlag());
}

// The game reads the balance unasked, and the screen may still hold what the user has made: a failure must not disturb
// them.
TEST_F(GatewayTest, theBalanceThatCannotBeReadAgainIsNoNews)
{
    SocialInfo& info = SocialInfo::instance();
    info.seid = game.server.session();
    info.payment->onBalance = {caller.get(), [](qint64) {}};
    game.server.fault(change);
    game.server.fault("DOZID.readGoodsQNList");
    caller->call({}, change);
    game.wait(1s);
    game.tap("AlertBox.button1");
    game.wait(40s);
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_FALSE(info.loadingFlag());
    EXPECT_THAT(caller->ends, ElementsAre("fault", "end"));
}

TEST_F(GatewayTest, aReplyMayNameItsPlaces)
{
    const Ref<Http> line = std::exchange(Platform::instance().http, make<KeyedHttp>());
    caller->call();
    game.wait(1s);
    EXPECT_THAT(caller->ends, ElementsAre("rules"));
    Platform::instance().http = line;
}

TEST_F(GatewayTest, callsWaitTheirTurn)
{
    game.server.silence(command);
    caller->call();
    caller->call();
    game.wait(5s);
    EXPECT_EQ(game.server.callsOf(command).size(), 1u);
    game.server.recover();
    game.wait(6s);
    EXPECT_THAT(caller->ends, ElementsAre("rules", "rules"));
}

TEST_F(GatewayTest, nobodyWaitsForAQueryWhoseAskerHasLeft)
{
    const Ref<Caller> gone = make<Caller>();
    game.server.silence(command);
    gone->call();
    gone->call();
    game.wait(1s);
    gone->endLife();
    game.server.recover();
    caller->call();
    game.wait(0.1s);
    EXPECT_THAT(caller->ends, ElementsAre("rules"));
    EXPECT_EQ(game.server.callsOf(command).size(), 2u);
}

TEST_F(GatewayTest, aQueryWhoseAskerHasLeftEndsInSilence)
{
    for (const bool isRefused : {false, true}) {
        const size_t sent = game.server.callsOf(command).size();
        isRefused ? game.server.refuse(command, "メンテナンス中です。") : game.server.silence(command);
        SocialInfo::instance().startLoading();
        caller->call();
        caller->endLife();
        game.wait(31s);
        EXPECT_EQ(game.server.callsOf(command).size(), sent + 1);
        EXPECT_FALSE(game.shows("AlertBox"));
        EXPECT_FALSE(game.shows("Loading"));
    }
    const Ref<Caller> leaving = make<Caller>();
    game.server.silence(command);
    leaving->call();
    caller->call(); // already waits when the other caller leaves
    game.server.recover();
    leaving->endLife();
    game.wait(0.5s);
    EXPECT_THAT(caller->ends, ElementsAre("rules"));
}

TEST_F(GatewayTest, theIndicatorStaysAsLongAsSomebodyWaits)
{
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    info.amfService({}, {}, change, {});
    game.wait(1s);
    EXPECT_TRUE(info.loadingFlag()) << "nobody has waited for that one";
    EXPECT_FALSE(game.server.callsOf(change).at(0).isNothing()) << "no arguments are an empty record";

    info.amfService({caller.get(), [] {}}, {}, change, {});
    caller->endLife();
    game.wait(1s);
    EXPECT_FALSE(info.loadingFlag());

    game.server.answerStatus(change, 0);
    game.server.silence(command);
    info.startLoading();
    info.amfService({}, {}, change, {});
    caller->call(); // knows nothing of the indicator
    game.wait(1s);
    EXPECT_TRUE(info.loadingFlag());
    game.server.recover();
    game.wait(10s);
    EXPECT_FALSE(info.loadingFlag());
}

// A call that is sent in the next user's session would do harm.
TEST_F(GatewayTest, nothingIsSentForAUserWhoHasLeft)
{
    game.logIn();
    for (const Seconds wait : {1s, 31s}) { // after 31 s a dialog offers to send the call again
        const size_t sent = game.server.callsOf(command).size();
        game.server.silence(command);
        caller->call();
        caller->call();
        game.wait(wait);
        SocialInfo::instance().returnTitle();
        EXPECT_FALSE(game.shows("AlertBox"));
        game.server.recover();
        game.logIn();
        game.wait(31s);
        EXPECT_EQ(game.server.callsOf(command).size(), sent + (wait > 10s ? 3 : 1));
        EXPECT_THAT(caller->ends, IsEmpty());
    }
}

TEST_F(GatewayTest, aConnectionErrorLeadsHomeOnceThereIsOne)
{
    game.logIn();
    SocialInfo::instance().moveScene(Scene::city);
    game.server.answerStatus(command, 18);
    caller->call();
    game.wait(1s);
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "接続エラーが発生致しましたので、グラウンドに戻ります。");
    game.tap("AlertBox.button1");
    EXPECT_TRUE(game.shows("GroundMain"));
}

TEST_F(GatewayTest, anExpiredSessionIsToldOnce)
{
    game.logIn();
    game.server.answerStatus(command, 50);
    caller->call();
    caller->call();
    game.wait(1s);
    game.tap("AlertBox.button1");
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_TRUE(game.shows("SoccerTitle"));
    EXPECT_EQ(game.server.callsOf(command).size(), 1u);
    game.logIn();
    EXPECT_TRUE(game.shows("GroundMain"));
}

// Questions end with the session. Messages stay, as they may concern money, but each is shown only once.
TEST_F(GatewayTest, whatIsToldOutlivesTheSession)
{
    game.logIn();
    game.server.answerStatus(command, 50);
    caller->call();
    game.wait(1s);
    ask("購入しますか？", {caller.get(), [] {}});
    tell("購入に失敗しました。");
    tell("購入に失敗しました。");
    game.tap("AlertBox.button1");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "購入に失敗しました。");
    game.tap("AlertBox.button1");
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_TRUE(game.shows("SoccerTitle"));
}

TEST_F(GatewayTest, theWayIntoTheGameIsNotCutShort)
{
    SocialInfo& info = SocialInfo::instance();
    info.changeAccount("local-player", {});
    game.tap("SoccerTitle.titleMc");
    game.wait(20s);
    ASSERT_TRUE(game.shows("Tutorial"));
    game.server.answerStatus(command, 18);
    caller->call();
    game.wait(1s);
    game.tap("AlertBox.button1");
    EXPECT_TRUE(game.shows("Tutorial"));
    EXPECT_EQ(info.scenes().currentScene(), "");
}
