// The team at practice: the cones, the coach's call, and the players, who go through the drill one behind the other.
#pragma once

#include "classes/ground/pitch/DrillClip.h"
#include "social/Screen.h"

class GroundDrill : public Screen {
public:
    void init(); // chooses the kind of drill at random

    void loadPlayers(const Value& players); // one after another; they appear once all are loaded
    void setPaused(bool paused);            // the players leave the pitch meanwhile

private:
    void start();
    void orderPlayers();

    const char* _clipSymbol = nullptr;
    const Ref<Container> _runners = make<Container>();
    std::vector<Ref<DrillClip>> _clips;
    bool _started = false;
    bool _paused = false;
};
