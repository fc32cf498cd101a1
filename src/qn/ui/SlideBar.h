// A percentage that the user sets with a knob.
//
//     _slideBar->init(35, 5);
//     args.set("rate", _slideBar->per());
//
// Its drawing has a `meter` that is full at scale 1, and a knob `btn` that travels from x 0 to 540 with a label to
// either side: `perTxt` on the left, `perTxt2` on the right.
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

class SlideBar : public Clip {
public:
    void init(int per, int unit);

    int per() const; // 0 to 100, rounded down to a multiple of the unit

private:
    void onPressBtn();
    void onMouseUpStage();
    void show();

    Part<> _meter{this, "meter"};
    Part<> _btn{this, "btn"};
    Part<TextField> _perTxt{this, "btn.perTxt"};
    Part<TextField> _perTxt2{this, "btn.perTxt2"};
    int _unit = 1;
};
