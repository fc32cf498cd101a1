// The practice scene. It shows the hub. When it is left, it resets PracticeConfig, which its screens share.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class PracticeMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    SubScreen _hub{this};
};
