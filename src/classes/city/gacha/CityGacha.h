// The gacha town: the attendant, and a button for each kind of gacha.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"

struct GachaKind;

class CityGacha : public Screen {
public:
    void init(Handler<> onReturn);

private:
    void openKind(const GachaKind& kind);

    Part<ChatterCharacter> _character{this, "character"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _detail{this};
};
