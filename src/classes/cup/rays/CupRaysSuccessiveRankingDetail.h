// The team that won one past tournament.
#pragma once

#include "classes/common/team/TeamSheet.h"
#include "classes/cup/rays/RaysCup.h"
#include "social/Screen.h"

class CupRaysSuccessiveRankingDetail : public Screen {
public:
    void init(RaysCup cup, Handler<> onReady, Handler<> onClose, const Value& tid, const Value& nid);

private:
    void onSuccessRead(const Value& reply);

    Part<TeamSheet> _sheet{this, "sheet"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    Handler<> _onReady;
};
