// The user's club, prepared for its league match: skill bonuses, line-up, stadium and kits.
#pragma once

#include "classes/common/team/TeamPager.h"

class GameTeamInformation : public TeamPager {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    Pages makePages(const Value& reply) override;
};
