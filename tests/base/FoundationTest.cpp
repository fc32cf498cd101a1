#include "base/Base64.h"
#include "base/Crypt.h"
#include "base/Trace.h"
#include "base/Value.h"
#include "debug/InstanceWatcher.h"
#include "platform/Folder.h"
#include "platform/Platform.h"
#include "platform/RemoveBackup.h"
#include "platform/Settings.h"
#include "qn/ane/Nend.h"
#include "qn/util/DateUtil.h"
#include "qn/util/ObjectUtil.h"

#include <QTemporaryDir>

#include <gmock/gmock.h>

using testing::ElementsAre;

// The enciphered texts were made with `openssl enc -bf-ecb`. It got each key twice in a row, which the cipher treats as
// the same key. The last key is a weak one.
TEST(CryptTest, writesAndReadsTheServersCipher)
{
    const struct {
        const char *key, *plain, *enciphered;
    } cases[] = {
        {"dJwe29l3", "", "hqiqlrT4ATs="},
        {"dJwe29l3", "a", "O9JnDCeiyPA="},
        {"dJwe29l3", "12345678", "3kHN4FQ3NZGGqKqWtPgBOw=="},
        {"Ab3dE9xZ", "選手 0042", "56e789IkE+LUL5offaaerw=="},
        {"Key42124", "葉山", "rFjayvRUsFY="},
    };
    for (const auto& [key, plain, enciphered] : cases) {
        const Crypt crypt(key);
        EXPECT_EQ(crypt.encrypt(plain), QString(enciphered));
        EXPECT_EQ(crypt.decrypt(enciphered), QString(plain));
    }
}

TEST(CryptTest, keepsALeadingByteOrderMark)
{
    const Crypt crypt("dJwe29l3");
    const QString text = QChar(0xfeff) + QString("ren");
    EXPECT_EQ(crypt.decrypt(*crypt.encrypt(text)), text);
}

TEST(CryptTest, givesNoTextWhenItFails)
{
    TraceCapture log;
    EXPECT_EQ(Crypt().encrypt("account"), std::nullopt);
    EXPECT_EQ(Crypt("short").encrypt("account"), std::nullopt);
    for (const char* text : {"", "O9JnDCei", "O9JnDCeiyPE=", "nonsense"})
        EXPECT_EQ(Crypt("dJwe29l3").decrypt(text), std::nullopt) << text;
    EXPECT_EQ(log.lines.size(), 6);
    EXPECT_FALSE(log.lines.join("").contains("account"));
}

TEST(ValueTest, givesTheItemsOfAListWithGaps)
{
    const auto reply = [] {
        return Value{{"team", {{"players", Value::list({"葉山"}, {{"3", "森"}, {"total", 2}})}}}};
    };
    QString names;
    for (const Value& player : reply()["team"]["players"]) // the reply itself is gone by then
        names += player.text();
    EXPECT_EQ(names, "葉山森");
    EXPECT_EQ(reply()["team"]["players"].packed(), Value::list({"葉山", "森"}));
    EXPECT_EQ(reply()["team"]["coaches"].packed(), Value::list());
}

TEST(ValueTest, anEqualNumberIsEqualHoweverItWasSent)
{
    EXPECT_EQ(Value(7), Value(7.0));
    EXPECT_EQ((Value{{"bid", 7.0}}), (Value{{"bid", 7}}));
    EXPECT_NE(Value(7), Value(7.5));
    EXPECT_NE(Value(7), Value("7"));
    EXPECT_NE(Value(1), Value(true));
}

TEST(Base64Test, textForm)
{
    const QString line(57, 'a');
    const QString encodedLine = QString("YWFh").repeated(19) + '\n';
    const std::pair<QString, QString> cases[] = {
        {"", ""},
        {"a", "YQ=="},
        {"ab", "YWI="},
        {"abc", "YWJj"},
        {"あ", "Qg=="}, // 0x3042 counts as 0x42
        {line, encodedLine},
        {line + 'a', encodedLine + "YQ=="},
    };
    for (const auto& [text, encoded] : cases)
        EXPECT_EQ(Base64::Encode(text), encoded);
    EXPECT_EQ(Base64::Decode("YW Jj\nY"), "abc");
    EXPECT_EQ(Base64::Decode("w78="), u"\u00c3\u00bf");
}

TEST(Base64Test, byteFormGoesOnAfterAPaddedGroup)
{
    EXPECT_EQ(Base64::decodeToByteArray("YWJjYQ==YWI=YWJj"), "abcaababc");
    const QByteArray bytes = QByteArray::fromHex("00ff80").repeated(40) + '\0';
    EXPECT_EQ(Base64::decodeToByteArray(Base64::encodeByteArray(bytes)), bytes);
}

