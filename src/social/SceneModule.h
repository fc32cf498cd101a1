// The top object of a scene module. The same object is used each time the scene is entered.
#pragma once

#include "social/Screen.h"

class SceneModule : public Screen {
public:
    // Builds the scene each time it is entered. It is on the display already.
    virtual void init() = 0;
};
