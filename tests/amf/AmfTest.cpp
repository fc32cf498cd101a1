#include "amf/Amf3.h"
#include "amf/AmfConnector.h"
#include "amf/Remoting.h"
#include "base/SourcePath.h"
#include "base/Trace.h"
#include "platform/Platform.h"
#include "tools/fuzz/AmfFuzz.cpp" // what must hold for any bytes

#include <QDirIterator>
#include <QFileInfo>

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Case {
    const char* bytes; // in hexadecimal
    Value value;
};

QByteArray bytesOf(const char* hexadecimal)
{
    return QByteArray::fromHex(hexadecimal);
}

Value wrap(Value value, int levels)
{
    for (int i = 0; i < levels; ++i)
        value = Value::list({value});
    return value;
}

TEST(Amf3Test, writesAndReads)
{
    const Value shared = Value::list({1});
    const Case cases[] = {
        {"01", nullptr},
        {"02", false},
        {"03", true},
        {"047f", 127},
        {"048100", 128},
        {"04818000", 1 << 14},
        {"0480c08000", 1 << 21},
        {"04bfffffff", (1 << 28) - 1},
        {"04ffffffff", -1},
        {"04c0808000", -(1 << 28)},
        {"0541b0000000000000", double(1 << 28)},
        {"0601", ""},
        {"060de697a5e69cac", "日本"},
        {"0c050001", bytesOf("0001")},
        {"0801427d1a94a2000000", QDateTime::fromMSecsSinceEpoch(2'000'000'000'000)},
        {"090101", Value::list()},
        {"0905010603610600", Value::list({"a", "a"})},
        {"0901036104010362060101", {{"a", 1}, {"b", ""}}},
        {"090303610401010402", Value::list({2}, {{"a", 1}})},
        {"09050109030104010902", Value::list({shared, shared})},
    };
    for (const auto& [bytes, value] : cases) {
        SCOPED_TRACE(bytes);
        EXPECT_EQ(encodeAmf3(value).toHex(), bytes);
        EXPECT_EQ(decodeAmf3(bytesOf(bytes)), value);
    }
    EXPECT_EQ(encodeAmf3(1 << 28), encodeAmf3(double(1 << 28))) << "too large for an integer";
    EXPECT_EQ(decodeAmf3(encodeAmf3(300'000'000))->text(), "300000000") << "though it comes back as a double";
}

TEST(Amf3Test, keepsALeadingByteOrderMark)
{
    EXPECT_EQ(decodeAmf3(bytesOf("0609efbbbf61"))->text(), QChar(0xfeff) + QString("a"));
}

TEST(Amf3Test, listsWithGapsHaveItems)
{
    const Value fromOne{{"1", "a"}, {"2", "b"}, {"5", "c"}, {"count", 3}};
    const Value withGap = Value::list({"a"}, {{"count", 3}, {"2", "b"}, {"5", "c"}});
    for (const Value& sent : {fromOne, withGap}) {
        Value list = *decodeAmf3(encodeAmf3(sent));
        EXPECT_EQ(list, sent);
        EXPECT_THAT(std::vector(list.begin(), list.end()), ElementsAre("a", "b", "c"));
        EXPECT_EQ(list.size(), 3);
        EXPECT_EQ(list[2], "b");
        EXPECT_TRUE(list[3].isNothing());
        list.edit(5) = "d";
        list.removeItem(2);
        list.append("e");
        EXPECT_EQ(list, Value::list({"a", "d", "e"}));
    }
}

// Other writers of the format may send these.
TEST(Amf3Test, readsEveryType)
{
    const Value player{{"name", "a"}, {"age", 1}};
    const Case cases[] = {
        {"00", nullptr}, {"07093c612f3e", "<a/>"}, {"0b093c612f3e", "<a/>"}, {"0801fff8000000000000", QDateTime()},
        // Players: one of a class, another of the same class, the first again.
        {"090701 0a230350096e616d6507616765 0603610401 0a01 06060401 0a02", Value::list({player, player, player})},
        {"0a0b01 03610401 03620402 01", {{"a", 1}, {"b", 2}}}, // an object without a class
        {"0d0500 fffffffe 00000001", Value::list({-2, 1})}, {"0e0300 fffffffe", Value::list({0xfffffffeu})},
        {"0f0301 3ff8000000000000", Value::list({1.5})}, {"100500 0350 03 0401", Value::list({true, 1})},
        {"110700 0603610401 04070402 0901010403", {{"a", 1}, {"7", 2}}}, // a list can't name an entry
        {"090301 0900", Value::list({nullptr})},                         // a list that holds itself
    };
    for (const auto& [bytes, value] : cases)
        EXPECT_EQ(decodeAmf3(bytesOf(bytes)), value) << bytes;
}

