// A page of the switch screen: one of the user's players, with the record of the matches played.
#pragma once

#include "classes/common/player/PlayerPanel.h"

class SubPlayerChangeBox : public Clip {
public:
    void init(const Value& player);

    const Part<PlayerPanel> panel{this, "panel"};
};
