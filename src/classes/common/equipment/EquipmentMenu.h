// Base of the equipment menus, which lead to a player's skill cards, abilities and drinks, and to the catalogue.
//
//     TrainingSkillDrink() : EquipmentMenu(EquipmentMode::user(), "closeBtn") {}
//     _page.show<TrainingSkillDrink>({.place = SubScreen::Stage}).init(_page.back());
//
// A menu is drawn in the stage's units. Its `main` holds "EquipmentMenuPanel", and is replaced by cards and abilities.
#pragma once

#include "classes/common/equipment/EquipmentMode.h"
#include "classes/common/host/SubScreen.h"

class EquipmentMenu : public Screen {
public:
    void init(Handler<> onReturn);

protected:
    EquipmentMenu(const EquipmentMode& mode, const char* returnButton) : _returnBtn(this, returnButton), _mode(mode) {}

    enum class Kind { Skills, Abilities, Drinks };
    virtual bool mayEquip(Kind) const { return true; } // if false, the override tells the user why

private:
    template <class Slots>
    void openSlots(Kind kind, SubScreen::Options options);
    void onTapSkillBookBtn();

    Part<> _main{this, "main"};
    Part<ButtonMotion> _skillBtn{this, "main.skillBtn"};
    Part<ButtonMotion> _avilityBtn{this, "main.avilityBtn"};
    Part<ButtonMotion> _drinkBtn{this, "main.drinkBtn"};
    Part<ButtonMotion> _skillBookBtn{this, "main.skillBookBtn"};
    Part<ButtonMotion> _returnBtn;
    SubScreen _opened{this};

    const EquipmentMode _mode;
};
