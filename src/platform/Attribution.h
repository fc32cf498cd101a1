// The service that reports which advertisement has brought a user to the game.
#pragma once

#include "base/Object.h"

#include <QString>

class Attribution : public Object {
public:
    // Call this once, at startup.
    virtual void start(const QString& appToken, const QString& environment, const QString& logLevel) = 0;
};
