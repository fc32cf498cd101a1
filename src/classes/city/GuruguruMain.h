// The rays that turn behind a prize, around (0, 0).
//
//     _guruguruBox->addChild(create<GuruguruMain>());
#pragma once

#include "runtime/Clip.h"

class GuruguruMain : public Clip {
public:
    GuruguruMain();

private:
    const Parts<Clip> _rays{this, "ray"};
};
