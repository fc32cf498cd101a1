// The board of one league: its table, fixtures and records under three tabs. It covers the whole stage.
//
//     _page.open<LeagueBoard>({.place = SubScreen::Stage}).init(gameLeague, _page.ready(), _page.back(), 2100001);
//
// A first read that fails closes it; after any other, it stays as it was.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/league/LeaguePage.h"

class LeagueBoard : public Screen {
public:
    struct OwnLeague {
        qint64 preid; // the club's league of last week; 0: it had none
    };

    void init(const LeagueMode& mode, Handler<> onReady, Handler<> onReturn, qint64 galaxy);
    void init(const LeagueMode& mode, Handler<> onReady, Handler<> onReturn, OwnLeague own); // with the week switch

private:
    template <class Page>
    void openPage(ButtonMotion* tab, const LeagueView& view, Handler<> onFault = {});
    void onShowPage(ButtonMotion* tab, const LeaguePage* page);

    template <class Page>
    void armTab(ButtonMotion* tab);
    template <class Page>
    void onTapTab(ButtonMotion* tab);
    void switchWeek(bool lastweek);

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<ButtonMotion> _rankBtn{this, "rankBtn"};
    Part<ButtonMotion> _contentsBtn{this, "contentsBtn"};
    Part<ButtonMotion> _recordBtn{this, "recordBtn"};
    Part<ButtonMotion> _preLeagueBtn{this, "preLeagueBtn"};
    Part<ButtonMotion> _thisLeagueBtn{this, "thisLeagueBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    // The two take turns, so that a page stays on show until the next one is ready.
    SubScreen _places[2]{SubScreen(this), SubScreen(this)};
    SubScreen* _shown = &_places[0];
    SubScreen* _coming = &_places[1];

    Handler<> _onReady;
    LeagueView _view;
    const ButtonMotion* _tab = nullptr; // of the page on show
    qint64 _preid = 0;
};
