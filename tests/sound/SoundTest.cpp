#include "base/SourcePath.h"
#include "desktop/SdlAudio.h"
#include "platform/Platform.h"
#include "sound/SocialSound.h"
#include "tests/harness/PendingHttp.h"
#include "tests/harness/RecordingAudio.h"

#include <QFile>
#include <QTemporaryDir>
#include <QThread>

#include <gmock/gmock.h>

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class SoundTest : public testing::Test {
protected:
    SoundTest()
    {
        platform.storage = QDir(device.filePath("storage"));
        platform.storage.mkpath(".");
        platform.http = http;
        platform.audio = audio;
    }
    ~SoundTest() override { platform = before; }

    void load(const QString& path)
    {
        const auto onComplete = [this](SoundLoaderUtil* loaded) {
            EXPECT_EQ(loaded, sound);
            ++callbacks;
        };
        sound->loadurl("http://server/data", path, {sound.get(), onComplete});
    }

    QStringList cached() const { return QDir(platform.storage.filePath("file")).entryList(QDir::Files | QDir::Hidden); }

    QTemporaryDir device;
    Platform& platform = Platform::instance();
    const Platform before = platform;
    const Ref<PendingHttp> http = make<PendingHttp>();
    const Ref<RecordingAudio> audio = make<RecordingAudio>();
    const Ref<SoundLoaderUtil> sound = make<SoundLoaderUtil>();
    int callbacks = 0;
};

const QByteArray frame = QByteArray::fromHex("fffb10c0") + QByteArray(100, '\0');
const QByteArray mp3 = frame + frame + frame;

const QString tunePath = sourcePath("server/data/sound/bgm_top.mp3");

QByteArray readFile(const QString& path)
{
    QFile file(path);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

} // namespace

TEST_F(SoundTest, everyLoadCallsBackOnceAndKeepsOnlySounds)
{
    const struct {
        const char* what;
        HttpAnswer answer;
        bool kept;
    } cases[] = {
        {"no answer", {0, {}, "The network is gone."}, false},
        {"missing file", {404, mp3}, false},
        {"empty file", {200, {}}, false},
        {"a page in place of the file", {200, "<html>Log in</html>"}, false},
        {"half a frame", {200, frame.chopped(1)}, false},
        {"cut last frame", {200, mp3.chopped(1)}, true},
        {"tagged file", {200, QByteArray("ID3\4\0\0\0\0\0\3abc", 13) + mp3 + "APETAGEX" + QByteArray(24, ' ')}, true},
    };
    QStringList sounds;
    for (const auto& [what, answer, kept] : cases) {
        SCOPED_TRACE(what);
        callbacks = 0;
        const QString name = QString("sound/%1.mp3").arg(sounds.size());
        load('/' + name);
        EXPECT_EQ(callbacks, 0);
        EXPECT_TRUE(http->answer(answer));
        EXPECT_EQ(callbacks, 1);
        if (kept)
            sounds.append("%" + QString(name).replace('/', '%'));
        EXPECT_EQ(cached(), sounds);
    }
}

