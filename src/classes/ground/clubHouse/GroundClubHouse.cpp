#include "classes/ground/clubHouse/GroundClubHouse.h"

#include "classes/ground/clubHouse/GroundClubHouseTeamInformation.h"
#include "classes/ground/secretary/GroundClubHouseSecretary.h"
#include "classes/ground/trophy/GroundClubHouseTeamRecord.h"
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<GroundClubHouse> symbol("GroundClubHouse");

constexpr double firstMenuX = 119;
constexpr double secondMenuX = 243;

void GroundClubHouse::init(Handler<> onReady, Handler<> onFail)
{
    _onReady = std::move(onReady);
    _member->memberBtn->onExecute({this, &GroundClubHouse::onTapMemberBtn});
    _member->teamInfoBtn->onExecute({this, &GroundClubHouse::onTapTeamInfoBtn});
    _member->teamRecordBtn->onExecute({this, &GroundClubHouse::onTapTeamRecordBtn});
    _member->secretaryBtn->onExecute({this, &GroundClubHouse::onTapSecretaryBtn});
    _member->init({this, &GroundClubHouse::onReadyMember}, std::move(onFail));
}

void GroundClubHouse::onReadyMember()
{
    GroundInformation::instance().is_league = true;
    SocialSound::instance().onPlaySound("clubhouse");
    _onReady();
    showFront();
}

void GroundClubHouse::showFront()
{
    SocialInfo& info = SocialInfo::instance();
    info.onReturn = {};
    info.menu->layOut({.groundX = firstMenuX});
    _member->visibleTop();
}

void GroundClubHouse::onTapMemberBtn()
{
    SocialInfo& info = SocialInfo::instance();
    info.onReturn = {this, &GroundClubHouse::showFront};
    info.menu->layOut({.groundX = firstMenuX, .returnX = secondMenuX});
    _member->visibleMember();
}

void GroundClubHouse::onTapTeamInfoBtn()
{
    _page.open<GroundClubHouseTeamInformation>(pageWith({})).init(_page.ready(), _page.back());
}

void GroundClubHouse::onTapTeamRecordBtn()
{
    _page.open<GroundClubHouseTeamRecord>(pageWith({.returnX = firstMenuX})).init(_member->tid(), _page.ready());
}

void GroundClubHouse::onTapSecretaryBtn()
{
    _page.show<GroundClubHouseSecretary>(pageWith(GroundClubHouseSecretary::menu)).init();
}

// The options of a page that replaces the member view. The view comes back in the same look.
SubScreen::Options GroundClubHouse::pageWith(const MenuLayout& menu)
{
    return {
        .replaces = {_member},
        .menu = menu,
        .onShow = {&*_member, &GroundClubHouseMember::pause},
        .onBack = {&*_member, &GroundClubHouseMember::resume},
    };
}
