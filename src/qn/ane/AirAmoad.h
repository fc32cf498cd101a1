// The AMoAd ad network on an iPhone.
#pragma once

#include "platform/NativeExtension.h"

class AirAmoad {
public:
    static AirAmoad& getInstance()
    {
        static AirAmoad instance;
        return instance;
    }

    void setKeyAmoad(const QString& bannersid) { callExtension(id, "SetKeyAmoad", {bannersid}); }
    void removeAdBannerAmoad() { callExtension(id, "RemoveAdBannerAmoad"); }

private:
    static constexpr const char* id = "qn.ane.AirAmoad";

    AirAmoad() = default;
};
