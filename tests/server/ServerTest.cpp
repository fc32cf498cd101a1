#include "amf/Remoting.h"
#include "base/SourcePath.h"
#include "server/DirectHttp.h"
#include "server/HttpServer.h"

#include <QFileInfo>
#include <QTemporaryDir>

#include <gmock/gmock.h>
#include <httplib.h>

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

const QString gatewayPath("/ptf/amfphp2.1/");
const QString home("DOZID.readGroundInfo");

QByteArray envelope(const QString& command, const Value& args = Value::record())
{
    return encodeRemoting({{command, "/1", Value::list({args})}});
}

// The one message that comes back; an empty one when there is no answer or no envelope in it.
RemotingMessage call(LocalServer& server, const QString& command, const Value& args = Value::record())
{
    const auto answers = decodeRemoting(server.answer(gatewayPath, envelope(command, args)).body);
    return answers && answers->size() == 1 ? answers->front() : RemotingMessage();
}

// A server folder with a few files of its own.
class Folder {
public:
    Folder(std::initializer_list<std::pair<const char*, const char*>> files)
    {
        for (const auto& [name, content] : files) {
            QDir(_folder.path()).mkpath(QFileInfo(name).path());
            QFile file(_folder.filePath(name));
            EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(content) >= 0);
        }
    }

    operator QDir() const { return QDir(_folder.path()); }

private:
    QTemporaryDir _folder;
};

} // namespace

TEST(Server, EveryReplyFileAnswersItsCommand)
{
    LocalServer server;
    const QDir replies(sourcePath("server/replies"));
    const QStringList files = replies.entryList({"*.json"});
    ASSERT_FALSE(files.isEmpty());
    for (const QString& file : files) {
        const RemotingMessage answer = call(server, "DOZID." + file.chopped(5));
        EXPECT_EQ(answer.target, "/1/onResult") << qPrintable(answer.body["description"].text());
    }
}

TEST(Server, ReadsWhatJsonCannotSay)
{
    const Folder folder{{"replies/readAll.json", R"({"$use": "players/ren", "rank": 3, "rate": 0.5,
            "hair": {"$items": [1, null], "path": "/hair/"}, "at": "{date+1d} 21:00:00 {now-2h}", "time": "{timestamp}"})"},
        {"replies/players/ren.json", R"({"name": "蓮", "rank": 1})"},
        {"replies/writeBuy.json", R"({"$status": 68, "payload": "資金が足りません。"})"}};
    LocalServer server(folder);
    const QDateTime before = QDateTime::currentDateTime();

    Value all = call(server, "DOZID.readAll").body[1];
    const QString at = all["at"].text();
    EXPECT_EQ(at.first(19), before.addDays(1).toString("yyyy-MM-dd 21:00:00"));
    const QDateTime earlier = QDateTime::fromString(at.last(19), "yyyy-MM-dd hh:mm:ss");
    EXPECT_NEAR(earlier.secsTo(before), 7200, 5);
    EXPECT_NEAR(all["time"].integer(), before.toSecsSinceEpoch(), 5);

    Value hair = Value::list({1, nullptr});
    hair.set("path", "/hair/");
    all.remove("at");
    all.remove("time");
    EXPECT_EQ(all["hair"], hair);
    EXPECT_EQ(all["rate"], Value(0.5));
    EXPECT_EQ(all["rank"], Value(3));
    EXPECT_EQ(all["name"], Value("蓮"));
    EXPECT_EQ(call(server, "DOZID.writeBuy").body, Value::list({68, "資金が足りません。"}));
}

TEST(Server, NamesWhatIsWrongWithAReply)
{
    const Folder folder{
        {"secret.json", "{}"}, {"replies/broken.json", "{\"a\": }"}, {"replies/lost.json", R"({"$use": "x"})"}};
    LocalServer server(folder);
    const std::pair<const char*, const char*> cases[]
        = {{"DOZID.readNew", "replies/readNew.json"}, {"DOZID.broken", "broken.json is broken at byte 7"},
            {"DOZID.lost", "replies/x.json"}, {"DOZID.../secret", "is no command"}, {"readNew", "is no command"}};
    for (const auto& [command, problem] : cases) {
        const RemotingMessage answer = call(server, command);
        EXPECT_EQ(answer.target, "/1/onStatus") << command;
        EXPECT_THAT(answer.body["description"].text().toStdString(), HasSubstr(problem));
    }
}

TEST(Server, RepliesAndFailsAsTold)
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

TEST(Server, DeliversInOrderWithoutASocket)
{
    struct Client : Object {
        std::vector<QByteArray> bodies;
        Ref<HttpRequest> next;
    };
    const Folder folder{{"data/a.txt", "a"}, {"data/b.txt", "b"}, {"data/c.txt", "c"}};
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

TEST(Server, ServesOverHttp)
{
    const Folder folder{{"data/sound/a.mp3", "tune"}, {"secret.txt", "x"}, {"replies/readOne.json", R"({"one": 1})"}};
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

    server.silence("DOZID.readOne");
    client.set_read_timeout(10ms);
    for (int i = 0; i < 12; ++i) // silent requests must not use the server up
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
