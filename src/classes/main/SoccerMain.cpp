#include "classes/main/SoccerMain.h"

#include "info/OwnPlayer.h"
#include "info/PracticeConfig.h"
#include "platform/Folder.h"
#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/ane/AirAdtechStudio.h"
#include "qn/util/KeyValueStore.h"
#include "qn/util/SoundLoaderUtil.h"
#include "runtime/FreshImage.h"
#include "runtime/Runtime.h"
#include "social/AdBanner.h"
#include "social/Ads.h"
#include "social/DeviceNotes.h"
#include "social/SceneNavigator.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"

static const SymbolClass<SoccerMain> symbol("SoccerMain");

namespace {

// The stage fills the display along one side. Returns the share that it covers along the other.
double shareOfScreen()
{
    const QSizeF screen = Platform::instance().screen;
    if (screen.isEmpty())
        return 1;
    const double excess = screen.width() / screen.height() * stageHeight / stageWidth;
    return std::min(excess, 1 / excess);
}

// Deletes the cached pictures and sounds if another release has stored them: they may have changed since.
void forgetOtherRelease()
{
    const QString release = Platform::instance().release;
    if (deviceNote("release").text() == release)
        return;
    KeyValueStore::deletePictures(FileDeletion::InBackground);
    SoundLoaderUtil::deleteStored(FileDeletion::InBackground);
    setDeviceNote("release", release);
}

} // namespace

Ref<SoccerMain> SoccerMain::launch()
{
    emptyTrash(Platform::instance().storage);
    forgetOtherRelease();
    SocialInfo::instance(); // loads the modules that the root's own module needs
    Runtime& runtime = Runtime::instance();
    runtime.library.load(Platform::instance().package.filePath("Main"));
    const Ref<SoccerMain> root = create<SoccerMain>();
    runtime.stage->addChild(root);
    root->start();
    return root;
}

void SoccerMain::start()
{
    SocialInfo& info = SocialInfo::instance();
    info.scenes().root = this;
    info.scenes().sceneBox = &*_sceneBox;
    info.menu = create<SoccerMenu>();
    info.menuBox = &*_menuBox;
    info.screen().black = create("Black");
    info.menu->arm();
    _gameStart
        = make<GameStart>(_clock, Handler<>{this, &SoccerMain::startGame}, Handler<>{this, &SoccerMain::returnTitle});
    addChild(_gameStart);
    info.writeLogin = {this, [this] { _gameStart->writeLogin(); }};
    info.returnTitle = {this, &SoccerMain::returnTitle};
    Container* const stage = Runtime::instance().stage;
    stage->on(Event::Frame, {this, [] { AdBanner::follow(SocialInfo::instance().ads()); }});
    if (runsOnIos()) {
        stage->on(Event::Turned, {this, &SoccerMain::onOrientationChange});
    } else { // an iPhone itself silences an app that is left
        stage->on(Event::Deactivated, {this, &SoccerMain::pauseTune});
        stage->on(Event::Activated, {this, &SoccerMain::resumeTune});
        info.ads().per = shareOfScreen();
    }
    // The system first ends the background apps that hold much memory.
    stage->on(Event::Deactivated, {this, [] { releaseIdleMemory(); }});
    startMeasurement();
    _sounds = make<SoundPreload>(this, Handler<>{this, &SoccerMain::openUserTable});
}

void SoccerMain::startMeasurement() const
{
    const Settings& settings = Settings::instance();
    AirAdtechStudio::getInstance().startApplicationAdtechStudio(settings.measurementKey, settings.measurementAccount);
    if (const Ref<Attribution> attribution = Platform::instance().attribution)
        attribution->start(runsOnIos() ? settings.iosToken : settings.androidToken, "production", "info");
}

void SoccerMain::openUserTable()
{
    if (const std::optional<Value> row = SocialInfo::instance().userTable->open())
        onSuccessOpenTable(*row);
    else
        onFaultOpenTable();
}

