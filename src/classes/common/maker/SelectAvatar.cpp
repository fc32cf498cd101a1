#include "classes/common/maker/SelectAvatar.h"

#include "classes/common/maker/PlayerName.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<SelectAvatar> symbol("SelectAvatar");

constexpr int plainFrame = 1;
constexpr int selectedFrame = 2;

constexpr struct {
    const char* key;
    const char* button;
} categories[] = {{"skin", "skinBtn"}, {"hair", "hairBtn"}, {"face", "faceBtn"}, {"shirt", "uniformBtn"},
    {"pants", "pantsBtn"}, {"socks", "socksBtn"}, {"spike", "spikeBtn"}};

} // namespace

void SelectAvatar::init(NewPlayer& player, Setup setup)
{
    _player = &player;
    _setup = std::move(setup);
    _unameTxt->setText({});
    _frame->close();
    _retryBtn->onExecute({this, &SelectAvatar::read});
    read();
}

void SelectAvatar::remove()
{
    Screen::remove();
    _frame->close();
    _avatarBox->remove();
}

void SelectAvatar::read()
{
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    info.amfService({this, &SelectAvatar::onSuccessRead}, {}, "DOZID.readEntryFashion", Value::record(),
        {this, &SelectAvatar::onFaultRead});
}

void SelectAvatar::onSuccessRead(const Value& reply)
{
    _catalogue = reply;
    _failure->setVisible(false);
    _controls->setVisible(true);
    _setup.onReady();
    SocialInfo::instance().startLoading();
    setGender(NewPlayer::Man);
    _avatarBox->show(_player->look, {this, &SelectAvatar::onCompleteFirstPreview});
}

void SelectAvatar::onFaultRead()
{
    _controls->setVisible(false);
    _setup.onReady();
}

// No control acts before this: another preview would take the place of the first, for which the indicator waits.
void SelectAvatar::onCompleteFirstPreview()
{
    const Handler<const Event&> keepList{this, [this] { _closeFlag = false; }};
    for (const auto& category : categories) {
        ButtonMotion& button = _controls->part<ButtonMotion>(category.button);
        button.on(Event::Tap, keepList);
        button.onExecute({this, [this, key = category.key] { openList(key); }});
    }
    _frame->on(Event::Tap, keepList);
    _maleBtn->onExecute({this, [this] { onTapGenderBtn(NewPlayer::Man); }});
    _femaleBtn->onExecute({this, [this] { onTapGenderBtn(NewPlayer::Woman); }});
    _nextBtn->onExecute({this, &SelectAvatar::onTapNextBtn});

    SocialInfo& info = SocialInfo::instance();
    info.stage()->on(Event::Tap, {this, &SelectAvatar::onTapStage});
    info.stopLoading();
    _setup.onShown();
}

// The look begins anew, with the first entry of every list.
void SelectAvatar::setGender(int gender)
{
    _player->gender = gender;
    _man->setVisible(gender == NewPlayer::Man);
    _woman->setVisible(gender == NewPlayer::Woman);
    for (const auto& category : categories)
        wear(category.key, 0);
}

void SelectAvatar::onTapGenderBtn(int gender)
{
    closeList(); // one that has opened since the tap may hold the other gender's hair
    setGender(gender);
    _avatarBox->showOff(_player->look);
}

const Value& SelectAvatar::listOf(const QString& key) const
{
    if (key != "hair")
        return _catalogue[key];
    return _catalogue[_player->gender == NewPlayer::Man ? "hair_man" : "hair_woman"];
}

void SelectAvatar::wear(const QString& key, int entry)
{
    const Value& list = listOf(key);
    Value part = list[entry];
    part.set("path", list["path"]);
    _player->avatar.set(key, part["bid"]);
    _player->look.set(key, part);
}

void SelectAvatar::openList(const QString& key)
{
    selectCategory(key);
    _frame->open(key, listOf(key), _player->avatar[key], {this, [=, this](int entry) { onPick(key, entry); }});
    if (!_setup.picksAtOnce)
        _frame->pause();
}

void SelectAvatar::onPick(const QString& key, int entry)
{
    wear(key, entry);
    _avatarBox->showOff(_player->look);
}

void SelectAvatar::onTapStage()
{
    if (std::exchange(_closeFlag, true))
        closeList();
}

void SelectAvatar::closeList()
{
    _frame->close();
    selectCategory({});
}

void SelectAvatar::selectCategory(const QString& key)
{
    for (const auto& category : categories)
        _controls->part<>(category.button).gotoAndStop(key == category.key ? selectedFrame : plainFrame);
}

void SelectAvatar::onTapNextBtn()
{
    _player->uname = _unameTxt->text();
    if (_player->uname.isEmpty())
        SocialInfo::instance().alert("名前を入力してください。", {});
    else if (checkNameWidth(_player->uname))
        _setup.onNext();
}
