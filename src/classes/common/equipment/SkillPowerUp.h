// Shows what the next level of a skill card costs and adds. The card list opens it, and sends the level-up.
#pragma once

#include "classes/common/equipment/SlotFaces.h"
#include "social/Screen.h"

class SkillPowerUp : public Screen {
public:
    void init(Handler<> onDecide, Handler<> onReturn);
    void show(const Value& card, qint64 skillPoint);
    void celebrate(const Value& raised, qint64 skillPoint);

private:
    qint64 _skillPoint = 0;
    Part<SlotFace> _faceMc{this, "faceMc"};
    Part<BonusLines> _upMc{this, "upMc"};
    Part<TextField> _cpointTxt{this, "cpointTxt"};
    Part<TextField> _nextTxt{this, "nextTxt"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
