// What the user has chosen in the registration wizard. The wizard owns it, and each step fills in its part.
#pragma once

#include "base/Value.h"

struct Registration {
    Value defaultData;                 // the default player who leaves
    Value selectedData;                // the user's own player who comes in, as received
    Value skillData;                   // the skill cards to choose from
    Value abilityData;                 // the abilities to choose from
    std::vector<Value> registerSkills; // by slot; an empty slot has no `nid`
    std::vector<Value> registerAbilities;
    QString registerName; // as typed; empty keeps the player's own

    Value preview() const;  // the incoming player, with all gains in the status
    Value newcomer() const; // the same, with the name to be registered
    Value args() const;     // of the write, besides `session_id`
};