TEST(DateUtilTest, forms)
{
    const QString at = "2014-03-07 09:05:41";
    EXPECT_EQ(DateUtil::getYMDHM(at), "2014/03/07 09:05");
    EXPECT_EQ(DateUtil::getYMD(at), "2014/03/07");
    EXPECT_EQ(DateUtil::getMDHM(at), "03/07 09:05");
    EXPECT_EQ(DateUtil::getMD(at), "03月07日");
    EXPECT_EQ(DateUtil::getDHM(at), "07日 09:05");
    EXPECT_EQ(DateUtil::getHM(at), "09:05");
    EXPECT_EQ(DateUtil::getHM2(at), "09時05分");
    EXPECT_EQ(DateUtil::getDate(at), QDateTime(QDate(2014, 3, 7), QTime(9, 5, 41)));

    const QString never = "0000-00-00 00:00:00";
    EXPECT_EQ(DateUtil::getYMD(never), "");
    EXPECT_EQ(DateUtil::getMDHM(never), "00/00 00:00");
    EXPECT_LT(DateUtil::getDate(never).toSecsSinceEpoch(), 24 * 60 * 60); // long ago, in any time zone
    EXPECT_EQ(DateUtil::getHM("2014-03-07"), "--:--");
    EXPECT_EQ(DateUtil::getMD(""), "");
    EXPECT_EQ(DateUtil::getMDHM(""), "");
}

TEST(ObjectUtilTest, dumpsAReplyWithoutItsSecrets)
{
    TraceCapture log;
    ObjectUtil::toString({{"a", 1}, {"b", Value::list({2, "3"})}, {"c", nullptr}, {"session_id", "s3cret"},
        {"player", {{"my_uid", 17}, {"name", "葉山"}}}});
    EXPECT_THAT(log.lines,
        ElementsAre("a:1", "b:Array", "\t0:2", "\t1:3", "c:null", "session_id:***", "player:Array", "\tmy_uid:***",
            "\tname:葉山"));

    log.lines.clear();
    ObjectUtil::toString("text");
    EXPECT_THAT(log.lines, ElementsAre(":text"));

    log.lines.clear();
    ObjectUtil::toString({{"pass", "120"}, {"store", {{"pass", "O9JnDCeiyPA="}}}, {"7", 1}});
    EXPECT_THAT(log.lines, ElementsAre("pass:120", "store:Array", "\tpass:***", "7:1"));
}

TEST(HandlerTest, doesNothingWithoutAReceiver)
{
    struct Page : Object {
        void close() { ADD_FAILURE(); }
    };
    Page* const nobody = nullptr;
    for (const Handler<>& handler : {Handler<>(nobody, &Page::close), Handler<>(nobody, [] { ADD_FAILURE(); })}) {
        EXPECT_FALSE(handler);
        handler();
    }
}

struct WatchedBall : Object {};

TEST(InstanceWatcherTest, countsWhatIsStillHeld)
{
    InstanceWatcher& watcher = InstanceWatcher::instance();
    watcher.startSampling();
    const Ref<WatchedBall> held = make<WatchedBall>();
    make<WatchedBall>();
    EXPECT_TRUE(watcher.getWatchString().contains("WatchedBall:1\n"));

    watcher.pauseSampling();
    const Ref<WatchedBall> unseen = make<WatchedBall>();
    EXPECT_EQ(watcher.getObjectLength(), 1);
    watcher.stopSampling();
    EXPECT_EQ(watcher.getWatchString(), "");
}

struct RecordingExtension : NativeExtension {
    QString function;
    std::vector<Value> arguments;

    Value call(const QString& name, const std::vector<Value>& values) override
    {
        function = name;
        arguments = values;
        return true;
    }
};

TEST(NativeExtensionTest, isCalledOnAnIphoneOnly)
{
    Platform& platform = Platform::instance();
    const Platform before = platform;
    const Ref<RecordingExtension> nend = make<RecordingExtension>();
    const Ref<RecordingExtension> backup = make<RecordingExtension>();
    platform.extensions = {{"qn.ane.Nend", nend}, {"qn.ane.RemoveBackup", backup}};
    const QTemporaryDir storage;
    const QDir folder = storage.filePath("Pitch Fiesta");

    platform.system = "iPad OS";
    EXPECT_TRUE(runsOnIos());
    Nend::getInstance().addAdBanner(483, 13);
    makeFolder(folder);
    EXPECT_EQ(nend->function + backup->function, "");

    platform.system = "iPhone OS";
    Nend::getInstance().addAdBanner(483, 13);
    EXPECT_EQ(nend->function, "AddAdBanner");
    EXPECT_THAT(nend->arguments, ElementsAre(Value(483.0), Value(13.0)));
    makeFolder(folder);
    EXPECT_THAT(backup->arguments, ElementsAre(Value(storage.path() + "/Pitch%20Fiesta")));
    EXPECT_TRUE(folder.exists());

    platform.extensions.clear();
    EXPECT_FALSE(RemoveBackup::getInstance().remove("/data"));
    platform = before;
}

TEST(SettingsTest, readsItsFileAndNamesWhatIsMissing)
{
    const QTemporaryDir folder;
    QFile file(folder.filePath("settings.ini"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("[server]\naddress=\"http://127.0.0.1:80/game\"\ncryptKey=\"Ab3dE9xZ\"\n[store]\napiKey=\"MII+/B==\"\n");
    file.close();

    TraceCapture log;
    Settings settings(file.fileName());
    EXPECT_EQ(settings.baseUrl(), "http://127.0.0.1:80/game/");
    EXPECT_EQ(settings.cryptKey, "Ab3dE9xZ");
    EXPECT_EQ(settings.apiKey, "MII+/B==");
    EXPECT_TRUE(log.lines.contains("Setting missing: ads/bannerKey"));
    settings.setBaseUrl("http://127.0.0.1:81/");
    EXPECT_EQ(settings.baseUrl(), "http://127.0.0.1:81/");
}
