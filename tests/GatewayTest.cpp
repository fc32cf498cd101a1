#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

const QString command = "DOZID.readHelpAgreement";

// Writes down how a call ends.
struct Caller : Object {
    void call(const Value& args = Value::record())
    {
        SocialInfo::instance().amfService({this, [this](const Value& reply) { ends.append(reply["content"].text()); }},
            {this, [this] { ends.append("fault"); }}, command, args, {this, [this] { ends.append("end"); }});
    }

    QStringList ends;
};

} // namespace

class GatewayTest : public testing::Test {
protected:
    GatewayTest() { game.server.reply(command, {{"content", "rules"}}); }

    Game game;
    const Ref<Caller> caller = make<Caller>();
};

// Whatever the server does, the user learns of it and goes on playing.
TEST_F(GatewayTest, everyFailureLeavesAScreenThatWorks)
{
    LocalServer& server = game.server;
    const struct {
        const char* name;
        std::function<void()> fail;
        const char* message; // "": nothing to tell
        QStringList ends;
    } cases[] = {
        {"refused", [&] { server.refuse(command, "メンテナンス中です。"); }, "メンテナンス中です。", {"end"}},
        {"fault", [&] { server.fault(command); }, "接続失敗", {"fault", "end"}},
        {"connection error", [&] { server.answerStatus(command, 18); },
            "接続エラーが発生致しましたので、グラウンドに戻ります。", {"end"}},
        {"session over", [&] { server.answerStatus(command, 50); }, "セッションが切れました。", {"end"}},
        {"nothing to do", [&] { server.answerStatus(command, 0); }, "", {"end"}},
        {"unknown status", [&] { server.answerStatus(command, 2); }, "", {"end"}},
        {"rubbish", [&] { server.rubbish(command); }, "再接続しますか？", {"end"}},
        {"silence", [&] { server.silence(command); }, "再接続しますか？", {"end"}},
    };
    for (const auto& [name, fail, message, ends] : cases) {
        SCOPED_TRACE(name);
        caller->ends.clear();
        SocialInfo::instance().startLoading();
        fail();
        caller->call();
        game.wait(31s);
        server.recover();
        if (*message) {
            EXPECT_EQ(game.text("AlertBox.messageTxt"), message);
            const bool asksToRetry = game.shows("AlertBox.button2");
            game.tap(asksToRetry ? "AlertBox.button2" : "AlertBox.button1");
        }
        EXPECT_EQ(caller->ends, ends);
        EXPECT_FALSE(game.shows("AlertBox"));
        EXPECT_FALSE(game.shows("Loading"));
        game.tap("SoccerTitle.ruleBtn");
        EXPECT_TRUE(game.shows("Rule1"));
        game.tap("Rule1.returnBtn");
    }
}

TEST_F(GatewayTest, triesThreeTimesBeforeItAsks)
{
    game.server.silence(command);
    Value args{{"gid", 7}};
    caller->call(args);
    args.set("gid", 8); // the caller's own business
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
