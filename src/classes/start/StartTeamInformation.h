// The dialog that shows a club as a newcomer needs to judge it.
#pragma once

#include "classes/common/team/TeamSheet.h"
#include "social/Screen.h"

class StartTeamInformation : public Screen {
public:
    void init(const Value& record, Handler<> onReturn);

private:
    Part<TeamSheet> _sheet{this, "sheet"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
