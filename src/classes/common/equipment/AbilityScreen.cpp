#include "classes/common/equipment/AbilityScreen.h"

#include "classes/common/equipment/AbilitySelect.h"
#include "social/SocialInfo.h"

static const SymbolClass<AbilityScreen> symbol("AbilityScreen");

void AbilityScreen::read()
{
    send(mode().commands().readAbilities, {{"session_id", SocialInfo::instance().seid}});
}

void AbilityScreen::openList(int no)
{
    showList(create<AbilitySelect>(), no);
}
