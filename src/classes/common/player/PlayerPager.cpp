#include "classes/common/player/PlayerPager.h"

#include "runtime/Library.h"

constexpr double panelStep = 304;

void PlayerPager::init(Setup setup)
{
    _setup = std::move(setup);
    _players = _setup.players.packed();
    _pager->init({.count = _players.size(),
        .perPage = _setup.perPage,
        .onMake = {this, &PlayerPager::makePanel},
        .distance = _setup.distance,
        .loads = {.onLoad = {this, &PlayerPager::loadAvatar},
            .onUnload = {this, &PlayerPager::unloadAvatar},
            .order = {.pause = untilNextFrame}}});
}

void PlayerPager::makePanel(int i, Container* page)
{
    const Ref<PlayerPanel> panel = create<PlayerPanel>(_setup.panel);
    panel->init(_players[i]);
    panel->setX(panelStep * (i % _setup.perPage));
    if (_setup.onChoose)
        panel->onExecute({this, [=, this] { _setup.onChoose(_players[i]); }}, SwipePager::tapLimit);
    _setup.onMake(panel.get(), _players[i]);
    page->addChild(panel);
}
