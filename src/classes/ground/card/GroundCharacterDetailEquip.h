// The equipment menu as a page of a card: for the user's player, or for the selected character while
// GroundInformation::isSelected.
//
//     _page.show<GroundCharacterDetailEquip>({.place = SubScreen::Stage, .replaces = {_top}}).init(_page.back());
#pragma once

#include "classes/common/equipment/EquipmentMenu.h"

class GroundCharacterDetailEquip : public EquipmentMenu {
public:
    GroundCharacterDetailEquip() : EquipmentMenu(EquipmentMode::ground(), "main.returnBtn") {}
};
