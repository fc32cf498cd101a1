// The wizard's last step: who leaves and who comes in, and the one write.
#pragma once

#include "classes/common/player/PlayerPanel.h"
#include "classes/common/register/RegisterStep.h"

class RegisterConfirm : public RegisterStep {
private:
    void start() override;
    void onTapDecideBtn();
    void onSuccessWrite();

    Part<PlayerPanel> _defaultChara{this, "defaultChara"};
    Part<PlayerPanel> _selectedChara{this, "selectedChara"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
};
