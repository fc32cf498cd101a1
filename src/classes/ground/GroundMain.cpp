#include "classes/ground/GroundMain.h"

#include "base/MatchProgress.h"
#include "base/Position.h"
#include "base/Trace.h"
#include "classes/ground/banner/GroundBanner.h"
#include "classes/ground/bonus/LoginBonus.h"
#include "classes/ground/card/GroundCharacterDetail.h"
#include "classes/ground/clubHouse/GroundClubHouse.h"
#include "classes/ground/notice/GroundInformationBoard.h"
#include "classes/ground/odds/GroundStamemProbability.h"
#include "classes/ground/share/GroundSharePresent.h"
#include "classes/ground/stamem/GroundStamemDecision.h"
#include "config/SocialConfig.h"
#include "info/GroundInformation.h"
#include "info/OwnPlayer.h"
#include "qn/util/DateUtil.h"
#include "social/Ads.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<GroundMain> symbol("GroundMain");

namespace {

constexpr double groundBtnX = 119;

void keepForScreens(const Value& reply)
{
    GroundInformation& ground = GroundInformation::instance();
    ground.new_admin_news_count = reply["new_admin_news_count"].integer();
    ground.new_user_news_count = reply["new_user_news_count"].integer();
    ground.new_request_news_count = reply["new_request_news_count"].integer();
    ground.new_board_news_count = reply["new_board_news_count"].integer();
    ground.formationType = int(reply["formation_type"].integer());
    if (reply["selected_iid"].isNumeric())
        ground.selectedIid = reply["selected_iid"].integer();
    ground.otid = reply["galaxy"]["vs_tid"].integer();
    ground.occtid = reply["champions"]["vs_tid"].integer();
    ground.already_share = !reply["share"]["is_enabled"].truth();
    SocialConfig::instance().review = reply["review"].text();
    SocialInfo::instance().tid = reply["team"]["tid"].integer();
    OwnPlayer::instance() = {.iid = reply["player"]["iid"].integer(),
        .name = reply["player"]["name"].text(),
        .emblem = reply["emblem"]["filename"].text(),
        .club = reply["team"]["name"].text(),
        .isKeeper = reply["player"]["position"].integer() == goalkeeperPosition,
        .look = reply["player"]};
}

// The time of day at which the next half begins.
QString nextKickOff(const Value& schedule, const QString& none)
{
    switch (progressOf(schedule)) {
    case MatchProgress::Preparation:
    case MatchProgress::Announced: return DateUtil::getHM(schedule["first_date"].text());
    case MatchProgress::FirstHalf:
    case MatchProgress::HalfTime: return DateUtil::getHM(schedule["second_date"].text());
    default: return none;
    }
}

void showMatchesInMenu(const Value& reply)
{
    SoccerMenu& menu = *SocialInfo::instance().menu;
    const QString leagueTime = nextKickOff(reply["galaxy"], "");
    menu.gameBtn->txt->setText(leagueTime);
    menu.gameBtn->gotoAndStop(leagueTime.isEmpty() ? 1 : 2);
    menu.cupBtn->txt->setText("cc/" + nextKickOff(reply["champions"], "--:--"));
    menu.cupBtn->gotoAndStop(reply["events"]["rays"].truth() ? 2 : 1);
}

} // namespace

void GroundMain::init()
{
    trace("ground scene");
    SocialInfo& info = SocialInfo::instance();
    info.ads().setKeyAdHigh();

    GroundInformation& ground = GroundInformation::instance();
    ground.tid = info.ctid();
    ground.myteam = info.ctid() == 0;
    ground.changeAvatarGround = {this, &GroundMain::changeAvatar};
    ground.changeTeamStatus = {this, &GroundMain::changeStatus};

    if (ground.myteam)
        enterHome();
    else
        enterVisit();
}

void GroundMain::remove()
{
    Screen::remove();
    leaveHome();
    GroundInformation::end();
}

void GroundMain::enterHome()
{
    SocialInfo::instance().menu->layOut({.home = true});
    SocialSound::instance().onPlaySound("ground");

    callLoading(
        "readGroundInfo", {}, {this, &GroundMain::onSuccessRead}, {this, [] { trace("グラウンド情報取得失敗"); }});
}

void GroundMain::enterVisit()
{
    SocialInfo::instance().menu->layOut({.groundX = groundBtnX});
    _clubHouse.open<GroundClubHouse>().init(
        _clubHouse.ready(), {this, [] { SocialInfo::instance().scenes().endVisit(); }});
}

// Removes the home for good: only a new entry into the scene builds it again.
void GroundMain::leaveHome()
{
    _home.close();
    _result = {};
    GroundInformation::instance().changeAvatarGround = {};
    SocialInfo::instance().menu->removeAvatar();
}

