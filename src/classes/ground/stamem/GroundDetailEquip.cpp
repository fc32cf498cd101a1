#include "classes/ground/stamem/GroundDetailEquip.h"

#include "classes/ground/stamem/GroundPattern.h"
#include "info/GroundInformation.h"

static const SymbolClass<GroundDetailEquip> symbol("GroundDetailEquip");

void GroundDetailEquip::init(Handler<> onReturn)
{
    GroundInformation::instance().changeStatus = {this, &GroundDetailEquip::changeStatus};
    EquipmentMenu::init(std::move(onReturn));
}

bool GroundDetailEquip::mayEquip(Kind kind) const
{
    return requirePlayerToPrepare(kind == Kind::Skills);
}

// Passes on changes of the user's own player only: the home never shows the selected character.
void GroundDetailEquip::changeStatus(const Value& change)
{
    const GroundInformation& ground = GroundInformation::instance();
    if (!ground.isSelected)
        ground.changeTeamStatus(change);
}
