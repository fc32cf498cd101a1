// The user's skill cards, for one slot; the slot's own card can be raised from here. See EquipmentList.h.
#pragma once

#include "classes/common/equipment/EquipmentList.h"
#include "classes/common/equipment/SkillPowerUp.h"

class SkillSelect : public EquipmentList {
public:
    SkillSelect();

private:
    EquipmentCall readCall() const override;
    EquipmentCall equipCall(const Value& card) const override;
    std::vector<Value> takeItems(const Value& reply) override;
    void showCurrent(const Value& card) override;

    // The call is the list's: its reply counts even if the user has come back here meanwhile.
    void onTapPowerUpBtn();
    void levelUp();
    void onSuccessLevelUp(const Value& reply);
    void onFailLevelUp();
    void onReadAgain();

    Part<ButtonMotion> _powerUpBtn{this, "main.powerUpBtn"};
    Weak<SkillPowerUp> _powerUp;
    qint64 _skillPoint = 0;
    bool _isLevellingUp = false;
};
