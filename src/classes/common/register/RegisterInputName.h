// The wizard's fifth step: a new name, or none to keep the player's own. What is typed outlasts the step.
#pragma once

#include "classes/common/player/PlayerPanel.h"
#include "classes/common/register/RegisterStep.h"

class RegisterInputName : public RegisterStep {
public:
    void remove() override;

private:
    void start() override;
    void onTapNextBtn();

    Part<PlayerPanel> _selectedChara{this, "selectedChara"};
    Part<TextField> _nameTxt{this, "nameTxt"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};
};
