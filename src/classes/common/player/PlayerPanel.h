// A player at a glance: figure, name, position and the four indices.
//
//     const Ref<PlayerPanel> panel = create<PlayerPanel>();
//     panel->init(_players[i]);
//     panel->onExecute({this, [=, this] { choose(i); }}, SwipePager::tapLimit);
//     page->addChild(panel);
//
// The figure is built separately, so that a list can do so for the current page only (PageLoads):
//
//     void PlayerList::loadAvatar(int i, const Handler<>& next) { _panels[i]->loadAvatar(next); }
//     void PlayerList::unloadAvatar(int i) { _panels[i]->removeAvatar(); }
//
// "PlayerPanel" is a card of 290 x 388, three to a page. "LargePlayerPanel" is 560 x 372, with the figure at its full
// size, for a page of one player. Both begin at (0, 0).
#pragma once

#include "button/ButtonMotion.h"
#include "chara/Avatar.h"
#include "social/StatusPanel.h"

class PlayerPanel : public Clip {
public:
    PlayerPanel();

    void init(const Value& player); // replaces the previous player. No equipment is added to the status.
    void onExecute(Handler<> action, TapLimit limit = {}); // makes the panel a button

    void loadAvatar(const Handler<>& onComplete = {}); // may call back before it returns
    void removeAvatar() { _avatar->remove(); }         // even while it is being built: `onComplete` is not called then

private:
    Part<ButtonMotion> _main{this, "main"};
    Part<TextField> _nameTxt{this, "main.nameTxt"};
    Part<> _posBox{this, "main.posBox"};
    Part<> _charaBox{this, "main.charaBox"};
    Part<StatusPanel> _statusMc{this, "main.statusMc"};
    const Ref<Avatar> _avatar = make<Avatar>();
    Value _player;
};
