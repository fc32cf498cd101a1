// The league scene.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class GameMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    SubScreen _top{this};
};
