#include "classes/main/FrameClock.h"
#include "classes/main/SoundPreload.h"
#include "desktop/Window.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/util/KeyValueStore.h"
#include "runtime/Runtime.h"
#include "social/Ads.h"
#include "social/Sharing.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"
#include "tests/harness/Steps.h"
#include "tests/harness/Walker.h"

#include <gmock/gmock.h>

#include <QApplication>

using testing::ElementsAre;

constexpr qint64 minute = 60000; // ms

class ShellTest : public testing::Test {
protected:
    Value row() const { return info.userTable->read().value_or(Value()); }

    void spend(qint64 time) // without a frame, as when the device sleeps
    {
        game.runtime.clock.setDeviceTime(game.runtime.clock.deviceTime() + time);
    }

    Game game;
    SocialInfo& info = SocialInfo::instance();
};

TEST_F(ShellTest, aNewDeviceLeadsThroughSignUpAndTutorialToTheGround)
{
    EXPECT_FALSE(game.shows("SoccerTitle.accountBtn"));
    takeSteps(game, {"road:start/signedUp"});
    game.wait(20s);
    for (int page = 0; page < 5; ++page) {
        spend(minute);
        game.tap("Tutorial.rightBtn");
        if (page == 3) // a double tap must not end it before the last page is seen
            game.tap("Tutorial.rightBtn");
        game.wait(1s);
    }
    EXPECT_TRUE(game.shows("GroundMain"));
    EXPECT_FALSE(game.shows("AlertBox")) << "who reads for long was not away";
    EXPECT_TRUE(game.shows("SoccerMenu"));
    EXPECT_EQ(row()["tutorial"].integer(), 0);
    EXPECT_EQ(row()["uid"].text(), info.uid);

    game.tap("SoccerMenu.cityBtn");
    EXPECT_TRUE(game.shows("CityMain"));
    info.createSubAccount = true; // the user wanted another account, but never created it
    info.returnTitle();
    EXPECT_TRUE(game.shows("SoccerTitle.accountBtn"));
    EXPECT_FALSE(game.shows("SoccerMenu"));
    game.tap("SoccerTitle.titleMc");
    game.wait(20s);
    EXPECT_TRUE(game.shows("GroundMain"));
}

TEST_F(ShellTest, thePlayerOfWhoHasLeftStandsInNobodyElsesKitRoom)
{
    game.logIn();
    info.returnTitle();
    game.server.refuse("DOZID.readGroundInfo", "");
    takeSteps(game, {"tap:titleMc", "tap:AlertBox.button1", "tap:SoccerMenu.practiceBtn", "tap:skillDrinkBtn"});
    EXPECT_LT(game.part("KitHero.own").bounds().height(), 1);
}

TEST_F(ShellTest, aFailedLoginCanBeTriedAgain)
{
    info.changeAccount("local-player", {});
    info.tutorial = 0;
    game.server.fault("DOZID.writeLogin");
    game.tap("SoccerTitle.titleMc");
    game.wait(2s);
    game.tap("AlertBox.button1");
    game.server.recover();
    game.tap("TextMc.retryBtn");
    game.wait(20s);
    EXPECT_TRUE(game.shows("GroundMain"));

    info.returnTitle();
    const std::pair<std::function<void()>, const char*> refusals[] = {
        {[this] { game.server.refuse("DOZID.writeLogin", "ただいまメンテナンス中です。"); }, "AlertBox.button1"},
        {[this] { game.server.answerStatus("DOZID.writeLogin", 18); }, "AlertBox.button1"},
        {[this] { game.server.silence("DOZID.writeLogin"); }, "AlertBox.button2"},
    };
    for (const auto& [refuse, answer] : refusals) {
        refuse();
        game.tap("SoccerTitle.titleMc");
        game.wait(31s); // three attempts
        game.tap(answer);
        EXPECT_TRUE(game.shows("SoccerTitle"));
        EXPECT_FALSE(info.loadingFlag());
        game.server.recover();
    }

    game.server.answerStatus("DOZID.writeLogin", 0); // this status brings up no dialog
    game.tap("SoccerTitle.titleMc");
    game.wait(1s);
    EXPECT_TRUE(game.reaches("TextMc.retryBtn"));
    game.tap("TextMc.titleBtn");
    EXPECT_TRUE(game.reaches("SoccerTitle.titleMc"));
    game.server.recover();

    Value login = game.server.payload("DOZID.writeLogin");
    login.set("players", Value::list());
    game.server.reply("DOZID.writeLogin", login);
    game.tap("SoccerTitle.titleMc");
    game.wait(0.5s);
    EXPECT_TRUE(game.shows("GroundMain"));
}

TEST_F(ShellTest, scenesThatCannotBeReadCanBeTriedAgain)
{
    game.restartAs(Game::User::Known);
    QDir& package = Platform::instance().package;
    const QDir modules = std::exchange(package, QDir("/nowhere"));
    takeSteps(game, {"tap:accountBtn", "tap:createAccountBtn"});
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "もう一度お試しください。");
    game.tap("AlertBox.button1");
    package = modules;
    takeSteps(game, {"tap:titleMc", "until:GroundTop"}); // as the old account: the new one is not requested again
}

