// What the skill cards of a starting eleven add to each status, with the share of the user's own player: "+120（40）".
//
//     Part<BonusSheet> _skillMc{this, "skillMc"};
//     _skillMc->show(reply["stamem"], reply["my_iid"].integer());
#pragma once

#include "classes/common/bonus/BonusLines.h"

class BonusSheet : public Clip {
public:
    void show(const Value& members, qint64 ownIid);

private:
    Parts<BonusLine> _lines{this, "statusBox"};
};
