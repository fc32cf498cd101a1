// The first page of the champions cup: the match that the user's club plays now.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/cup/champ/CupChampPage.h"

class CupChampMyPage : public CupChampPage {
public:
    void init(const Host& host, Handler<> moveTopScene);

private:
    void build(const Value& reply) override;
    const Value& scheduleOf(const Value& reply) const override { return reply; }
    void showAbsence();
    void showMatch();
    void showPhase();
    void showScore(const QString& home, const QString& away);

    void onTapMovieBtn();
    void returnFromMovie();
    void onTapVsBtn();
    void onTapAidBtn();

    const Value& home() const { return _match["teams"][0]; }
    const Value& away() const { return _match["teams"][1]; }
    bool isAtHome() const { return home()["tid"].integer() == _match["my_tid"].integer(); }
    const Value& opponent() const { return isAtHome() ? away() : home(); }

    Part<TextField> _stateTxt{this, "stateTxt"};
    Part<TextField> _leagueTxt{this, "leagueTxt"};
    Part<> _scoreboard{this, "match"};
    Part<> _absence{this, "absence"};
    Part<> _signboard{this, "signboard"};
    Part<TextField> _rankTxt{this, "signboard.rankTxt"};
    Part<TextField> _vsTeamTxt{this, "match.vsBtn.vsTeamTxt"};
    Part<TextField> _goalTxtHome{this, "match.goalTxtHome"};
    Part<TextField> _goalTxtAway{this, "match.goalTxtAway"};
    Part<> _embBoxHome{this, "match.embBoxHome"};
    Part<> _embBoxAway{this, "match.embBoxAway"};
    Part<ButtonMotion> _movieBtn{this, "match.movieBtn"};
    Part<ButtonMotion> _vsBtn{this, "match.vsBtn"};
    Part<ButtonMotion> _aidBtn{this, "match.aidBtn"};
    Part<ButtonMotion> _stateBtn{this, "stateBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};

    SubScreen _cheer{this};
    Value _match;
};