TEST_F(ShellTest, theSoundCanBeSwitchedOnADeviceThatStoresNothing)
{
    info.db->execute({}, {}, "DROP TABLE user_data");
    game.tap("SoccerTitle.soundBtn");
    EXPECT_FALSE(SocialSound::instance().soundOn);
    game.tap("SoccerTitle.soundBtn");
    EXPECT_TRUE(SocialSound::instance().soundOn);
}

TEST_F(ShellTest, theGameStartsWithoutItsSounds)
{
    struct Host : Object {};
    const Ref<Host> host = make<Host>();
    int starts = 0;
    const Handler<> start{host.get(), [&] { ++starts; }};
    QDir(Platform::instance().storage.filePath("file")).removeRecursively();

    LocalServer nothing(QDir("/nowhere"));
    const Ref<DirectHttp> http = make<DirectHttp>(nothing);
    Platform::instance().http = http;
    const Ref<SoundPreload> missing = make<SoundPreload>(game.root, start);
    for (int sound = 0; sound < 32; ++sound)
        http->deliver();
    game.wait(1.1s);
    EXPECT_EQ(starts, 1);

    const Ref<SoundPreload> unanswered = make<SoundPreload>(game.root, start);
    game.wait(1s);
    EXPECT_EQ(game.text("AvatarLoading.txt"), "0%");
    game.wait(6s);
    EXPECT_EQ(starts, 2);
    EXPECT_FALSE(game.shows("AvatarLoading"));
}

TEST_F(ShellTest, noFrameBetweenTheTitleAndTheHomeShowsAnEmptyStadium)
{
    constexpr double scale = 0.25;
    const QSize size = game.picture(scale).size();
    const QImage empty = create("Kickoff")->snapshot(size, {}, scale).convertedTo(QImage::Format_RGB32);
    int seen = 0;
    game.onFrame = [&] { seen += game.picture(scale) == empty; };
    game.logIn();
    game.onFrame = [] {};
    EXPECT_EQ(seen, 0);
}

TEST_F(ShellTest, theMenuBarLiesInItsBox)
{
    game.logIn();
    ASSERT_TRUE(info.menuBox);
    EXPECT_EQ(info.menu->parent(), info.menuBox.get());
}

TEST_F(ShellTest, timeGoesOnWhileTheAppIsAway)
{
    game.logIn();
    game.wait(1s);
    info.stamina = minute;
    const qint64 before = info.currentTime;

    spend(3 * minute - 100); // just too short to count as being away
    game.wait(1s);
    EXPECT_FALSE(game.shows("AlertBox"));

    spend(5 * minute);
    game.tap("SoccerMenu.cityBtn");
    spend(5 * minute); // the device sleeps again before the user has read the dialog
    game.wait(1s);
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "しばらく操作が行われなかったため、グラウンドに戻ります。");
    game.tap("AlertBox.button1");
    EXPECT_TRUE(game.shows("GroundMain"));
    EXPECT_FALSE(game.shows("AlertBox"));
    EXPECT_NEAR(double(info.currentTime - before), 13.0 * minute, 5000);

    spend(1000 * minute);
    game.wait(1s);
    EXPECT_EQ(info.stamina, fullPracticeCount);
}

TEST_F(ShellTest, aClockThatIsSetBackTakesNoPractice)
{
    game.logIn();
    game.wait(1s);
    spend(-90 * minute);
    game.wait(1s);
    EXPECT_EQ(info.stamina, fullPracticeCount);

    info.currentTime += 540 * minute; // as if the clock had been nine hours ahead when the game was closed
    info.storePracticeCount();
    game.restart();
    takeSteps(game, {"tap:titleMc"});
    EXPECT_EQ(SocialInfo::instance().stamina, fullPracticeCount);
}

TEST_F(ShellTest, theAppCanBeLeftAtAnyMoment)
{
    game.logIn();
    info.stamina = minute;
    game.wait(1s);
    Window window(game.runtime);
    qApp->applicationStateChanged(Qt::ApplicationInactive);
    qApp->applicationStateChanged(Qt::ApplicationSuspended);
    EXPECT_GT(row()["stamina"].integer(), minute);
    EXPECT_EQ(row()["pretime"].integer(), info.currentTime);
    EXPECT_EQ(SocialSound::instance().soundNum(), "");
    qApp->applicationStateChanged(Qt::ApplicationActive);
    EXPECT_EQ(SocialSound::instance().soundNum(), "ground");
}

TEST_F(ShellTest, whoTypesForLongWasNotIdle)
{
    takeSteps(game, {"road:card/editing"});
    spend(5 * minute);
    game.wait(1s);
    EXPECT_FALSE(game.shows("AlertBox"));
    tell("フレンドになりました。");
    EXPECT_FALSE(game.runtime.isTyping()) << "the editor would lie over the dialog";
}

