// What happens on the home's pitch: an event; if there is none, the sign of a match that is under way or over;
// otherwise a drill.
#pragma once

#include "base/MatchProgress.h"
#include "classes/common/host/SubScreen.h"
#include "classes/ground/pitch/GroundDrill.h"

class GroundPitch : public Screen {
public:
    void init(const Value& reply);

    // These do something only while a drill is shown.
    void loadPlayers();
    void setPaused(bool paused);

private:
    bool showEvent(const Value& events);
    bool showSign(MatchProgress league, MatchProgress cup);
    void showDance();
    void showAllStar();
    void put(DisplayObject* object, QPointF place);

    Part<> _cBox{this, "cBox"};
    SubScreen _activity{this};
    Weak<GroundDrill> _drill;
    Value _players;
};
