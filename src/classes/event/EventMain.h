// The event scene: the prediction pool, and the board of League A in its place. It has no menu bar.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class EventMain : public SceneModule {
public:
    void init() override;

private:
    void onMoveLeague();

    SubScreen _top{this};
    SubScreen _league{this};
};
