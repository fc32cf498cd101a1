// The page of a card that leads to the skill cards, abilities and drinks of the user's player, or of the selected
// character while GroundInformation::isSelected.
//
//     _page.show<GroundCharacterDetailEquip>({.replaces = {_top}})
//         .init({_clock, _closeBtn}, _page.back());
#pragma once

#include "classes/common/host/SubScreen.h"

class GroundCharacterDetailEquip : public Screen {
public:
    // The card's head is hidden while slots lie in its place.
    void init(std::vector<DisplayObject*> head, Handler<> onReturn);

private:
    template <class Slots>
    void openSlots();
    void onTapDrinkBtn();
    void onTapSkillBookBtn();

    Part<ButtonMotion> _skillBtn{this, "skillBtn"};
    Part<ButtonMotion> _avilityBtn{this, "avilityBtn"};
    Part<ButtonMotion> _drinkBtn{this, "drinkBtn"};
    Part<ButtonMotion> _skillBookBtn{this, "skillBookBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _opened{this};
    std::vector<DisplayObject*> _covered; // by the slots
};
