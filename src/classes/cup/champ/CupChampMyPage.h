// The first page of the champions cup: the match that the user's club plays now.
#pragma once

#include "classes/common/match/CurrentMatchPage.h"
#include "classes/cup/champ/CupChampPage.h"

class CupChampMyPage : public CurrentMatchPage {
public:
    CupChampMyPage();

    void init(const CupChampPage::Host& host, Handler<> moveTopScene);

private:
    void onSuccessRead(const Value& reply);
    void showAbsence();
    void showStage();
    Match movie() const override { return Match::champions(match()["mid"].integer()); }

    Part<TextField> _stateTxt{this, "stateTxt"};
    Part<TextField> _leagueTxt{this, "leagueTxt"};
    Part<> _scoreboard{this, "match"};
    Part<> _absence{this, "absence"};
    Part<> _signboard{this, "signboard"};
    Part<TextField> _rankTxt{this, "signboard.rankTxt"};
    Part<ButtonMotion> _stateBtn{this, "stateBtn"};

    CupChampPage::Host _host;
};
