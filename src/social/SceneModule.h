// The top object of a scene module. One serves every entry into its scene for the whole run.
#pragma once

#include "social/Screen.h"

class SceneModule : public Screen {
public:
    // Builds the scene anew. The scene is on the display already.
    virtual void init() = 0;
};
