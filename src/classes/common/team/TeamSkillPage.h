// A page of a club's information: the bonuses from its starting eleven's skill cards, and its coach's values.
//
//     const Ref<TeamSkillPage> page = create<TeamSkillPage>();
//     page->init(reply);
#pragma once

#include "classes/common/bonus/BonusSheet.h"
#include "classes/common/team/TeamSheet.h"

class TeamSkillPage : public TeamSheet {
public:
    void init(const Value& information);

private:
    Part<BonusSheet> _skillMc{this, "skillMc"};
    Part<TextField> _tacticsTxt{this, "tacticsTxt"};
};
