// Whose equipment the screens of this family edit, and with which commands. The host passes it when it opens one.
//
//     EquipmentMode::user()      // the user's player, in training and for a cup
//     EquipmentMode::ground()    // the user's player, or the selected character while GroundInformation::isSelected
//     EquipmentMode::ground(iid) // the drinks of a default player
//
//     call(mode.commands().readDrinkList, mode.drinkArgs(), {this, &List::onSuccessRead});
#pragma once

#include "base/Value.h"

struct EquipmentCall {
    QString command;
    Value args;
};

class EquipmentMode {
public:
    struct Commands {
        const char* readSkills; // the three slots
        const char* writeSkill; // into one of them
        const char* readAbilities;
        const char* writeAbility;
        const char* readDrinks;
        const char* readDrinkList;
        const char* writeDrink;
    };

    static EquipmentMode user() { return {}; }
    static EquipmentMode ground(qint64 iid = 0);

    const Commands& commands() const;
    bool isDefaultPlayers() const { return _iid != 0; } // these have only the drinks that users gave them
    Value drinkArgs(Value args = {}) const;             // adds the `iid` on the ground

    // Makes the ground update the player's statuses. Takes the reply of an equip write, or what the three slots hold.
    void reportChange(const Value& player) const;

private:
    bool _isOnGround = false;
    bool _isSelected = false;
    qint64 _iid = 0;
};
