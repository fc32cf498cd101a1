// Shows a team. The drawing of the screen puts the sheet together from the blocks in modules/Families/team.svg.
//
//     <g game:part="sheet" game:class="TeamSheet" transform="translate(92 70)">
//       <use href="../Families/team.svg#TeamCoach"/>
//       <use href="../Families/team.svg#TeamFormation" x="170"/>
//       <use game:part="member" href="../Families/team.svg#TeamMembers" x="556"/>
//     </g>
//
//     _sheet->show(TeamProfile::ofCup(reply));
//
// team.svg also has the usual sheets: TeamMatchSheet, TeamEntrySheet, TeamCupSheet and TeamGroundSheet. show() replaces
// all of the previous team, so there is nothing to remove. TeamBlocks.h lists the blocks.
#pragma once

#include "classes/common/team/TeamProfile.h"
#include "runtime/Clip.h"

class TeamBlock : public Clip {
public:
    virtual void show(const TeamProfile& team) = 0;
};

class TeamSheet : public TeamBlock {
public:
    void show(const TeamProfile& team) override; // in every block inside it, however deep
};