void GroundMain::onSuccessRead(const Value& reply)
{
    _result = reply;
    keepForScreens(reply);
    showMatchesInMenu(reply);
    _top = &_home.show<GroundTop>();
    _top->init(reply);
    armHome();
    greetUser();
}

void GroundMain::armHome()
{
    _top->clubHouseBtn->onExecute({this, &GroundMain::onTapClubHouseBtn});
    _top->infoBtn->onExecute({this, &GroundMain::onTapInfoBtn});
    _top->stamemBtn->onExecute({this, &GroundMain::onTapStamemBtn});
    _top->stamemDecisionBtn->onExecute({this, [this] { openStamemDecision(true); }});
    _top->stamemDecisionCCBtn->onExecute({this, [this] { openStamemDecision(false); }});
    _top->shareBtn->onExecute({this, &GroundMain::onTapShareBtn});
    SocialInfo::instance().menu->charaBox->on(Event::Tap, {this, &GroundMain::onTapCharaBox});
    const Ref<GroundBanner> banner = create<GroundBanner>();
    _top->backBox->addChild(banner);
    banner->init(_result["info_list"]);
}

void GroundMain::greetUser()
{
    if (_result["bonuses"].size() == 0)
        return openHome();
    LoginBonus& bonus = _opened.show<LoginBonus>({.place = SubScreen::Stage, .onBack = {this, &GroundMain::openHome}});
    bonus.init(_result["bonuses"], _result["login_count"].integer(), _result["bonus_table"], _opened.back());
}

void GroundMain::onTapCharaBox()
{
    GroundCharacterDetail& card = _opened.open<GroundCharacterDetail>({.place = SubScreen::Dialog,
        .onShow = {this, [this] { _top->pitch->setPaused(true); }},
        .onBack = {this, &GroundMain::onReturnHome}});
    card.init(
        _result["player"]["iid"].integer(), _result["emblem"]["filename"].text(), _opened.ready(), _opened.back());
}

void GroundMain::onReturnHome()
{
    _top->pitch->setPaused(false);
    _top->showNews();
}

void GroundMain::onTapClubHouseBtn()
{
    GroundClubHouse& house = _clubHouse.open<GroundClubHouse>({.onShow = {this, &GroundMain::leaveHome}});
    house.init(_clubHouse.ready(), _clubHouse.back());
}

void GroundMain::onTapInfoBtn()
{
    GroundInformationBoard& board = _opened.show<GroundInformationBoard>(
        {.place = SubScreen::Dialog, .onBack = {this, &GroundMain::onReturnFromInfo}});
    board.init(_opened.back(), {_top.get(), &GroundTop::showNews});
}

void GroundMain::onReturnFromInfo()
{
    if (GroundInformation::instance().hasPermitted)
        returnToGround();
    else
        onReturnHome();
}

void GroundMain::onTapStamemBtn()
{
    _opened
        .open<GroundStamemProbability>(
            {.replaces = {_top.get()}, .menu = MenuLayout(), .onBack = {this, &GroundMain::onReturnHome}})
        .init(_result["emblem"]["filename"].text(), _opened.ready(), _opened.back());
}

void GroundMain::openStamemDecision(bool isLeague)
{
    GroundInformation::instance().is_league = isLeague;
    _opened.show<GroundStamemDecision>({.place = SubScreen::Stage, .onBack = {this, &GroundMain::onReturnHome}})
        .init(_opened.back(), _result[isLeague ? "galaxy" : "champions"]);
}

void GroundMain::onTapShareBtn()
{
    _top->pitch->setPaused(true);
    GroundSharePresent& present
        = _opened.show<GroundSharePresent>({.place = SubScreen::Dialog, .onBack = {this, &GroundMain::onReturnHome}});
    present.init(_opened.back(), {this, &GroundMain::onCompleteShareTop}, _result["share"]);
}

void GroundMain::onCompleteShareTop()
{
    GroundInformation::instance().already_share = true;
    _top->showShare();
}

void GroundMain::openHome()
{
    SocialInfo::instance().menu->showAvatar(_result["player"], {&*_top->pitch, &GroundPitch::loadPlayers});
}

void GroundMain::changeAvatar(const Value& player)
{
    OwnPlayer::instance().look = player;
    SocialInfo::instance().menu->showAvatar(player);
}

// Shows a change of the user's player. The cards of other players call this too, and are ignored. A change without an
// id is the user's.
void GroundMain::changeStatus(const Value& change)
{
    if (!_top)
        return;
    Value& player = _result.edit("player");
    const qint64 iid = change["status"]["iid"].integer();
    if (iid != 0 && iid != player["iid"].integer())
        return;
    takeEquipment(player, change);
    _top->showStatus(player);
}
