// A screen of team sheets to swipe through, which covers the whole stage. Its drawing is like TeamPager.
//
//     read("readTeamInfo", Value::record(), onReady, onReturn); // in init
//
//     TeamPager::Pages ClubSheets::makePages(const Value& reply) { return {mainPage(reply), kitPage(reply)}; }
//
// A read that fails closes it.
#pragma once

#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class TeamPager : public Screen {
protected:
    using Pages = std::vector<Ref<Clip>>;

    void read(const QString& command, Value args, Handler<> onReady, Handler<> onReturn);
    void show(const Value& reply); // a later one too: the page on show stays
    virtual Pages makePages(const Value& reply) = 0;

private:
    void onSuccessRead(const Value& reply);
    void placePage(int i, Container* holder) { holder->addChild(_pages[size_t(i)]); }

    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<> _onReady;
    Pages _pages;
};
