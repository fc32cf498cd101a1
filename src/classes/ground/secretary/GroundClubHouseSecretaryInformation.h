// The dialog that shows a club which the user might move to, with the way to its ground.
#pragma once

#include "classes/common/team/TeamSheet.h"
#include "social/Screen.h"

class GroundClubHouseSecretaryInformation : public Screen {
public:
    void init(const Value& record, Handler<> onReturn);

private:
    Part<TeamSheet> _sheet{this, "sheet"};
    Part<ButtonMotion> _gotoTeamBtn{this, "gotoTeamBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
