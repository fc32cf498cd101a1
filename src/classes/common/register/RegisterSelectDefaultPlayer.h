// The wizard's first step: which of the club's default players is to leave.
#pragma once

#include "classes/common/register/RegisterPlayerStep.h"

class RegisterSelectDefaultPlayer : public RegisterPlayerStep {
private:
    void start() override;
    void onSuccessRead(const Value& reply);
    void onTapPlayer(const Value& player);
};
