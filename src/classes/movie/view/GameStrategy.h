// The cut-in for a team that changes its strategy. It plays once and removes itself; some strategies have none.
#pragma once

#include "social/Screen.h"

class GameStrategy : public Screen {
public:
    void start(Container* parent, int strategyId, const QString& headFileName, bool isLeft);

private:
    void shake();

    Part<> _banner{this, "banner"};
    Part<TextField> _nameTxt{this, "banner.nameTxt"};
    Part<> _iconBase{this, "banner.iconBase"};
    Part<> _coach{this, "coach"};
    Part<> _headBase{this, "coach.headBase"};
};
