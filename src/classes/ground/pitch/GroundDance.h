// The dance of the calcio event: a ring of dancers that moves round a centre figure, step by step.
#pragma once

#include "social/Screen.h"

class GroundDance : public Screen {
public:
    void init();

    Part<ButtonMotion> main{this, "main"};

private:
    void onFrame();
    void step();

    std::vector<Ref<Clip>> _dancers;
    int _count = 0; // frames since the start
    double _t = 0;  // how far the ring has turned, in radians
};
