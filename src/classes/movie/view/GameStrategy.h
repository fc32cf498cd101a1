// The cut-in of a team that changes its strategy. It plays once on its holder and leaves; some strategies have none.
#pragma once

#include "social/Screen.h"

class GameStrategy : public Screen {
public:
    void start(Container* parent, int strategyId, const QString& headFileName, bool isLeft);
};
