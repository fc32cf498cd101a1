// The champions cup: shows one of its pages at a time, and above them the times of the club's match. Each page is
// read whenever it opens, also on the way back. Until it is loaded, the current page and its return button stay.
#pragma once

#include "classes/cup/champ/CupChampPage.h"

class CupChamp : public Screen {
public:
    void init(Handler<> onReady);

private:
    // Without onReturn, the way back leads out of the cup.
    template <class Page>
    Page& open(std::optional<Handler<>> onReturn, std::optional<double> returnX);
    CupChampPage::Host host();
    void onShowPage(const std::optional<Handler<>>& onReturn, std::optional<double> returnX);
    void updateChampionsCupTime(const Value& schedule);

    void moveMyPage();
    void moveTopScene();
    void moveRecordScene();
    void movePartScene(int part);
    void moveLeagueScene(const Value& section);
    void onReturnFromLeague() { movePartScene(_part); }

    SubScreen _page{this, SubScreen::WhenReady};
    Handler<> _onReady;
    std::optional<Handler<>> _wayOut;
    int _part = 0;
};
