#include "classes/common/equipment/SkillSlots.h"

#include "classes/common/equipment/SkillSelect.h"
#include "social/SocialInfo.h"

static const SymbolClass<SkillSlots> symbol("SkillSlots");

void SkillSlots::read()
{
    send(mode().commands().readSkills, {{"session_id", SocialInfo::instance().seid}});
}

void SkillSlots::openList(int no)
{
    showList(create<SkillSelect>(), no);
}
