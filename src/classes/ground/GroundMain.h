// The ground, on which every user lands: the own home, built from one reply, or the stadium of a club that is visited.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/ground/GroundTop.h"
#include "classes/ground/banner/GroundBanner.h"
#include "social/SceneModule.h"

class GroundMain : public SceneModule {
public:
    void init() override;
    void remove() override;

private:
    void enterHome();
    void onSuccessRead(const Value& reply);
    void greetUser();
    void showUser();
    void armHome();
    void onTapCharaBox();
    void onTapInfoBtn();
    void onTapStamemBtn();
    void onTapShareBtn();
    void onCompleteShareTop();
    void changeAvatar(const Value& player);
    void changeStatus(const Value& player);

    SubScreen _home{this};
    SubScreen _opened{this}; // over the home page, or in its place
    Weak<GroundTop> _top;    // none until the reply has come, and on a visit
    Ref<GroundBanner> _banner;
    Value _result;
};
