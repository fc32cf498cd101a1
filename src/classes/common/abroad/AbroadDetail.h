// One destination at full width, with the button that starts the trip.
#pragma once

#include "classes/common/abroad/AbroadCard.h"
#include "social/Screen.h"

class AbroadDetail : public Screen {
public:
    void init(const Value& goods, Handler<> onStart);

private:
    const AbroadFields _fields{this};
    Part<ButtonMotion> _abroadBtn{this, "abroadBtn"};
};
