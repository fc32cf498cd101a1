#include "classes/common/tactics/StrategyNpcList.h"

#include "runtime/Library.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<StrategyNpcList> symbol("StrategyNpcList");

constexpr int perPage = 3;
constexpr double panelStep = 304;

} // namespace

void StrategyNpcList::init(Handler<> onReady, Handler<> onReturn, Handler<qint64> moveStrategyNpc)
{
    _onReady = std::move(onReady);
    _moveStrategyNpc = std::move(moveStrategyNpc);
    _returnBtn->onExecute(std::move(onReturn));
    SocialInfo& info = SocialInfo::instance();
    info.amfService(
        {this, &StrategyNpcList::onSuccessRead}, {}, "DOZID.readTeamDefaultPlayer", {{"session_id", info.seid}});
}

void StrategyNpcList::remove()
{
    Screen::remove();
    _pager->remove();
}

void StrategyNpcList::onSuccessRead(const Value& reply)
{
    _players.assign(reply["players"].begin(), reply["players"].end());
    _panels.resize(_players.size());
    _nobody->setVisible(_players.empty());
    _pager->init({.count = int(_players.size()),
        .perPage = perPage,
        .onMake = {this, &StrategyNpcList::makePanel},
        .loads = {.onLoad = {this, &StrategyNpcList::loadAvatar},
            .onUnload = {this, &StrategyNpcList::unloadAvatar},
            .order = {.pause = 5ms}}});
    _onReady();
}

void StrategyNpcList::makePanel(int i, Container* page)
{
    const qint64 iid = _players[size_t(i)]["iid"].integer();
    const Ref<PlayerPanel> panel = _panels[size_t(i)] = create<PlayerPanel>();
    panel->init(_players[size_t(i)]);
    panel->setX(panelStep * (i % perPage));
    panel->onExecute({this, [=, this] { _moveStrategyNpc(iid); }}, SwipePager::tapLimit);
    page->addChild(panel);
}
