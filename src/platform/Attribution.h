// The service that tells which advertisement has brought a user to the game.
#pragma once

#include "base/Object.h"

#include <QString>

class Attribution : public Object {
public:
    // Once in a run, at its start.
    virtual void start(const QString& appToken, const QString& environment, const QString& logLevel) = 0;
};
