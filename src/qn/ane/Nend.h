// The nend ad network: banners and interstitials on an iPhone.
#pragma once

#include "platform/NativeExtension.h"

class Nend {
public:
    static Nend& getInstance()
    {
        static Nend instance;
        return instance;
    }

    // The spot ids and the keys of the banner and of the interstitial.
    void setKey(const QString& basid, const QString& bakey, const QString& insid, const QString& inkey)
    {
        callExtension(id, "SetKey", {basid, bakey, insid, inkey});
    }

    void addAdBanner(double x, double y) { callExtension(id, "AddAdBanner", {x, y}); }
    void addAdInterstitial() { callExtension(id, "AddAdInterstitial"); }

private:
    static constexpr const char* id = "qn.ane.Nend";

    Nend() = default;
};
