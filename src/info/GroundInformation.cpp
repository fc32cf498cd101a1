#include "info/GroundInformation.h"

GroundInformation& GroundInformation::instance()
{
    static GroundInformation information;
    return information;
}

void GroundInformation::end()
{
    instance() = {};
}

void takeEquipment(Value& player, const Value& change)
{
    for (const char* key : {"status", "skills", "drinks", "abilities"}) {
        if (change.contains(key))
            player.set(key, change[key]);
    }
}
