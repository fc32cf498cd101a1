// What the screens of a player's three skill cards, abilities and drinks share: they read the slots, open a list for
// the one that is tapped, and read again when the list has changed something.
//
//     _page.open<SkillSlots>({.replaces = {_equipment}})
//         .init(EquipmentMode::ground(), _page.ready(), _page.back(), {_ob, _statusMc, _charaBox});
//     _drinks.open<UseItem>({.place = SubScreen::Stage}).init(EquipmentMode::ground(iid), _drinks.ready(),
//     _drinks.back());
//
// All are drawn in the stage's units. `SkillSlots` and `AbilityScreen` are a panel with its return button, from
// (340, 10) to (1124, 630): what lies left of it is the host's. `UseItem` fills the stage.
#pragma once

#include "classes/common/equipment/EquipmentMode.h"
#include "classes/common/host/SubScreen.h"

class SlotScreen : public Screen {
public:
    // A list needs the whole stage: the host's panels are hidden while one shows.
    void init(
        const EquipmentMode& mode, Handler<> onReady, Handler<> onReturn, std::vector<DisplayObject*> hostPanels = {});
};
