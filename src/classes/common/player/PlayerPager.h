// Players on pages to swipe, a PlayerPanel for each. Only the current page has its figures.
//
//     const Ref<PlayerPager> _pager = make<PlayerPager>(this);
//     _pager->init({.players = reply["players"], .onChoose = {this, &NpcList::onChoose}});
#pragma once

#include "classes/common/player/PlayerPanel.h"
#include "qn/ui/SwipePager.h"

class PlayerPager : public Object {
public:
    struct Setup {
        Value players;
        QString panel = "PlayerPanel"; // its symbol
        int perPage = 3;
        double distance = 1200;                          // from one page to the next
        Handler<const Value&> onChoose = {};             // without it the panels are not buttons
        Handler<PlayerPanel*, const Value&> onMake = {}; // fills what the symbol has beyond a PlayerPanel
    };

    explicit PlayerPager(const Clip* clip) : _pager(make<SwipePager>(clip)) {}

    void init(Setup setup);

    bool isEmpty() const { return _players.size() == 0; }
    const Value& firstOnShow() const { return _players[_pager->page() * _setup.perPage]; }

private:
    void makePanel(int i, Container* page);
    void loadAvatar(int i, const Handler<>& next) { _pager->entry<PlayerPanel>(i)->loadAvatar(next); }
    void unloadAvatar(int i) { _pager->entry<PlayerPanel>(i)->removeAvatar(); }

    const Ref<SwipePager> _pager;
    Setup _setup;
    Value _players;
};
