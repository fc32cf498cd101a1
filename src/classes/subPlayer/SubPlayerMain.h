// The scene in which the user makes further players and chooses the main one. It always leaves to the ground.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "social/SceneModule.h"

class SubPlayerMain : public SceneModule {
public:
    void init() override;

private:
    void onSuccessRead(const Value& reply);

    SubScreen _top{this};
};
