// Base of the screens that show team sheets as pages to swipe. They cover the whole stage, and are drawn like the
// symbol `TeamPager`.
//
//     read("readTeamInfo", Value::record(), onReady, onReturn); // in init
//
//     TeamPager::Pages ClubSheets::makePages(const Value& reply) { return {mainPage(reply), kitPage(reply)}; }
//
// If the read fails, the screen closes.
#pragma once

#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class TeamPager : public Screen {
protected:
    using Pages = std::vector<Ref<Clip>>;

    void read(const QString& command, Value args, Handler<> onReady, Handler<> onReturn);
    void show(const Value& reply); // also for a later reply: the current page stays
    virtual Pages makePages(const Value& reply) = 0;

private:
    void onSuccessRead(const Value& reply);
    void placePage(int i, Container* holder) { holder->addChild(_pages[size_t(i)]); }

    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<> _onReady;
    Pages _pages;
};
