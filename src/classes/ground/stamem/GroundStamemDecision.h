// The match preparation, before the kick-off and at half time, with buttons to the positioning, the equipment, the
// tactics, the team's board, the opponent and the cheer. GroundInformation says for which competition.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

class GroundStamemDecision : public Screen {
public:
    void init(Handler<> onReturn, const Value& schedule);
    void remove() override;

private:
    void showSchedule(const Value& schedule);
    template <class Page>
    void showPage();
    void onTapPositionBtn();
    void onTapBoardBtn();
    void onTapOpponentBtn();
    void onTapYaleBtn();
    void turnToOwnTeam();

    Part<> _room{this, "room"};
    Part<> _top{this, "top"};
    Part<ChatterCharacter> _secretary{this, "top.secretary"};
    Part<> _firstStart{this, "top.firstStart"};
    Part<> _secondStart{this, "top.secondStart"};
    Part<ButtonMotion> _positionBtn{this, "top.positionBtn"};
    Part<ButtonMotion> _skillDrinkBtn{this, "top.skillDrinkBtn"};
    Part<ButtonMotion> _strategyBtn{this, "top.strategyBtn"};
    Part<ButtonMotion> _boardBtn{this, "top.boardBtn"};
    Part<ButtonMotion> _opponentBtn{this, "top.opponentBtn"};
    Part<ButtonMotion> _yaleBtn{this, "top.yaleBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    SubScreen _opened{this};
};
