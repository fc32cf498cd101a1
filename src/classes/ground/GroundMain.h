// The ground, the first scene after the login: the user's home, built from one reply, or the house of a visited club.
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
    void enterVisit();
    void leaveHome();
    void onSuccessRead(const Value& reply);
    void greetUser();
    void openHome();
    void armHome();
    void onTapCharaBox();
    void onReturnHome();
    void onTapClubHouseBtn();
    void onTapInfoBtn();
    void onReturnFromInfo();
    void onTapStamemBtn();
    void openStamemDecision(bool isLeague);
    void onTapShareBtn();
    void onCompleteShareTop();
    void changeAvatar(const Value& player);
    void changeStatus(const Value& change);

    SubScreen _home{this};
    SubScreen _opened{this}; // over the home page, or in its place
    SubScreen _clubHouse{this};
    Weak<GroundTop> _top; // null until the reply has arrived, and in a club house
    Value _result;
};