void SoccerMain::onSuccessOpenTable(const Value& row)
{
    SocialInfo& info = SocialInfo::instance();
    info.uid = row["uid"].text();
    info.sound = int(row["sound"].integer());
    info.stamina = row["stamina"].integer();
    info.tutorial = int(row["tutorial"].integer());
    PracticeConfig::instance().wins = int(row["wins"].integer());
    _gameStart->setPreLoginTime(row["pretime"].integer());
    SocialSound::instance().soundOn = info.sound == 1;
    showTitle();
}

void SoccerMain::onFaultOpenTable()
{
    SocialInfo& info = SocialInfo::instance();
    const Handler<> retry{this, &SoccerMain::openUserTable};
    const Handler<> beginAnew{this, &SoccerMain::beginAnew};
    switch (info.userTable->fault()) {
    case UserTable::Fault::Device:
        return info.alert("端末のデータを読み込めませんでした。", "空き容量をご確認の上、もう一度お試しください。",
            "もう一度", retry);
    case UserTable::Fault::Account:
        return info.alert("アカウントを読み込めませんでした。",
            "データは端末に残っています。\nアプリを更新して、もう一度お試しください。", "もう一度", retry,
            "新しく始める", beginAnew);
    case UserTable::Fault::File:
        return info.alert("端末のデータが壊れています。",
            "引継ぎIDをお持ちの方は、新しく始めたあと、\n街のヘルプセンターで元のアカウントに戻れます。",
            "新しく始める", beginAnew);
    }
}

void SoccerMain::beginAnew()
{
    SocialInfo::instance().userTable->setAside();
    openUserTable();
}

void SoccerMain::showTitle()
{
    _title = create<TitleScreen>();
    addChild(_title);
    _title->init({this, &SoccerMain::onStartLoadScene});
}

void SoccerMain::onStartLoadScene(bool newAccount)
{
    SocialInfo& info = SocialInfo::instance();
    info.createSubAccount = newAccount;
    if (_scenes->done())
        return onMoveFirstScene();
    info.startLoading();
    _scenes->start({this, &SoccerMain::onMoveFirstScene}, {this, &SoccerMain::onFaultLoadScene});
}

void SoccerMain::onFaultLoadScene()
{
    SocialInfo::instance().stopLoading();
    SocialInfo::instance().alert(
        "データの読み込みに失敗しました。", "もう一度お試しください。", "OK", {this, [this] { _title->arm(); }});
}

void SoccerMain::onMoveFirstScene()
{
    SocialInfo& info = SocialInfo::instance();
    info.stopLoading();
    info.screen().holdPicture();
    std::exchange(_title, nullptr)->remove();
    if (info.uid.isEmpty() || info.createSubAccount)
        info.moveScene(Scene::start);
    else
        info.writeLogin();
}

void SoccerMain::startGame()
{
    SocialInfo& info = SocialInfo::instance();
    _menuBox->addChild(info.menu);
    info.moveScene(Scene::ground);
    _clock->start();
}

// The scenes stay loaded, but nothing that one user has left in the session may reach the next.
void SoccerMain::returnTitle()
{
    if (_title)
        return;
    SocialInfo& info = SocialInfo::instance();
    _gameStart->remove();
    _clock->stop();
    info.menu->removeFromParent();
    info.menu->removeAvatar();
    info.scenes().leave();
    info.onReturn = {};
    info.onRemvoeMovie = {};
    info.onSuccessPayment = {};
    info.paymentType = SocialInfo::Currency;
    info.practiceFlag = false;
    info.createSubAccount = false;
    info.tid = 0;
    OwnPlayer::instance() = {};
    info.endSession();
    showTitle();
}

// Puts the banner up again: when the display turns, the system leaves it where it was.
void SoccerMain::onOrientationChange()
{
    Ads& ads = SocialInfo::instance().ads();
    if (!ads.banner())
        return;
    const double x = *ads.bx();
    const double y = *ads.by();
    ads.removeAdBanner();
    ads.addAdBanner(x, y);
}

void SoccerMain::pauseTune()
{
    _preSound = SocialSound::instance().soundNum();
    SocialSound::instance().onStopSound();
}

void SoccerMain::resumeTune()
{
    SocialSound& sound = SocialSound::instance();
    const QString tune = std::exchange(_preSound, {});
    if (sound.soundNum().isEmpty()) // otherwise a screen has started another tune meanwhile
        sound.onPlaySound(tune);
}
