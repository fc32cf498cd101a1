// The equipment in the match preparation: that of the user's player or, under a battle pattern, the selected
// character's.
#pragma once

#include "button/ButtonMotion.h"
#include "classes/common/host/SubScreen.h"

class GroundDetailEquip : public Screen {
public:
    void init(Handler<> onReturn);

private:
    template <class Slots>
    void openSlots(SubScreen::Options options);
    void onTapSkillBtn();
    void onTapAbilityBtn();
    void onTapDrinkBtn();
    void onTapSkillBookBtn();
    void changeStatus(const Value& player);

    Part<> _main{this, "main"};
    Part<ButtonMotion> _skillBtn{this, "main.skillBtn"};
    Part<ButtonMotion> _abilityBtn{this, "main.abilityBtn"};
    Part<ButtonMotion> _drinkBtn{this, "main.drinkBtn"};
    Part<ButtonMotion> _skillBookBtn{this, "main.skillBookBtn"};
    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};
    SubScreen _opened{this};
};
