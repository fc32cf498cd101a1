#include "social/Ads.h"

#include "platform/Platform.h"
#include "platform/Settings.h"
#include "qn/ane/AirAmoad.h"
#include "qn/ane/Nend.h"
#include "social/AdBanner.h"
#include "social/Outside.h"

#include <QLocale>

static QUrl bannerPage(double per)
{
    return QUrl(
        "file:///android_asset/assets/nend_banner.html?s=" + QString::number(per, 'g', QLocale::FloatingPointShortest));
}

Ads::Ads()
{
    AirAmoad::getInstance().setKeyAmoad(Settings::instance().amoadKey);
}

void Ads::setKeyAdHigh()
{
    const Settings& settings = Settings::instance();
    Nend::getInstance().setKey(
        settings.bannerSpot, settings.bannerKey, settings.highInterstitialSpot, settings.highInterstitialKey);
}

void Ads::setKeyAdLow()
{
    const Settings& settings = Settings::instance();
    Nend::getInstance().setKey(
        settings.bannerSpot, settings.bannerKey, settings.lowInterstitialSpot, settings.lowInterstitialKey);
}

void Ads::addAdInterstitial()
{
    Nend::getInstance().addAdInterstitial();
}

void Ads::addAdBanner(double x, double y)
{
    _bx = x;
    _by = y;
    Nend::getInstance().addAdBanner(x, y);
    const Ref<WebView> webView = Platform::instance().webView;
    if (webView && !_webViewBanner)
        _webViewBanner = webView->show(bannerPage(per), QRectF(QPointF(x, y), AdBanner::size), {this, openOrTell});
}

void Ads::removeAdBanner()
{
    _bx.reset();
    _by.reset();
    AirAmoad::getInstance().removeAdBannerAmoad(); // also takes away a banner of the other network
    _webViewBanner = nullptr;
}
