// The board of one league: its table, fixtures and records under three tabs. It covers the whole stage.
//
//     _page.open<LeagueBoard>({.place = SubScreen::Stage}).init(gameLeague, _page.ready(), _page.back(), 2100001);
//
// If the first read fails, the board closes. If a later one fails, the board stays as it was.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/league/LeaguePage.h"

class LeagueBoard : public Screen {
public:
    struct OwnLeague {
        qint64 preid; // the club's league of last week; 0: none
    };

    void init(const LeagueMode& mode, Handler<> onReady, Handler<> onReturn, qint64 galaxy);
    void init(const LeagueMode& mode, Handler<> onReady, Handler<> onReturn, OwnLeague own); // also offers last week

private:
    struct Tab {
        Part<ButtonMotion> button;
        const char* page; // its symbol
    };

    void openPage(const Tab& tab, const LeagueView& view, Handler<> onFault = {});
    void onShowPage(const Tab& tab, const LeaguePage* page);
    void onTapTab(const Tab& tab);
    void switchWeek(bool lastweek);

    Part<TextField> _titleTxt{this, "titleTxt"};
    const Tab _tabs[3]{{{this, "rankBtn"}, "LeagueRank"}, {{this, "contentsBtn"}, "LeagueContents"},
        {{this, "recordBtn"}, "LeagueRecord"}};
    Part<ButtonMotion> _preLeagueBtn{this, "preLeagueBtn"};
    Part<ButtonMotion> _thisLeagueBtn{this, "thisLeagueBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    SubScreen _page{this, SubScreen::WhenReady};

    Handler<> _onReady;
    LeagueView _view;
    const Tab* _tab = nullptr; // of the current page
    qint64 _preid = 0;
};
