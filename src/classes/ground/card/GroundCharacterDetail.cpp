#include "classes/ground/card/GroundCharacterDetail.h"

#include "classes/ground/GroundBoards.h"
#include "classes/ground/card/GroundCharacterDetailEquip.h"
#include "classes/ground/card/GroundCharacterDetailFashion.h"
#include "classes/ground/card/GroundCharacterDetailNpcEquip.h"
#include "classes/ground/card/GroundCharacterDetailStatus.h"
#include "classes/ground/card/GroundCharacterFriendOffer.h"
#include "classes/ground/card/GroundCharacterReset.h"
#include "classes/ground/card/GroundFriendList.h"
#include "classes/ground/card/GroundGiveDrink.h"
#include "classes/ground/pattern/GroundSelectedPlayerSetting.h"
#include "classes/ground/trophy/GroundCharacterTrophy.h"
#include "info/GroundInformation.h"
#include "social/AlertBox.h"

static const SymbolClass<GroundCharacterDetail> symbol("GroundCharacterDetail");

struct Parting {
    const char* command;
    const char* question; // %1 in both texts: the player's name
    const char* done;
};

constexpr Parting dismissal{"writeFireTeamPlayer", "本当に%1を解雇しますか？", "%1を解雇しました。"};
constexpr Parting reset{
    "writeReturnTeamDefaultPlayer", "本当に%1を初期選手に戻しますか？", "%1を初期選手に戻しました。"};

void GroundCharacterDetail::init(qint64 iid, const QString& emblem, Handler<> onReady, Handler<> onClose)
{
    _iid = iid;
    _emblem = emblem;
    _onReady = std::move(onReady);
    _closeBtn->onExecute(std::move(onClose));
    _charaBox->addChild(_avatar);
    fillSlots();
    call("readTeamPlayer", {{"iid", iid}}, {this, &GroundCharacterDetail::onSuccessRead});
}

// Sets callbacks in GroundInformation. They need no clearing: those of a removed card do nothing.
void GroundCharacterDetail::fillSlots()
{
    GroundInformation& ground = GroundInformation::instance();
    ground.changeAvatarDetail = {this, &GroundCharacterDetail::changeOwnAvatar};
    ground.changeStatus = {this, &GroundCharacterDetail::changeStatus};
    ground.isSelected = false;
}

void GroundCharacterDetail::onSuccessRead(const Value& reply)
{
    _playerData = reply;
    _ob->show(reply, reply["team_name"].text(), _emblem);
    _statusMc->show(getPlayerStatus(reply));
    _avatar->init({}, reply);
    _top->init(reply, isOwn());
    armTop();
    _onReady();
}

void GroundCharacterDetail::armTop()
{
    _top->statusBtn->onExecute({this, &GroundCharacterDetail::onTapStatusBtn});
    _top->friendBtn->onExecute({this, &GroundCharacterDetail::onTapFriendBtn});
    _top->skillBtn->onExecute({this, &GroundCharacterDetail::onTapSkillBtn});
    _top->fashionBtn->onExecute({this, &GroundCharacterDetail::openPage<GroundCharacterDetailFashion>});
    _top->selectedPlayerBtn->onExecute({this, &GroundCharacterDetail::onTapSelectedPlayerBtn});
    _top->drinkBtn->onExecute({this, &GroundCharacterDetail::onTapDrinkBtn});
    _top->resetBtn->onExecute({this, &GroundCharacterDetail::onTapResetBtn});
    _top->trophyBtn->onExecute({this, &GroundCharacterDetail::onTapTrophyBtn});
    _top->friendListBtn->onExecute({this, &GroundCharacterDetail::openPage<GroundFriendList>});
    _top->userBoardBtn->onExecute({this, &GroundCharacterDetail::onTapUserBoardBtn});
    _top->dismissalBtn->onExecute({this, [this] { askToPart(dismissal); }});
}

// Takes a new look of the user's player. It may arrive when the card already shows another player.
void GroundCharacterDetail::changeOwnAvatar(const Value& player)
{
    if (isOwn())
        _avatar->init({}, player);
}

void GroundCharacterDetail::changeStatus(const Value& change)
{
    takeEquipment(_playerData, change);
    _playerData.edit("status").set("iid", _iid); // by which the home and the club house recognise the player
    _statusMc->show(getPlayerStatus(_playerData));
    GroundInformation::instance().changeTeamStatus(_playerData);
}

template <class Page>
Page& GroundCharacterDetail::showPage()
{
    return _page.show<Page>({.replaces = {_top}});
}

template <class Page>
void GroundCharacterDetail::openPage()
{
    _page.open<Page>({.place = SubScreen::Stage}).init(_page.ready(), _page.back());
}

void GroundCharacterDetail::onTapStatusBtn()
{
    showPage<GroundCharacterDetailStatus>().init(_playerData, isOwn(), _page.back());
}

void GroundCharacterDetail::onTapFriendBtn()
{
    showPage<GroundCharacterFriendOffer>().init(_iid, _playerData, _page.back());
}

void GroundCharacterDetail::onTapSkillBtn()
{
    _page.show<GroundCharacterDetailEquip>({.place = SubScreen::Stage, .replaces = {_top}}).init(_page.back());
}

void GroundCharacterDetail::onTapSelectedPlayerBtn()
{
    GroundSelectedPlayerSetting& setting = _page.open<GroundSelectedPlayerSetting>({.place = SubScreen::Dialog,
        .replaces = {this},
        .onBack = {this, &GroundCharacterDetail::onReturnFromSelected}});
    setting.init(_page.ready(), _page.back());
}

// Reads the player again: it may be the selected character, whose equipment has changed.
void GroundCharacterDetail::onReturnFromSelected()
{
    fillSlots();
    callLoading("readTeamPlayer", {{"iid", _iid}}, {this, &GroundCharacterDetail::changeStatus});
}

void GroundCharacterDetail::onTapDrinkBtn()
{
    showPage<GroundCharacterDetailNpcEquip>().init(
        {this, &GroundCharacterDetail::onTapGiveDrinkBtn}, _iid, _page.back());
}

void GroundCharacterDetail::onTapGiveDrinkBtn()
{
    _handOver.open<GroundGiveDrink>({.place = SubScreen::Stage}).init(_playerData, _handOver.ready(), _handOver.back());
}

void GroundCharacterDetail::onTapResetBtn()
{
    showPage<GroundCharacterReset>().init({this, [this] { askToPart(reset); }}, _page.back());
}

void GroundCharacterDetail::onTapTrophyBtn()
{
    _page.open<GroundCharacterTrophy>({.place = SubScreen::Stage}).init(_iid, _page.ready(), _page.back());
}

void GroundCharacterDetail::onTapUserBoardBtn()
{
    _page.open<CommentBoard>({.place = SubScreen::Dialog, .replaces = {this}})
        .init(groundUserBoard(_iid, _playerData["my_iid"].integer()), _page.ready(), _page.back());
}

void GroundCharacterDetail::askToPart(const Parting& parting)
{
    askForGood(QString(parting.question).arg(_playerData["name"].text()), {this, [=, this] { writeParting(parting); }});
}

void GroundCharacterDetail::writeParting(const Parting& parting)
{
    callLoading(parting.command, {{"iid", _iid}}, {this, [=, this] { onSuccessParting(parting); }});
}

void GroundCharacterDetail::onSuccessParting(const Parting& parting)
{
    tell(QString(parting.done).arg(_playerData["name"].text()), {this, returnToGround});
}
