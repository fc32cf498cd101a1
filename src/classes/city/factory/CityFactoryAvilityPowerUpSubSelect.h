// The ability to be raised, and below it all others. The user marks those that are to be used up for it.
#pragma once

#include "classes/common/equipment/TilePager.h"
#include "social/Screen.h"

class CityFactoryAvilityPowerUpSubSelect : public Screen {
public:
    void init(const Value& base, std::vector<Value> abilities, Handler<const std::vector<Value>&> moveStatusSelect,
        Handler<> moveRainbowStrength, Handler<> onReturn);

private:
    void fillTile(const Value& material, Clip& tile);
    void onTapNextBtn();

    Part<AbilityFace> _baseMc{this, "baseMc"};
    Part<TilePager> _tilesMc{this, "tilesMc"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};
    Part<ButtonMotion> _rainbowBtn{this, "rainbowBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Handler<const std::vector<Value>&> _moveStatusSelect;
};
