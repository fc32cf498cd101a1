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
