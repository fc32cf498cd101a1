#include "classes/main/SoccerMain.h"

#include "platform/Platform.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"
#include "social/SocialSound.h"

static const SymbolClass<SoccerMain> symbol("SoccerMain");

Ref<SoccerMain> SoccerMain::launch()
{
    SocialInfo::instance(); // brings the modules that the root's own is built on
    Runtime& runtime = Runtime::instance();
    runtime.library.load(Platform::instance().package.filePath(QStringLiteral("Main")));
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
    info.menu = _menu = create<SoccerMenu>();
    info.filter = create("Filter");
    info.screen().black = create("Black");
    _menu->arm();
    _gameStart = make<GameStart>(
        this, _clock, Handler<>{this, &SoccerMain::startGame}, Handler<>{this, &SoccerMain::returnTitle});
    info.writeLogin = {this, [this] { _gameStart->writeLogin(); }};
    info.returnTitle = {this, &SoccerMain::returnTitle};
    if (!runsOnIos()) { // there the system itself silences an app that is left
        Runtime::instance().stage->on(Event::Deactivated, {this, &SoccerMain::pauseTune});
        Runtime::instance().stage->on(Event::Activated, {this, &SoccerMain::resumeTune});
    }
    _sounds = make<SoundPreload>(this, Handler<>{this, &SoccerMain::openUserTable});
}

void SoccerMain::openUserTable()
{
    SocialInfo::instance().userTable->open(
        {this, &SoccerMain::onSuccessOpenTable}, {this, &SoccerMain::onFaultOpenTable});
}

void SoccerMain::onSuccessOpenTable(const Value& row)
{
    SocialInfo& info = SocialInfo::instance();
    info.uid = row["uid"].text();
    info.sound = int(row["sound"].integer());
    info.stamina = row["stamina"].integer();
    info.tutorial = int(row["tutorial"].integer());
    _gameStart->setPreLoginTime(row["pretime"].integer());
    SocialSound::instance().soundOn = info.sound == 1;
    showTitle();
}

void SoccerMain::onFaultOpenTable()
{
    SocialInfo::instance().alert(QStringLiteral("端末のデータを読み込めませんでした。"),
        QStringLiteral("空き容量をご確認の上、もう一度お試しください。"), QStringLiteral("もう一度"),
        {this, &SoccerMain::openUserTable});
}

void SoccerMain::showTitle()
{
    _title = create<TitleScreen>();
    addChild(_title);
    _title->init({this, &SoccerMain::onStartLoadScene});
}

void SoccerMain::onStartLoadScene(std::optional<bool> newAccount)
{
    SocialInfo& info = SocialInfo::instance();
    if (newAccount)
        info.createSubAccount = *newAccount;
    if (_scenes->done())
        return onMoveFirstScene();
    info.startLoading();
    _scenes->start({this, &SoccerMain::onMoveFirstScene}, {this, &SoccerMain::onFaultLoadScene});
}

void SoccerMain::onFaultLoadScene()
{
    SocialInfo::instance().stopLoading();
    SocialInfo::instance().alert(QStringLiteral("データの読み込みに失敗しました。"),
        QStringLiteral("もう一度お試しください。"), QStringLiteral("OK"), {this, [this] { _title->arm(); }});
}

void SoccerMain::onMoveFirstScene()
{
    SocialInfo& info = SocialInfo::instance();
    info.stopLoading();
    std::exchange(_title, nullptr)->remove();
    if (info.uid.isEmpty() || info.createSubAccount)
        info.moveScene(QStringLiteral("start"));
    else
        info.writeLogin();
}

void SoccerMain::startGame()
{
    _menuBox->addChild(_menu);
    SocialInfo::instance().moveScene(QStringLiteral("ground"));
    _clock->start();
}

// The scenes stay loaded. What one user leaves behind must not meet the next.
void SoccerMain::returnTitle()
{
    if (_title)
        return;
    SocialInfo& info = SocialInfo::instance();
    _gameStart->remove();
    _clock->stop();
    _menu->removeFromParent();
    _menu->removeAvatar();
    info.scenes().leave();
    info.removeAdBanner();
    info.onReturn = {};
    info.onRemvoeMovie = {};
    info.onSuccessPayment = {};
    info.practiceFlag = false;
    info.stopLoading();
    info.seid.clear();
    showTitle();
}

void SoccerMain::pauseTune()
{
    _preSound = SocialSound::instance().soundNum();
    SocialSound::instance().onStopSound();
}

void SoccerMain::resumeTune()
{
    SocialSound::instance().onPlaySound(std::exchange(_preSound, {}));
}
