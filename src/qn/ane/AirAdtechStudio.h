// The ad measurement on an iPhone, started once at launch.
#pragma once

#include "platform/NativeExtension.h"

class AirAdtechStudio {
public:
    static AirAdtechStudio& getInstance()
    {
        static AirAdtechStudio instance;
        return instance;
    }

    // The measurement key and the account id.
    void startApplicationAdtechStudio(const QString& dmid, const QString& cid)
    {
        callExtension("qn.ane.AirAdtechStudio", "StartApplicationAdtechStudio", {dmid, cid});
    }

private:
    AirAdtechStudio() = default;
};
