// The two screens on which the user picks one of an ability's elements: to raise its value, or its maximum.
#pragma once

#include "classes/city/factory/ElementRows.h"
#include "classes/common/equipment/SlotFaces.h"
#include "social/Screen.h"

class ElementChoice : public Screen {
protected:
    void offer(const Value& base, const Handler<qint64>& onDecide, Handler<> onReturn); // onDecide takes the `num`

    Part<ElementRows> _elementsMc{this, "elementsMc"};

private:
    Part<AbilityFace> _baseMc{this, "baseMc"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};

class CityFactoryAvilityPowerUpStatusSelect : public ElementChoice {
public:
    void init(
        const Value& base, const std::vector<Value>& materials, const Handler<qint64>& onDecide, Handler<> onReturn);
};

class CityFactoryRainbowStrength : public ElementChoice {
public:
    void init(const Value& base, qint64 rainbowCount, const Handler<qint64>& onDecide, Handler<> onReturn);

private:
    Part<TextField> _restTxt{this, "restTxt"};
    Part<TextField> _countTxt{this, "countTxt"};
};
