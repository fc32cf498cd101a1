// The user's players by position, one to a page. The one on show can be made the main player.
#pragma once

#include "classes/common/tabs/PositionTabs.h"
#include "classes/subPlayer/SubPlayerChangeBox.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class SubPlayerChange : public Screen {
public:
    // It opens on `position`, and tells every other one to which the user goes.
    void init(Handler<> onReady, Handler<> onReturn, int position, Handler<int> onPosition);

private:
    struct Page {
        Value player;
        Ref<SubPlayerChangeBox> box;
    };

    void onSuccessRead(const Value& reply);
    void showPosition(int position);
    void makePage(int i, Container* page);
    void loadAvatar(int i, const Handler<>& next) { _pages[size_t(i)].box->panel->loadAvatar(next); }
    void unloadAvatar(int i) { _pages[size_t(i)].box->panel->removeAvatar(); }
    void onTapChangeBtn();
    void onSuccessWrite();

    Part<PositionTabs> _posTabs{this, "posTabs"};
    Part<> _nobody{this, "nobody"};
    Part<ButtonMotion> _changeBtn{this, "changeBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<> _onReady;
    Handler<> _onReturn;
    Handler<int> _onPosition;
    Value _players;
    std::vector<Page> _pages; // of the position on show
};