TEST(Amf3Test, refusesWhatIsDamaged)
{
    const QByteArray whole = encodeAmf3({{"name", "太郎"}, {"skills", Value::list({1, 300, 0.5})},
        {"born", QDateTime()}, {"face", bytesOf("00ff")}, {"team", {{"name", "太郎"}}}});
    ASSERT_TRUE(decodeAmf3(whole));
    for (int size = 0; size < whole.size(); ++size)
        EXPECT_FALSE(decodeAmf3(whole.first(size))) << size;
    EXPECT_FALSE(decodeAmf3(whole + '\1'));

    const char* const cases[] = {
        "0600",         // a reference to an unknown text
        "0902",         // a reference to an unknown object
        "0a01",         // a reference to an unknown class
        "0a0701",       // an object that only its class can read
        "1201",         // an unknown type
        "09ffffffff01", // more items than bytes
        "0effffffff00", // more numbers than bytes
        "0cffffffff",   // a byte array beyond the end
    };
    for (const char* const bytes : cases)
        EXPECT_FALSE(decodeAmf3(bytesOf(bytes))) << bytes;
}

TEST(Amf3Test, limitsNesting)
{
    constexpr int limit = 128;
    EXPECT_EQ(decodeAmf3(encodeAmf3(wrap({}, limit))), wrap({}, limit));
    EXPECT_TRUE(encodeAmf3(wrap({}, limit + 1)).isEmpty());
    EXPECT_FALSE(decodeAmf3(bytesOf("090301").repeated(100'000) + '\1'));

    // A list of 100 levels, and another of 100 levels that has the first one at its bottom.
    const Value part = wrap({}, 100);
    EXPECT_TRUE(encodeAmf3(Value::list({part, wrap(part, 100)})).isEmpty());
    const QByteArray levels = bytesOf("090301").repeated(100);
    EXPECT_TRUE(decodeAmf3(bytesOf("090501") + levels + bytesOf("01") + levels + bytesOf("01")));
    EXPECT_FALSE(decodeAmf3(bytesOf("090501") + levels + bytesOf("01") + levels + bytesOf("0902")));
}

TEST(Amf3Test, refusesWhatIsFarLongerThanAnythingInTheGame)
{
    for (const int size : {5000, 5001}) {
        Value record = Value::record();
        for (int i = 0; i < size; ++i)
            record.set('a' + QString::number(i), i);
        for (const Value& sent : {Value::list(std::vector<Value>(size_t(size))), record})
            EXPECT_EQ(decodeAmf3(encodeAmf3(sent)).has_value(), size == 5000);
        EXPECT_EQ(decodeAmf3(encodeAmf3(QString(10 * size, u'文'))).has_value(), size == 5000);
    }
}

// Sends lists of empty objects: each takes three bytes, but fifty times as much in memory.
TEST(Amf3Test, keepsTinyPartsFromFillingTheMemory)
{
    const QByteArray objects = bytesOf("09ce1101 0a0b0101") + bytesOf("0a0101").repeated(4999);
    const auto lists
        = [&](int count) { return '\11' + QByteArray(1, char(2 * count + 1)) + '\1' + objects.repeated(count); };
    EXPECT_EQ(decodeAmf3(lists(4)).value_or(Value()).size(), 4);
    EXPECT_FALSE(decodeAmf3(lists(63)));
}

TEST(RemotingTest, writesCallsAndAnswers)
{
    const std::vector<RemotingMessage> messages{
        {"DOZID.read", "/1", Value::list({{{"a", 1}}})},
        {"/1/onResult", "", Value::list({1, "a"})},
    };
    const QByteArray bytes = bytesOf("0003 0000 0002"
                                     "000a 444f5a49442e72656164 0002 2f31 0000000d 0a00000001 11 09010361040101"
                                     "000b 2f312f6f6e526573756c74 0000 00000009 11 0905010401060361");
    EXPECT_EQ(encodeRemoting(messages).toHex(), bytes.toHex());

    const auto read = decodeRemoting(bytes + "\r\n");
    ASSERT_TRUE(read);
    ASSERT_EQ(read->size(), messages.size());
    for (size_t i = 0; i < messages.size(); ++i) {
        EXPECT_EQ(read->at(i).target, messages[i].target);
        EXPECT_EQ(read->at(i).response, messages[i].response);
        EXPECT_EQ(read->at(i).body, messages[i].body);
    }
    for (int size = 0; size < bytes.size(); ++size)
        EXPECT_FALSE(decodeRemoting(bytes.first(size))) << size;
    EXPECT_FALSE(decodeRemoting("<html></html>"));
    EXPECT_TRUE(encodeRemoting({{"DOZID.read", "/1", wrap({}, 1000)}}).isEmpty());
}

// The bytes were recorded between this client and a server with another AMF library. Each understood the other.
TEST(RemotingTest, agreesWithAnotherLibrary)
{
    const Value player{{"name", "葉山 蓮"}, {"age", 17}};
    const Value args{{"session_id", "abc"}, {"gid", 1 << 20}, {"minus", -5}, {"big", 6e9},
        {"list", Value::list({true, nullptr, player, player})}, {"name", "葉山 蓮"}, {"empty", ""},
        {"at", QDateTime::fromMSecsSinceEpoch(2'000'000'000'000)}, {"bytes", bytesOf("00ff")}};
    EXPECT_EQ(encodeRemoting({{"DOZID.echo", "/1", Value::list({args})}}).toHex(),
        "000300000001000a444f5a49442e6563686f00022f31000000810a000000011109011573657373696f6e5f6964"
        "06076162630767696404c080000b6d696e757304fffffffb076269670541f65a0bc0000000096c697374090901"
        "03010901096e616d650615e89189e5b1b120e893ae0761676504110109040c060e0b656d707479060105617408"
        "01427d1a94a20000000b62797465730c0500ff01");

    const Value same{{"name", "葉山 蓮"}, {"age", 17.0}};
    const Value result{
        {"players", Value::list({same, same, {{"name", "太郎"}, {"age", 0.5}}, {{"name", "太郎"}, {"level", 3.0}}})},
        {"names", Value::list({"葉山 蓮", "", true, nullptr})}, {"at", args["at"]},
        {"map", {{"a", 1.0}, {"b", Value::list({2.0})}}}, {"bytes", args["bytes"]}};
    const std::tuple<const char*, const char*, Value> answers[] = {
        {"000300000001000b2f322f6f6e526573756c7400000000000111090501053ff00000000000000a0b010f706c61"
         "796572730909010a0b01096e616d650615e89189e5b1b120e893ae07616765054031000000000000010a060a0b"
         "0102060de5a4aae9838e06053fe0000000000000010a230b436f616368020b6c6576656c060805400800000000"
         "00000b6e616d65730909010604060103010561740801427d1a94a2000000076d617009010361053ff000000000"
         "00000362090301054000000000000000010b62797465730c0500ff01",
            "/2/onResult", Value::list({1.0, result})},
        {"000300000001000b2f332f6f6e53746174757300022f3300000001110a0b0109636f646506195365727665722e"
         "4572726f72176465736372697074696f6e0613e5a38ae3828ce3819f01",
            "/3/onStatus", {{"code", "Server.Error"}, {"description", "壊れた"}}},
    };
    for (const auto& [bytes, target, body] : answers) {
        const auto read = decodeRemoting(bytesOf(bytes));
        ASSERT_TRUE(read);
        EXPECT_EQ(read->at(0).target, target);
        EXPECT_EQ(read->at(0).body, body);
    }
}

TEST(RemotingTest, readsAmf0)
{
    const Value record{{"a", true}};
    const Case cases[] = {
        {"00 3ff8000000000000", 1.5},
        {"02 0003 e697a5", "日"},
        {"0c 00000001 61", "a"},
        {"0f 00000004 3c612f3e", "<a/>"},
        {"05", nullptr},
        {"06", nullptr},
        {"0b 427d1a94a2000000 0000", QDateTime::fromMSecsSinceEpoch(2'000'000'000'000)},
        {"03 000161 0101 000009", record},
        {"10 000150 000161 0101 000009", record},
        {"08 00000001 000161 0101 000009", record},
        {"08 00000002 000130 05 000161 0101 000131 06 000009", Value::list({nullptr, nullptr}, {{"a", true}})},
        {"0a 00000003 03 000161 0101 000009 070001 11 0901036103 01", Value::list({record, record, record})},
    };
    for (const auto& [bytes, value] : cases) {
        SCOPED_TRACE(bytes);
        const auto read
            = decodeRemoting(bytesOf("0000 0001 000168 01 ffffffff 05 0001 0000 0000 ffffffff") + bytesOf(bytes));
        ASSERT_TRUE(read);
        EXPECT_EQ(read->at(0).body, value);
    }
}

TEST(AmfTest, replaysCorpus)
{
    QDirIterator files(sourcePath("tests/corpus/amf"), QDir::Files);
    ASSERT_TRUE(files.hasNext());
    while (files.hasNext()) {
        SCOPED_TRACE(files.next().toStdString());
        QFile file(files.filePath());
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        const QByteArray bytes = file.readAll();
        LLVMFuzzerTestOneInput(reinterpret_cast<const uint8_t*>(bytes.data()), size_t(bytes.size()));
    }
}

// Keeps what is posted until the test answers it.
class FakeHttp final : public Http {
public:
    Ref<HttpRequest> get(const QUrl&, Done) override { return nullptr; }

    Ref<HttpRequest> post(const QUrl&, const QByteArray&, const QByteArray& body, Done done) override
    {
        const auto request = make<Post>();
        request->message = decodeRemoting(body).value().at(0);
        request->done = done;
        posts.push_back(request);
        return request;
    }

    RemotingMessage message(size_t post) const { return posts.at(post)->message; }

    void answer(size_t post, const HttpAnswer& answer)
    {
        if (const Ref<Post> request = posts.at(post).get()) // otherwise it was dropped
            request->done(answer);
    }

    void answer(size_t post, const QString& kind, const Value& body)
    {
        if (posts.at(post))
            answer(post, {200, encodeRemoting({{message(post).response + kind, "", body}}), {}});
    }

private:
    struct Post final : HttpRequest {
        RemotingMessage message;
        Done done;
    };

    std::vector<Weak<Post>> posts;
};

class AmfConnectorTest : public testing::Test {
protected:
    struct Caller final : Object {
        void onSuccess(const Value& value) { heard.append("success " + value.text()); }
        void onFault(const Value& value) { heard.append("fault " + value.text()); }

        QStringList heard;
    };

    AmfConnectorTest() { Platform::instance().http = http; }
    ~AmfConnectorTest() override { Platform::instance().http = nullptr; }

    void load(const Value& ary = {{"session_id", "secret"}})
    {
        amf->load(ary, "", "DOZID.read", {caller.get(), &Caller::onSuccess}, {caller.get(), &Caller::onFault});
    }

    TraceCapture log;
    Ref<FakeHttp> http = make<FakeHttp>();
    Ref<Caller> caller = make<Caller>();
    Ref<AmfConnector> amf = make<AmfConnector>("http://game.example/gateway/");
};

TEST_F(AmfConnectorTest, sendsTheMethodWithOneArgument)
{
    const Value args{{"session_id", "secret"}};
    amf->connect();
    amf->load(args, "", "DOZID.read", {}, {});
    amf->write(args, "http://elsewhere.example/", "DOZID.read", {}, {});
    for (const size_t post : {0, 1}) {
        EXPECT_EQ(http->message(post).target, "DOZID.read");
        EXPECT_EQ(http->message(post).body, Value::list({args}));
    }
    EXPECT_NE(http->message(0).response, http->message(1).response);
}

TEST_F(AmfConnectorTest, givesEachAnswerToItsCall)
{
    amf->connect();
    for (int i = 0; i < 7; ++i)
        load();
    http->answer(1, "/onStatus", "b");
    http->answer(0, "/onResult", "a");
    EXPECT_THAT(caller->heard, ElementsAre("fault b", "success a"));

    caller->heard.clear();
    http->answer(2, {0, {}, "unreachable"});
    http->answer(3, {500, encodeRemoting({{http->message(3).response + "/onResult", "", 1}}), {}});
    http->answer(4, {200, "<html></html>", {}});
    http->answer(5, "0/onResult", 1); // the answer to some other call
    const QByteArray good = encodeRemoting({{http->message(6).response + "/onResult", "", 1}});
    http->answer(6, {200, good + QByteArray(8 << 20, '\n'), {}}); // too large
    EXPECT_THAT(caller->heard, IsEmpty());
}

TEST_F(AmfConnectorTest, abandonsCallsWhenClosed)
{
    amf->connect();
    load();
    amf->close();
    http->answer(0, "/onResult", "late");
    amf->connect();
    load();
    http->answer(1, "/onResult", "in time");
    EXPECT_THAT(caller->heard, ElementsAre("success in time"));
    EXPECT_THAT(log.lines, ElementsAre("Success: http://game.example/gateway/"));
}

TEST_F(AmfConnectorTest, logsWhatCannotBeSent)
{
    load();
    amf->connect();
    load(wrap("secret", 1000));
    make<AmfConnector>("file:///game/")->connect();
    EXPECT_THAT(log.lines,
        ElementsAre("accessData error:not connected", "Success: http://game.example/gateway/",
            "accessData error:the arguments cannot be encoded", "securityErrorHandler: not a web address"));
    EXPECT_THAT(caller->heard, IsEmpty());
}

} // namespace