TEST_F(ShellTest, whoSharesForLongWasNotIdle)
{
    struct Messenger : Browser {
        bool open(const QUrl&) override { return true; }
    };
    Platform::instance().browser = make<Messenger>();
    game.logIn();
    int shares = 0;
    info.sharing().onWriteLine("ゴール！", {}, {}, {info.stage(), [&] { ++shares; }});
    game.tap("AlertBox.button1");
    spend(5 * minute);
    info.stage()->dispatch({Event::Activated, info.stage()});
    game.wait(0.1s);
    EXPECT_EQ(shares, 1);
    EXPECT_FALSE(game.shows("AlertBox"));
    Platform::instance().browser = nullptr;
}

TEST_F(ShellTest, anIphoneIsMeasuredAndKeepsItsBannerInPlace)
{
    struct Extension : NativeExtension {
        explicit Extension(QStringList& log) : log(log) {}
        Value call(const QString& function, const std::vector<Value>& arguments) override
        {
            log.append(function);
            for (const Value& argument : arguments)
                log.last() += ' ' + argument.text();
            return {};
        }
        QStringList& log;
    };
    QStringList log;
    Platform& platform = Platform::instance();
    platform.system = "iPhone OS";
    for (const char* id : {"qn.ane.AirAdtechStudio", "qn.ane.Nend", "qn.ane.AirAmoad"})
        platform.extensions[id] = make<Extension>(log);
    const Ref<SoccerMain> phone = SoccerMain::launch();
    const Settings& settings = Settings::instance();
    EXPECT_THAT(log,
        ElementsAre("StartApplicationAdtechStudio " + settings.measurementKey + ' ' + settings.measurementAccount));

    log.clear();
    const Event turned{Event::Turned, info.stage()};
    info.stage()->dispatch(turned);
    EXPECT_THAT(log, ElementsAre());
    info.ads().addAdBanner(483, 3);
    info.stage()->dispatch(turned);
    EXPECT_THAT(log, ElementsAre("AddAdBanner 483 3", "RemoveAdBannerAmoad", "AddAdBanner 483 3"));
    platform.extensions.clear();
}

TEST_F(ShellTest, theTitleKeepsTheUsersSoundSwitch)
{
    EXPECT_EQ(SocialSound::instance().soundNum(), "top");
    game.tap("SoccerTitle.soundBtn");
    EXPECT_EQ(SocialSound::instance().soundNum(), "");
    EXPECT_EQ(row()["sound"].integer(), 0);
    game.tap("SoccerTitle.soundBtn");
    EXPECT_EQ(SocialSound::instance().soundNum(), "top");
    EXPECT_EQ(row()["sound"].integer(), 1);
}

TEST_F(ShellTest, theCacheCanBeDeletedButNotAnOpenPurchase)
{
    const auto stored
        = [this](const char* name, const char* key) { return info.getSharedObject(name)->data[key].text(); };
    info.getSharedObject("PitchFiesta")->data.set("receipt", "paid");
    info.getSharedObject("Inheritance")->data.set("pass", "code");
    game.tap("SoccerTitle.deleteCacheBtn");
    game.tap("AlertBox.button2");
    EXPECT_EQ(stored("Inheritance", "pass"), "code");
    game.tap("SoccerTitle.deleteCacheBtn");
    game.tap("AlertBox.button1");
    game.wait(0.1s);
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "キャッシュを削除しました。");
    EXPECT_FALSE(info.loadingFlag());
    EXPECT_EQ(stored("Inheritance", "pass"), "");
    EXPECT_EQ(stored("PitchFiesta", "receipt"), "paid");
}

TEST_F(ShellTest, anUpdateRenewsPicturesAndSoundsAndNothingElse)
{
    QString& release = Platform::instance().release;
    const QDir sounds = Platform::instance().storage.filePath("file");
    const auto keeps = [&] {
        KeyValueStore::open("picture")->data = {{"bmd", QByteArray("pixels")}};
        KeyValueStore::open("Inheritance")->data.set("pass", "code");
        sounds.mkpath(".");
        EXPECT_TRUE(QFile(sounds.filePath("tune")).open(QIODevice::WriteOnly));
        game.restart();
        EXPECT_EQ(KeyValueStore::open("Inheritance")->data["pass"].text(), "code");
        const bool hasPicture = KeyValueStore::open("picture")->data.contains("bmd");
        EXPECT_EQ(sounds.exists("tune"), hasPicture);
        return hasPicture;
    };
    EXPECT_TRUE(keeps());
    release = "2";
    EXPECT_FALSE(keeps());
    EXPECT_TRUE(keeps());
    game.tap("SoccerTitle.deleteCacheBtn");
    game.tap("AlertBox.button1");
    EXPECT_TRUE(keeps()) << "they have been fetched since";
    release.clear();
}

// Taps at random for a short while; tools/walk.cpp does so for longer.
TEST(WalkTest, noWalkEndsOnADeadScreen)
{
    for (const unsigned seed : {1, 2, 3}) {
        SCOPED_TRACE(seed);
        Game game;
        if (seed > 1)
            game.logIn();
        Walker(game, seed).walk(100);
    }
}
