// The entrance to the second cup series: the choice between its cups A and B.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/cup/rays/RaysCup.h"

class CupRaysSelect : public Screen {
public:
    void init();

private:
    void openCup(RaysCup::Type type);

    Part<> _top{this, "top"};
    Part<ButtonMotion> _aBtn{this, "top.aBtn"};
    Part<ButtonMotion> _bBtn{this, "top.bBtn"};
    SubScreen _cup{this};
};
