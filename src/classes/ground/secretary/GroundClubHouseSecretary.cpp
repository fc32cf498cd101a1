#include "classes/ground/secretary/GroundClubHouseSecretary.h"

#include "classes/common/abroad/AbroadList.h"
#include "classes/common/register/RegisterWizard.h"
#include "classes/ground/secretary/GroundChangeCaptain.h"
#include "classes/ground/secretary/GroundChangeHead.h"
#include "classes/ground/secretary/GroundClubHouseSecretaryChangeEmblem.h"
#include "classes/ground/secretary/GroundClubHouseSecretaryChangeStadium.h"
#include "classes/ground/secretary/GroundClubHouseSecretaryChangeTeamName.h"
#include "classes/ground/secretary/GroundClubHouseSecretaryChangeUniform.h"
#include "classes/ground/secretary/GroundClubHouseSecretaryTransfer.h"
#include "classes/ground/secretary/GroundSearch.h"
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundClubHouseSecretary> symbol("GroundClubHouseSecretary");

constexpr const char* subLines[] = {
    "ここでは、選手をチーム架空選手と入れ替えたり、キャプテンを変更したりできるわ。",
    "ここでは、留学にいって強くしたり、他チームへ移籍する事ができるわ。",
    "ここでは、チームの各種設定を変更する事ができるわ。",
};

void GroundClubHouseSecretary::init()
{
    _onReturnMemberFromSecretary = SocialInfo::instance().onReturn;
    _secretary->setTouchable(false);
    _returnTitleBtn->onExecute({this, &GroundClubHouseSecretary::onTapReturnTitleBtn});
    for (int i = 0; i < _subs.size(); ++i)
        _top->part<ButtonMotion>(QString("sub%1Btn").arg(i + 1)).onExecute({this, [=, this] { openSub(i); }});
    offerPages();
    showTop();
    _topSecretary->onSpeak("ここは、秘書室よ。いろいろな申請ができるわ。");
}

void GroundClubHouseSecretary::offerPages()
{
    using Room = GroundClubHouseSecretary;
    offer("sub1.registerBtn", Locked, {this, &Room::openRegister});
    offer("sub1.changeCaptainBtn", Free, {this, &Room::openPage<GroundChangeCaptain>});
    offer("sub2.abroadBtn", Free, {this, &Room::openAbroad});
    offer("sub2.transferBtn", Free, {this, &Room::openPage<GroundClubHouseSecretaryTransfer>});
    offer("sub3.changeEmblemBtn", Locked, {this, &Room::openPage<GroundClubHouseSecretaryChangeEmblem>});
    offer("sub3.changeTeamNameBtn", Locked, {this, &Room::openPage<GroundClubHouseSecretaryChangeTeamName>});
    offer("sub3.changeStadiumBtn", Locked, {this, &Room::openPage<GroundClubHouseSecretaryChangeStadium>});
    offer("sub3.changeUniformBtn", Locked, {this, &Room::openPage<GroundClubHouseSecretaryChangeUniform>});
    offer("sub3.changeHeadBtn", Free, {this, &Room::openPage<GroundChangeHead>});
    offer("sub3.searchBtn", Free, {this, &Room::openPage<GroundSearch>});
}

void GroundClubHouseSecretary::showTop()
{
    for (int i = 0; i < _subs.size(); ++i)
        _subs[i]->setVisible(false);
    _secretary->removeFromParent();
    _veil->setVisible(false);
    _top->setVisible(true);
}

void GroundClubHouseSecretary::openSub(int index)
{
    SocialInfo::instance().onReturn = {this, &GroundClubHouseSecretary::onReturnFromSub};
    ButtonMotion::dropPendingActions();
    _sub = index;
    _top->setVisible(false);
    _veil->setVisible(true);
    _subs[index]->setVisible(true);
    addChild(_secretary);
    speakOfSub();
}

void GroundClubHouseSecretary::onReturnFromSub()
{
    SocialInfo::instance().onReturn = _onReturnMemberFromSecretary;
    ButtonMotion::dropPendingActions();
    _page.close(); // a page that is still loading
    showTop();
}

void GroundClubHouseSecretary::speakOfSub()
{
    _secretary->onSpeak(subLines[_sub]);
}

void GroundClubHouseSecretary::onTapReturnTitleBtn()
{
    SocialInfo& info = SocialInfo::instance();
    ask("タイトルに戻りますか？", info.returnTitle);
}

void GroundClubHouseSecretary::offer(const QString& button, Access access, Handler<> open)
{
    part<ButtonMotion>(button).onExecute({this, [=, this] { onTapPageBtn(access, open); }});
}

void GroundClubHouseSecretary::onTapPageBtn(Access access, const Handler<>& open)
{
    if (access == Locked && GroundInformation::instance().is_fix)
        return tell("このチームでは、変更する事はできません。");
    open();
}

template <class Page>
void GroundClubHouseSecretary::openPage()
{
    _page.open<Page>(inPlaceOfSub()).init(_secretary, _page.ready(), _page.back());
}

void GroundClubHouseSecretary::openRegister()
{
    SubScreen::Options options = inPlaceOfSubAndSecretary();
    options.menu = RegisterWizard::menu;
    _page.show<RegisterWizard>(options).init();
}

void GroundClubHouseSecretary::openAbroad()
{
    _page.open<AbroadList>(inPlaceOfSubAndSecretary()).init(_page.ready(), _page.back());
}

SubScreen::Options GroundClubHouseSecretary::inPlaceOfSub()
{
    return {
        .replaces = {_subs[_sub]},
        .menu = menu,
        .onShow = {this, &GroundClubHouseSecretary::onShowPage},
        .onBack = {this, &GroundClubHouseSecretary::speakOfSub},
    };
}

SubScreen::Options GroundClubHouseSecretary::inPlaceOfSubAndSecretary()
{
    SubScreen::Options options = inPlaceOfSub();
    options.replaces.push_back(_secretary);
    return options;
}

void GroundClubHouseSecretary::onShowPage()
{
    addChild(_secretary); // in front of the page
    _secretary->onSpeak({});
}
