#include "classes/common/team/TeamSkillPage.h"

#include "runtime/Library.h"

static const SymbolClass<TeamSkillPage> symbol("TeamSkillPage");

void TeamSkillPage::init(const Value& information)
{
    const TeamProfile team = TeamProfile::ofInformation(information);
    show(team);
    _skillMc->show(team.members, information["my_iid"].integer());
    _tacticsTxt->setText(team.strategy["name"]);
    for (int i = 0; const char* key : {"basic", "mental", "offense_fp", "offense_gk", "defense_fp", "defense_gk"})
        part<TextField>(QString("cstatus%1Txt").arg(i++)).setText(team.head[key]);
}
