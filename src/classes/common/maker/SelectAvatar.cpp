#include "classes/common/maker/SelectAvatar.h"

#include "classes/common/library/ChosenMark.h"
#include "classes/common/maker/PlayerName.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"

#include <algorithm>

static const SymbolClass<SelectAvatar> symbol("SelectAvatar");

void SelectAvatar::init(NewPlayer& player, Setup setup)
{
    _player = &player;
    _setup = std::move(setup);
    _unameTxt->setText(player.uname);
    _unameTxt->on(Event::TextChanged, {this, &SelectAvatar::showHint});
    showHint();
    _retryBtn->onExecute({this, &SelectAvatar::read});
    read();
}

void SelectAvatar::read()
{
    SocialInfo::instance().amfService({this, &SelectAvatar::onSuccessRead}, {}, "DOZID.readEntryFashion",
        Value::record(), {this, &SelectAvatar::onFaultRead}, CallMode::Loading);
}

void SelectAvatar::onSuccessRead(const Value& reply)
{
    if (reply["skin"].size() == 0 || reply["face"].size() == 0) { // the player would be invisible
        SocialInfo::instance().stopLoading();
        return onFaultRead();
    }
    SocialInfo::instance().screen().holdPicture(); // until the figure is shown
    _catalogue = reply;
    _failure->setVisible(false);
    _controls->setVisible(true);
    _setup.onReady();
    SocialInfo::instance().startLoading();
    dress();
    _avatarBox->show(_player->look, {this, &SelectAvatar::onCompleteFirstPreview});
}

void SelectAvatar::onFaultRead()
{
    _controls->setVisible(false);
    _setup.onReady();
}

// Activates the controls. Before that, they could replace the first preview, for which the loading indicator waits.
void SelectAvatar::onCompleteFirstPreview()
{
    _picker->init({this, &SelectAvatar::openList}, _avatarBox);
    _maleBtn->onExecute({this, [this] { onTapGenderBtn(NewPlayer::Man); }});
    _femaleBtn->onExecute({this, [this] { onTapGenderBtn(NewPlayer::Woman); }});
    _nextBtn->onExecute({this, &SelectAvatar::onTapNextBtn});
    SocialInfo::instance().stopLoading();
    _setup.onShown();
}

// Keeps what the player already wears, if the catalogue has it. Everything else is the first entry of its list.
void SelectAvatar::dress()
{
    showGender();
    for (const QString& key : FashionPicker::wearKeys()) {
        const Value list = listOf(key).packed();
        const Value worn = _player->avatar[key];
        const auto item
            = std::find_if(list.begin(), list.end(), [&](const Value& candidate) { return candidate["bid"] == worn; });
        wear(key, item == list.end() ? list[0] : *item);
    }
}

void SelectAvatar::showGender()
{
    const bool isMan = _player->gender == NewPlayer::Man;
    _man->setVisible(isMan);
    _woman->setVisible(!isMan);
    markChosen(*_maleBtn, isMan);
    markChosen(*_femaleBtn, !isMan);
}

void SelectAvatar::onTapGenderBtn(int gender)
{
    _picker->close(); // a list opened since the tap may hold the other gender's hair
    _player->gender = gender;
    _player->avatar = {};
    dress();
    _avatarBox->showOff(_player->look);
}

const Value& SelectAvatar::listOf(const QString& key) const
{
    if (key != "hair")
        return _catalogue[key];
    return _catalogue[_player->gender == NewPlayer::Man ? "hair_man" : "hair_woman"];
}

void SelectAvatar::wear(const QString& key, Value item)
{
    item.set("path", listOf(key)["path"]);
    _player->avatar.set(key, item["bid"]);
    _player->look.set(key, item);
}

void SelectAvatar::openList(const QString& key)
{
    const Value& list = listOf(key);
    _picker->open({.key = key,
        .path = list["path"].text(),
        .items = {list.begin(), list.end()},
        .marked = _player->avatar[key],
        .picksAtOnce = _setup.picksAtOnce,
        .onPick = {this, [=, this](const Value& item) { onPick(key, item); }}});
}

void SelectAvatar::onPick(const QString& key, const Value& item)
{
    wear(key, item);
    _avatarBox->showOff(_player->look);
}

void SelectAvatar::onTapNextBtn()
{
    _player->uname = _unameTxt->text();
    if (_player->uname.trimmed().isEmpty())
        tell("名前を入力してください。");
    else if (checkNameWidth(_player->uname))
        _setup.onNext();
}
