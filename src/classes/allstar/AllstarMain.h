// The all-star scene: its top page, replaced at times by the page of a side or the help. It has no menu bar.
#pragma once

#include "base/MatchProgress.h"
#include "classes/allstar/AllstarSide.h"
#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class AllstarMain : public SceneModule {
public:
    void init() override;

private:
    void moveTeamPage(const AllstarSide& side, MatchProgress progress);
    void moveHelpPage();

    SubScreen _top{this};
    SubScreen _page{this};
};
