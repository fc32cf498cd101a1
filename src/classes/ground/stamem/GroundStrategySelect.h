// The individual tactics in the match preparation. Under a battle pattern the user's player is the selected character.
#pragma once

#include "classes/common/tactics/StrategySelect.h"

class GroundStrategySelect : public StrategySelect {
public:
    void init(Handler<> onReturn);

private:
    void onTapSelfBtn() override;

    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};
};
