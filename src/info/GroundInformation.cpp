#include "info/GroundInformation.h"

void takeEquipment(Value& player, const Value& change)
{
    for (const char* key : {"status", "skills", "drinks", "abilities"}) {
        if (change.contains(key))
            player.set(key, change[key]);
    }
}
