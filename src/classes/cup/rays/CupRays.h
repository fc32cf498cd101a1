// One cup of the series: its top, and in its place the match list, an entry or the ranking. The menu bar's return
// button leads back to the top, which then reads again.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/cup/rays/CupRaysTop.h"
#include "classes/cup/rays/RaysCup.h"

class CupRays : public Screen {
public:
    void init(RaysCup cup, Handler<> onReady);

private:
    void read();
    void onSuccessRead(const Value& reply);
    SubScreen::Options inPlaceOfTop();
    void moveRaysContentScene();
    void moveRaysEntryScene(qint64 mid);
    void moveRaysRankingScene();
    void returnToTop();

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<TextField> _endTimeTxt{this, "endTimeTxt"};
    Part<CupRaysTop> _top{this, "top"};
    SubScreen _page{this};

    RaysCup _cup;
    Handler<> _onReady;
};
