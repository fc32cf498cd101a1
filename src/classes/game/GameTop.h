// The first screen of the league scene: the club's match of this section, and the buttons to everything else. A page
// that it opens replaces the whole scene.
#pragma once

#include "classes/common/match/CurrentMatchPage.h"

class GameTop : public CurrentMatchPage {
public:
    GameTop();

    void init(Handler<> onReady);

private:
    qint64 galaxyId() const { return match()["galaxy_id"].integer(); }
    void onSuccessRead(const Value& reply);
    void showSection();
    void showRanks(const QString& own, const QString& home, const QString& away);
    void revealRanks();
    Match movie() const override;
    void returnFromMovie() override;

    void onMoveMyLeague();
    void onMoveOtherLeague();
    void onMoveGameList();
    void onMoveTeamInformation();
    SubScreen::Options leaveTop() const;

    Part<TextField> _stateTxt{this, "stateTxt"};
    Part<TextField> _leagueTxt{this, "leagueTxt"};
    Part<TextField> _rankTxt{this, "signboard.rankTxt"};
    Part<TextField> _rankHomeTxt{this, "rankHomeTxt"};
    Part<TextField> _rankAwayTxt{this, "rankAwayTxt"};
    Part<> _signboard{this, "signboard"};
    Part<ButtonMotion> _myLeagueBtn{this, "myLeagueBtn"};
    Part<ButtonMotion> _otherLeagueBtn{this, "otherLeagueBtn"};
    Part<ButtonMotion> _gameListBtn{this, "gameListBtn"};
    Part<ButtonMotion> _teamInfoBtn{this, "teamInfoBtn"};
    SubScreen _page{this};

    Handler<> _onReady;
};
