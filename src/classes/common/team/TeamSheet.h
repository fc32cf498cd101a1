// What a screen shows of a team, put together in its drawing from the blocks in modules/Families/team.svg.
//
//     <g game:part="sheet" game:class="TeamSheet" transform="translate(92 70)">
//       <use href="../Families/team.svg#TeamCoach"/>
//       <use href="../Families/team.svg#TeamFormation" x="170"/>
//       <use game:part="member" href="../Families/team.svg#TeamMembers" x="556"/>
//     </g>
//
//     _sheet->show(TeamProfile::ofCup(reply));
//
// The usual sheets stand ready there: TeamMatchSheet, TeamEntrySheet, TeamCupSheet and TeamGroundSheet. Each show()
// replaces all of the team before, so there is nothing to remove. TeamBlocks.h lists the blocks.
#pragma once

#include "classes/common/team/TeamProfile.h"
#include "runtime/Clip.h"

class TeamBlock : public Clip {
public:
    virtual void show(const TeamProfile& team) = 0;
};

class TeamSheet : public TeamBlock {
public:
    void show(const TeamProfile& team) override; // in every block that stands in it, however deep
};
