// The town scene: it lays out the menu bar, starts the tune and shows the hub.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class CityMain : public SceneModule {
public:
    void init() override;

private:
    SubScreen _top{this};
};
