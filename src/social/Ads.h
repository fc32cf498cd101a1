// Advertising: a banner at a place that the screen names, and interstitials between two screens. Each device shows what
// it can: an iPhone has the networks' extensions, an Android device a banner page, a desktop nothing.
#pragma once

#include "platform/WebView.h"

#include <optional>

class Ads : public Object {
public:
    Ads();

    // Which of the two interstitials comes next.
    void setKeyAdHigh();
    void setKeyAdLow();
    void addAdInterstitial();

    // A banner's upper left corner, on the stage. On Android it stays where it is until it is removed.
    void addAdBanner(double x, double y);
    void removeAdBanner();

    // Whether a banner is asked for, and where.
    bool banner() const { return _bx.has_value(); }
    std::optional<double> bx() const { return _bx; }
    std::optional<double> by() const { return _by; }

    double per = 1; // the share of an Android screen that the stage covers; the banner page wants to know

private:
    std::optional<double> _bx;
    std::optional<double> _by;
    Ref<WebPage> _webViewBanner;
};
