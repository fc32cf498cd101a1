// The equipment menu: the ways to the skill cards, drinks and abilities of the user's player, and to the catalogue.
#pragma once

#include "button/ButtonMotion.h"
#include "classes/common/host/SubScreen.h"

class TrainingSkillDrink : public Screen {
public:
    void init(const Handler<>& onReturn);

private:
    template <class Slots>
    void openInside();
    void onTapDrinkBtn();
    void onTapSkillBookBtn();

    Part<> _main{this, "main"};
    Part<ButtonMotion> _skillBtn{this, "main.skillBtn"};
    Part<ButtonMotion> _drinkBtn{this, "main.drinkBtn"};
    Part<ButtonMotion> _avilityBtn{this, "main.avilityBtn"};
    Part<ButtonMotion> _skillBookBtn{this, "main.skillBookBtn"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
    SubScreen _opened{this};
};
