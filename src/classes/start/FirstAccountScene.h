// What a user without an account meets: one button that takes an account of the local server and logs in.
#pragma once

#include "button/ButtonMotion.h"
#include "social/SceneModule.h"

class FirstAccountScene : public SceneModule {
public:
    void init() override;

private:
    void takeAccount();
    void logIn();

    Part<ButtonMotion> _startBtn{this, "startBtn"};
};
