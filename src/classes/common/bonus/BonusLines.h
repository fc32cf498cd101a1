// Shows bonuses as lines, each with the icon of its status and a text such as "+5".
//
//     Part<BonusLines> _bonusMc{this, "bonusMc"};
//     _bonusMc->show(positive(cardBonuses(card)));
//     _bonusMc->show(abilityBonuses(ability));
//
// modules/Families/bonus.svg has three lines for a card, `BonusLines`, and nine for totals, `BonusTotalLines`. For
// another layout, give a group the class and as many lines as it needs, from `statusBox0` on.
#pragma once

#include "classes/common/bonus/Bonuses.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

class BonusLine : public Clip {
public:
    void show(const Bonus& bonus, const QString& remark = {}); // the remark follows the value

private:
    Part<> _iconBox{this, "iconBox"};
    Part<TextField> _statusTxt{this, "statusTxt"};
};

class BonusLines : public Clip {
public:
    void show(const Bonuses& bonuses); // as many as there are lines; lines left over are hidden

private:
    Parts<BonusLine> _lines{this, "statusBox"};
};
