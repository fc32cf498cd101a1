// The first screen of the league scene: the club's match of this section, and the ways to all else.
#pragma once

#include "base/MatchProgress.h"
#include "button/ButtonMotion.h"
#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

class GameTop : public Screen {
public:
    struct Moves {
        Handler<> onMoveMyLeague;
        Handler<> onMoveOtherLeague;
        Handler<> onMoveGameList;
        Handler<> onMoveTeamInformation;
    };

    void init(Handler<> onReady, Handler<> onFault, const Moves& moves);
    void addAdBanner();

    qint64 section() const { return _match["section_id"].integer(); }
    qint64 galaxyId() const { return _match["galaxy_id"].integer(); }

private:
    void onSuccessRead(const Value& reply);
    void showMatch();
    void showSign(Clip* sign, bool visible, const char* key);
    void showPhase(MatchProgress progress);
    void showScore(const QString& home, const QString& away);
    void showRanks(const QString& own, const QString& home, const QString& away);
    void revealRanks();

    void onTapMovieBtn();
    void returnFromMovie();
    void onTapVsBtn();
    void onTapAidBtn();

    const Value& home() const { return _match["teams"][0]; }
    const Value& away() const { return _match["teams"][1]; }
    const Value& opponent() const;

    Part<TextField> _stateTxt{this, "stateTxt"};
    Part<TextField> _leagueTxt{this, "leagueTxt"};
    Part<TextField> _rankTxt{this, "signboard.rankTxt"};
    Part<TextField> _vsTeamTxt{this, "vsBtn.vsTeamTxt"};
    Part<TextField> _goalTxtHome{this, "goalTxtHome"};
    Part<TextField> _goalTxtAway{this, "goalTxtAway"};
    Part<TextField> _rankHomeTxt{this, "rankHomeTxt"};
    Part<TextField> _rankAwayTxt{this, "rankAwayTxt"};
    Part<> _signboard{this, "signboard"};
    Part<> _firstStart{this, "firstStart"};
    Part<> _secondStart{this, "secondStart"};
    Part<> _stamemFix{this, "stamemFix"};
    Part<> _embBoxHome{this, "embBoxHome"};
    Part<> _embBoxAway{this, "embBoxAway"};
    Part<ButtonMotion> _myLeagueBtn{this, "myLeagueBtn"};
    Part<ButtonMotion> _otherLeagueBtn{this, "otherLeagueBtn"};
    Part<ButtonMotion> _gameListBtn{this, "gameListBtn"};
    Part<ButtonMotion> _movieBtn{this, "movieBtn"};
    Part<ButtonMotion> _vsBtn{this, "vsBtn"};
    Part<ButtonMotion> _aidBtn{this, "aidBtn"};
    Part<ButtonMotion> _teamInfoBtn{this, "teamInfoBtn"};
    Part<ChatterCharacter> _secretary{this, "secretary"};

    SubScreen _cheer{this};
    Handler<> _onReady;
    Value _match;
};
