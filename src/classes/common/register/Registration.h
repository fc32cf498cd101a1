// What the user has chosen in the registration wizard. The wizard owns it, and each step fills in its own share.
#pragma once

#include "base/Value.h"

struct Registration {
    Value defaultData;  // the default player who leaves
    Value selectedData; // the user's own who comes in, as the server tells of him
    Value skillData;    // the cards and abilities that he could be given
    Value abilityData;
    std::vector<Value> registerSkills; // by slot; an empty one has no `nid`
    std::vector<Value> registerAbilities;
    QString registerName; // as typed; empty keeps the player's own

    Value preview() const;  // the incoming player with all gains in his status
    Value newcomer() const; // the same under the name that he will have
    Value args() const;     // of the write, beside the session
};
