#include "platform/Platform.h"

Platform& Platform::instance()
{
    static Platform platform;
    return platform;
}

bool runsOnIos()
{
    const QString& system = Platform::instance().system;
    return system.contains("iPhone") || system.contains("iPod") || system.contains("iPad");
}
