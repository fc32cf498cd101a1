#include "classes/ground/stamem/GroundStamemDecision.h"

#include "base/MatchProgress.h"
#include "classes/ground/GroundBoards.h"
#include "classes/ground/clubHouse/GroundClubHouseTeamInformation.h"
#include "classes/ground/stamem/GroundDetailEquip.h"
#include "classes/ground/stamem/GroundPositions.h"
#include "classes/ground/stamem/GroundStrategySelect.h"
#include "qn/util/DateUtil.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundStamemDecision> symbol("GroundStamemDecision");

constexpr char beforeKickOff[] = "次の試合で、あなたはスタメンに選ばれたわ。おめでとう。\n"
                                 "試合までに、上の３つの項目を設定して試合に挑んでね。";
constexpr char atHalfTime[]
    = "後半、試合メンバーに選ばれたわね。ここで試合の準備をしてね。応援をするとチーム体力が回復するわ。";

void GroundStamemDecision::init(Handler<> onReturn, const Value& schedule)
{
    turnToOwnTeam();
    showSchedule(schedule);
    _positionBtn->onExecute({this, &GroundStamemDecision::onTapPositionBtn});
    _skillDrinkBtn->onExecute({this, &GroundStamemDecision::showPage<GroundDetailEquip>});
    _strategyBtn->onExecute({this, &GroundStamemDecision::showPage<GroundStrategySelect>});
    _boardBtn->onExecute({this, &GroundStamemDecision::onTapBoardBtn});
    _opponentBtn->onExecute({this, &GroundStamemDecision::onTapOpponentBtn});
    _yaleBtn->onExecute({this, &GroundStamemDecision::onTapYaleBtn});
    _closeBtn->onExecute(std::move(onReturn));
}

void GroundStamemDecision::remove()
{
    Screen::remove();
    GroundInformation& ground = GroundInformation::instance();
    ground.myteam = true;
    ground.isSelected = false;
}

void GroundStamemDecision::showSchedule(const Value& schedule)
{
    const bool halfTime = progressOf(schedule) == MatchProgress::HalfTime;
    _firstStart->part<TextField>("dateTxt").setText(DateUtil::getHM(schedule["first_date"].text()));
    _secondStart->part<TextField>("dateTxt").setText(DateUtil::getHM(schedule["second_date"].text()));
    _firstStart->setVisible(!halfTime);
    _secondStart->setVisible(halfTime);
    _yaleBtn->setVisible(halfTime);
    _secretary->onSpeak(halfTime ? atHalfTime : beforeKickOff);
}

template <class Page>
void GroundStamemDecision::showPage()
{
    _opened.show<Page>({.replaces = {_room, _top}}).init(_opened.back());
    addChild(_closeBtn);
}

void GroundStamemDecision::onTapPositionBtn()
{
    _opened.open<Positioning>({.place = SubScreen::Stage})
        .init(groundClubHousePosition(), _opened.ready(), _opened.back());
}

void GroundStamemDecision::onTapBoardBtn()
{
    const auto onShow = [] { GroundInformation::instance().new_board_news_count = 0; };
    _opened.open<CommentBoard>({.place = SubScreen::Dialog, .replaces = {_top, _closeBtn}, .onShow = {this, onShow}})
        .init(groundTeamBoard(), _opened.ready(), _opened.back());
}

void GroundStamemDecision::onTapOpponentBtn()
{
    GroundInformation& ground = GroundInformation::instance();
    ground.myteam = false;
    const SubScreen::Options options{.place = SubScreen::Stage, .onBack = {this, &GroundStamemDecision::turnToOwnTeam}};
    _opened.open<GroundClubHouseTeamInformation>(options).init(
        _opened.ready(), _opened.back(), ground.is_league ? ground.otid : ground.occtid);
}

void GroundStamemDecision::onTapYaleBtn()
{
    SocialInfo::instance().moveScene(GroundInformation::instance().is_league ? Scene::game : Scene::cup);
}

void GroundStamemDecision::turnToOwnTeam()
{
    GroundInformation& ground = GroundInformation::instance();
    ground.myteam = true;
    ground.isSelected = ground.formationType != 0;
}
