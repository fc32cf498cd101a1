#include "amf/Remoting.h"
#include "server/DirectHttp.h"
#include "server/HttpServer.h"
#include "tests/server/ServerFolder.h"

#include <gmock/gmock.h>
#include <httplib.h>

using namespace std::chrono_literals;
using testing::ElementsAre;

namespace {

const QString gatewayPath("/ptf/amfphp2.1/");
const QString home("DOZID.readGroundInfo");

QByteArray envelope(const QString& command, const Value& args = Value::record())
{
    return encodeRemoting({{command, "/1", Value::list({args})}});
}

// Returns the only message of the answer, or an empty one if there is no answer or no envelope in it.
RemotingMessage call(LocalServer& server, const QString& command, const Value& args = Value::record())
{
    const auto answers = decodeRemoting(server.answer(gatewayPath, envelope(command, args)).body);
    return answers && answers->size() == 1 ? answers->front() : RemotingMessage();
}

} // namespace

TEST(ServerTest, repliesAndFailsAsTold)
{
    LocalServer server;
    Value info = server.payload(home);
    info.edit("galaxy").set("progress", 30);
    server.reply(home, info);
    server.handle(
        "DOZID.writeCount", [count = 0](const Value& args) mutable { return count += int(args["by"].integer()); });
    EXPECT_EQ(call(server, home).body, Value::list({1, info}));
    call(server, "DOZID.writeCount", {{"by", 2}});
    EXPECT_EQ(call(server, "DOZID.writeCount", {{"by", 3}}).body[1], Value(5));
    EXPECT_THAT(server.callsOf("DOZID.writeCount"), ElementsAre(Value{{"by", 2}}, Value{{"by", 3}}));

    server.refuse(home, "満員です。");
    server.answerStatus(LocalServer::everyCommand, 50);
    EXPECT_EQ(call(server, home).body, Value::list({68, "満員です。"}));
    EXPECT_EQ(call(server, "DOZID.writeLogin").body, Value::list({50, nullptr}));
    server.fault(home);
    EXPECT_EQ(call(server, home).target, "/1/onStatus");
    server.silence(home);
    EXPECT_EQ(server.answer(gatewayPath, envelope(home)).status, 0);
    server.rubbish(home);
    const HttpAnswer rubbish = server.answer(gatewayPath, envelope(home));
    EXPECT_TRUE(rubbish.ok() && !decodeRemoting(rubbish.body));
    server.recover();
    EXPECT_EQ(call(server, home).body[1], info);
}

TEST(ServerTest, deliversInOrderWithoutASocket)
{
    struct Client : Object {
        std::vector<QByteArray> bodies;
        Ref<HttpRequest> next;
    };
    const ServerFolder folder{{"data/a.txt", "a"}, {"data/b.txt", "b"}, {"data/c.txt", "c"}};
    LocalServer server(folder);
    const auto http = make<DirectHttp>(server);
    const auto client = make<Client>();
    const Http::Done keep{client.get(), [&](const HttpAnswer& answer) { client->bodies.push_back(answer.body); }};
    const Http::Done ask{client.get(), [&] { client->next = http->get(QUrl("http://game/ptf/data/c.txt"), keep); }};

    server.silence("DOZID.readNothing");
    const auto silent = http->post(QUrl("http://game/ptf/amfphp2.1/"), {}, envelope("DOZID.readNothing"), keep);
    const auto first = http->get(QUrl("http://game/ptf/data/a.txt"), keep);
    auto dropped = http->get(QUrl("http://game/ptf/data/b.txt"), keep);
    const auto second = http->get(QUrl("http://game/ptf/data/b.txt"), ask);
    const auto third = http->get(QUrl("http://game/ptf/data/b.txt"), keep);
    dropped = nullptr;
    EXPECT_THAT(client->bodies, ElementsAre());
    http->deliver();
    EXPECT_THAT(client->bodies, ElementsAre("a", "b"));
    http->deliver();
    EXPECT_THAT(client->bodies, ElementsAre("a", "b", "c"));
}

TEST(ServerTest, servesOverHttp)
{
    const ServerFolder folder{{"data/sound/a.mp3", "tune"}, {"secret.txt", "x"},
        {"replies/readOne.json", R"({"$session": false, "one": 1})"}};
    LocalServer server(folder);
    auto http = std::make_unique<HttpServer>(server);
    httplib::Client client(http->address().toString().chopped(1).toStdString());
    const auto post = [&](const char* command) {
        return client.Post(qPrintable(gatewayPath), envelope(command).toStdString(), "application/x-amf");
    };

    EXPECT_EQ(client.Get("/ptf/data/sound/a.mp3")->body, "tune");
    for (const char* outside :
        {"/ptf/data/../secret.txt", "/ptf/data/%2e%2e/secret.txt", "/ptf/data/sound", "/secret.txt"})
        EXPECT_EQ(client.Get(outside)->status, 404) << outside;
    EXPECT_TRUE(HttpServer(server, http->address().port()).address().isEmpty());

    const auto fromAPage = client.Post(qPrintable(gatewayPath), {{"Origin", "https://elsewhere.example"}},
        envelope("DOZID.readOne").toStdString(), "text/plain");
    EXPECT_EQ(fromAPage->status, 403) << "a page in the user's browser could play for them";
    EXPECT_TRUE(server.callsOf("DOZID.readOne").empty());

    server.silence("DOZID.readOne");
    client.set_read_timeout(10ms);
    for (int i = 0; i < 12; ++i) // unanswered requests must not block the server
        EXPECT_FALSE(post("DOZID.readOne"));
    server.recover();
    client.set_read_timeout(5s);
    const auto answer = post("DOZID.readOne");
    ASSERT_TRUE(answer);
    EXPECT_EQ(
        decodeRemoting(QByteArray::fromStdString(answer->body))->front().body, Value::list({1, Value{{"one", 1}}}));

    server.silence("DOZID.readTwo");
    std::thread waiting([&] { EXPECT_FALSE(post("DOZID.readTwo")); });
    while (server.callsOf("DOZID.readTwo").empty())
        std::this_thread::sleep_for(1ms);
    http = nullptr; // cuts the waiting client off
    waiting.join();
}
