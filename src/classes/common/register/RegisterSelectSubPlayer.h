// The wizard's second step: the user's own players of the leaving one's position. The one on show comes in.
#pragma once

#include "classes/common/register/RegisterPlayerStep.h"

class RegisterSelectSubPlayer : public RegisterPlayerStep {
private:
    void start() override;
    void onSuccessRead(const Value& reply);
    void showAverage(PlayerPanel* panel, const Value& player);
    void onTapNextBtn();

    Part<PlayerPanel> _defaultChara{this, "defaultChara"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};
};