TEST_F(SoundTest, hoursInASmallFileAreSilentAndNotKept)
{
    load("/sound/a.mp3");
    EXPECT_TRUE(http->answer({200, frame.repeated(13'000)}));
    EXPECT_EQ(callbacks, 1);
    EXPECT_EQ(sound->mp3(), "");
    EXPECT_THAT(cached(), IsEmpty());
}

TEST_F(SoundTest, nextLoadOfTheSameObjectReplacesTheOneUnderWay)
{
    load("/sound/a.mp3");
    load("/sound/b.mp3");
    EXPECT_TRUE(http->answer({200, mp3}));
    EXPECT_FALSE(http->answer({200, mp3}));
    EXPECT_EQ(callbacks, 1);
    EXPECT_EQ(cached(), QStringList("%sound%b.mp3"));
}

TEST_F(SoundTest, cacheServesSoundsAndFetchesDamagedFilesAgain)
{
    load("/sound/a.mp3");
    http->answer({200, mp3});
    load("/sound/a.mp3");
    EXPECT_EQ(callbacks, 2) << "a cached sound is there at once";
    EXPECT_EQ(sound->mp3(), mp3);

    for (const QByteArray& damaged : {QByteArray(), mp3.chopped(250), frame + QByteArray(208, '\0')}) {
        QFile file(platform.storage.filePath("file/%sound%a.mp3"));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(damaged);
        file.close();
        load("/sound/a.mp3");
        EXPECT_TRUE(http->answer({200, mp3}));
        EXPECT_EQ(readFile(file.fileName()), mp3);
    }
}

TEST_F(SoundTest, noPathLeavesTheCacheFolder)
{
    for (const char* path : {"/../../a.mp3", "../a.mp3", "..", ".", "", "/etc/a.mp3", "file:///a.mp3"}) {
        SCOPED_TRACE(path);
        callbacks = 0;
        load(path);
        http->answer({200, mp3});
        EXPECT_EQ(callbacks, 1);
        EXPECT_EQ(sound->mp3(), mp3);
    }
    EXPECT_THAT(cached(), testing::SizeIs(4));
    EXPECT_EQ(QDir(device.path()).entryList(QDir::AllEntries | QDir::NoDotAndDotDot), QStringList("storage"));
    EXPECT_EQ(platform.storage.entryList(QDir::AllEntries | QDir::NoDotAndDotDot), QStringList("file"));
}

TEST_F(SoundTest, playerKeepsOneTuneAndObeysTheSwitch)
{
    SocialSound player;
    for (const QString key : {"top", "city", "button"}) {
        const Ref<SoundLoaderUtil> loader = make<SoundLoaderUtil>();
        loader->loadurl("http://server/", key);
        http->answer({200, key.toUtf8()});
        (key == "button" ? player.se : player.sound)[key] = loader;
    }
    const auto heard = [this] { return std::exchange(audio->log, {}); };

    player.onPlaySound("top");
    player.onPlaySe("button");
    EXPECT_THAT(heard(), IsEmpty()) << "the switch is off at first";

    player.soundOn = true;
    player.onPlaySound("top");
    player.onPlaySound("top");
    player.onPlaySe("button");
    player.onPlaySe("top");
    player.onPlaySound("city");
    EXPECT_THAT(
        heard(), ElementsAre("loop top from 25 at 0.5", "play button at 0.5", "end top", "loop city from 25 at 0.5"));

    player.onPlaySound("button");
    EXPECT_EQ(player.soundNum(), "city");
    player.onPlaySound("city");
    EXPECT_THAT(heard(), ElementsAre("end city", "loop city from 25 at 0.5"))
        << "an unknown key must not silence a tune for good";

    player.soundOn = false;
    EXPECT_THAT(heard(), IsEmpty()) << "what plays goes on";
    player.onPlaySound("top");
    EXPECT_THAT(heard(), ElementsAre("end city"));

    player.soundOn = true;
    player.onPlaySound("top");
    player.onStopSound();
    EXPECT_EQ(player.soundNum(), "");
    EXPECT_THAT(heard(), ElementsAre("loop top from 25 at 0.5", "end top"));
}

// Checks the samples that really reach the device.
TEST_F(SoundTest, tuneLoopsWithoutAGap)
{
    constexpr int frames = 40;
    constexpr int period = 2 * (frames * 1152 - 44100 * 25 / 1000); // for two channels
    const QString output = device.filePath("output");
    qputenv("SDL_AUDIODRIVER", "disk");
    qputenv("SDL_DISKAUDIOFILE", output.toUtf8());
    qputenv("SDL_DISKAUDIODELAY", "1");

    const Ref<SdlAudio> sdl = make<SdlAudio>();
    const Ref<AudioLoop> loop = sdl->loop(readFile(tunePath).left(frames * 157), 25ms, 0.5);
    std::vector<qint16> heard;
    for (int wait = 0; wait < 1000 && heard.size() < 2 * period; ++wait) {
        QThread::msleep(10);
        const QByteArray bytes = readFile(output);
        const auto* samples = reinterpret_cast<const qint16*>(bytes.constData());
        const auto* end = samples + bytes.size() / 2;
        heard.assign(std::find_if(samples, end, [](qint16 sample) { return sample != 0; }), end);
    }
    ASSERT_GE(heard.size(), 2 * period);
    EXPECT_TRUE(std::equal(heard.begin(), heard.begin() + period, heard.begin() + period));
}

TEST_F(SoundTest, noDeviceMeansSilence)
{
    qputenv("SDL_AUDIODRIVER", "none");
    const Ref<SdlAudio> sdl = make<SdlAudio>();
    sdl->play(mp3, 0.5);
    EXPECT_TRUE(sdl->loop(mp3, 25ms, 0.5));
}
