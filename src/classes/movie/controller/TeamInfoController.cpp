#include "classes/movie/controller/TeamInfoController.h"

#include "classes/movie/view/GameTeamInfo.h"

static const SymbolClass<TeamInfoController> symbol("TeamsInfoPanel");

constexpr double pageDistance = 1164;

void TeamInfoController::init(const MovieTeamsInfo& info, bool isFirst, const Handler<>& onClose)
{
    _info = info;
    _isFirst = isFirst;
    _leftBtn->setVisible(false);
    after(0s, {this, &TeamInfoController::showPages}); // not in this frame, which also draws the stadium
    _closeBtn->onExecute({this, onClose});
}

void TeamInfoController::showPages()
{
    _pager->init(
        {.count = Config::TEAM_NUM, .onMake = {this, &TeamInfoController::makePage}, .distance = pageDistance});
}

void TeamInfoController::makePage(int side, Container* page)
{
    const Ref<GameTeamInfo> team = create<GameTeamInfo>();
    team->update(*_info, side, _isFirst);
    if (side != _pager->page()) // made in advance, while nothing moves: it may draw all its blocks in one frame
        team->gotoAndStop(team->frameCount());
    page->addChild(team);
}
