#include "classes/main/TitleScreen.h"

#include "classes/common/rules/RulesPanel.h"
#include "classes/main/Account.h"
#include "qn/util/KeyValueStore.h"
#include "social/DeviceNotes.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"

static const SymbolClass<TitleScreen> symbol("SoccerTitle");

constexpr int soundOnLook = 1;
constexpr int soundOffLook = 2;
const QString tune = "top";

void TitleScreen::init(Handler<bool> onStart)
{
    _onStart = std::move(onStart);
    SocialSound& sound = SocialSound::instance();
    sound.onPlaySound(tune);
    _soundBtn->gotoAndStop(sound.soundOn ? soundOnLook : soundOffLook);
    _accountBtn->setVisible(!SocialInfo::instance().uid.isEmpty());

    _titleMc->on(Event::Tap, {this, [this] { start(false); }});
    _ruleBtn->onExecute({this, &TitleScreen::onTapRuleBtn});
    _soundBtn->onExecute({this, &TitleScreen::onTapSoundBtn});
    _deleteCacheBtn->onExecute({this, &TitleScreen::onTapDeleteCacheBtn});
    _accountBtn->onExecute({this, &TitleScreen::onTapAccountBtn});
}

void TitleScreen::remove()
{
    Screen::remove();
    deleteAll(this);
    removeFromParent();
}

void TitleScreen::start(bool newAccount)
{
    _dialog.close();
    setTouchable(false);
    _onStart(newAccount);
}

void TitleScreen::onTapRuleBtn()
{
    _dialog.open<RulesPanel>().init(_dialog.ready(), _dialog.back());
}

void TitleScreen::onTapSoundBtn()
{
    SocialSound& sound = SocialSound::instance();
    sound.soundOn = !sound.soundOn;
    SocialInfo::instance().userTable->set({{"sound", sound.soundOn ? 1 : 0}}); // if this fails, it holds for this run
    _soundBtn->gotoAndStop(sound.soundOn ? soundOnLook : soundOffLook);
    if (sound.soundOn)
        sound.onPlaySound(tune);
    else
        sound.onStopSound();
}

void TitleScreen::onTapDeleteCacheBtn()
{
    ask("キャッシュを削除しますか？", {this, &TitleScreen::deleteCache});
}

void TitleScreen::deleteCache()
{
    if (!KeyValueStore::anyStored(deviceNotesStore()))
        return tell("キャッシュが見つかりませんでした。");
    const bool deleted = KeyValueStore::deleteAllBut(deviceNotesStore());
    tell(deleted ? "キャッシュを削除しました。" : "キャッシュを削除できませんでした。");
}

void TitleScreen::onTapAccountBtn()
{
    _dialog.open<Account>().init(_dialog.ready(), _dialog.back(), {this, &TitleScreen::start});
}
