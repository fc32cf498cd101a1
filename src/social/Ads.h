// Advertising: a banner at a position that the screen chooses, and interstitials between two screens. An iPhone shows
// both through the ad networks' extensions, an Android device only the banner, as a web page; a computer shows none.
#pragma once

#include "platform/WebView.h"

#include <optional>

class Ads : public Object {
public:
    Ads();

    // Choose which of the two interstitials is shown next.
    void setKeyAdHigh();
    void setKeyAdLow();
    void addAdInterstitial();

    // A banner's upper left corner, on the stage. On Android it stays where it is until it is removed.
    void addAdBanner(double x, double y);
    void removeAdBanner();

    // Whether a banner is requested, and where.
    bool banner() const { return _bx.has_value(); }
    std::optional<double> bx() const { return _bx; }
    std::optional<double> by() const { return _by; }

    double per = 1; // the share of an Android screen that the stage covers; passed to the banner page

private:
    std::optional<double> _bx;
    std::optional<double> _by;
    Ref<WebPage> _webViewBanner;
};
