// The team of one scheduled match. The user prepares their own player for it, and enters.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/team/TeamSheet.h"
#include "classes/cup/rays/RaysCup.h"

class CupRaysEntry : public Screen {
public:
    void init(RaysCup cup, qint64 mid, Handler<> onReady);

private:
    void read();
    void onSuccessRead(const Value& reply);
    void onTapPositionBtn();
    void onTapStrategyBtn();
    void onTapSkillBtn();
    void onTapDrinkBtn();
    void onTapEntryBtn();
    void enter();
    void onSuccessEntry();

    Part<TeamSheet> _sheet{this, "sheet"};
    Part<ButtonMotion> _positionBtn{this, "positionBtn"};
    Part<ButtonMotion> _strategyBtn{this, "strategyBtn"};
    Part<ButtonMotion> _skillBtn{this, "skillBtn"};
    Part<ButtonMotion> _drinkBtn{this, "drinkBtn"};
    Part<ButtonMotion> _entryBtn{this, "entryBtn"};
    SubScreen _opened{this};

    RaysCup _cup;
    qint64 _mid = 0;
    Value _tid;
    Handler<> _onReady;
};
