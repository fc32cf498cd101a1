// A scene that shows a board with its name and nothing else yet.
#pragma once

#include "social/SceneModule.h"

class PlainScene : public SceneModule {
public:
    void init() override;
};
