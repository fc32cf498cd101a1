// The top object of a scene module. One serves every entry into its scene for the whole run.
#pragma once

#include "runtime/Clip.h"

class SceneModule : public Clip {
public:
    // Builds the scene anew. The scene is on the display already.
    virtual void init() = 0;

    // Takes everything down that the scene has put up, wherever it lies. Safe in every state, and twice.
    virtual void remove() = 0;
};
