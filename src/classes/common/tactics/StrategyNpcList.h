// The club's default players, three to a page, to pick the one whose tactic is to be set. It lies around (0, 0).
#pragma once

#include "classes/common/player/PlayerPanel.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class StrategyNpcList : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn, Handler<qint64> moveStrategyNpc);
    void remove() override;

private:
    void onSuccessRead(const Value& reply);
    void makePanel(int i, Container* page);
    void loadAvatar(int i, const Handler<>& next) { _panels[size_t(i)]->loadAvatar(next); }
    void unloadAvatar(int i) { _panels[size_t(i)]->removeAvatar(); }

    Part<> _box{this, "box"};
    Part<> _nobody{this, "nobody"};
    Part<> _leftBtn{this, "leftBtn"};
    Part<> _rightBtn{this, "rightBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(_box, _leftBtn, _rightBtn);

    Handler<> _onReady;
    Handler<qint64> _moveStrategyNpc;
    std::vector<Value> _players;
    std::vector<Ref<PlayerPanel>> _panels; // none where a page is not made yet
};
