// The ground, on which every user lands: the own home, built from one reply, or the stadium of a club that is visited.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/ground/GroundTop.h"
#include "social/SceneModule.h"

class GroundMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    void enterHome();
    void onSuccessRead(const Value& reply);
    void showUser();
    void changeAvatar(const Value& player);
    void changeStatus(const Value& player);

    SubScreen _home{this};
    Weak<GroundTop> _top; // none until the reply has come, and on a visit
    Value _result;
};
