#include "platform/Settings.h"

#include "base/Trace.h"
#include "platform/Platform.h"

#include <QSettings>

constexpr std::pair<const char*, QString Settings::*> entries[] = {
    {"server/cryptKey", &Settings::cryptKey},
    {"server/quizSeparator", &Settings::quizSeparator},
    {"server/supportAddress", &Settings::supportAddress},
    {"store/apiKey", &Settings::apiKey},
    {"store/iosPage", &Settings::iosStorePage},
    {"store/androidPage", &Settings::androidStorePage},
    {"store/androidLink", &Settings::androidStoreLink},
    {"sharing/twitter", &Settings::twitterAddress},
    {"sharing/facebook", &Settings::facebookAddress},
    {"ads/bannerSpot", &Settings::bannerSpot},
    {"ads/bannerKey", &Settings::bannerKey},
    {"ads/highInterstitialSpot", &Settings::highInterstitialSpot},
    {"ads/highInterstitialKey", &Settings::highInterstitialKey},
    {"ads/lowInterstitialSpot", &Settings::lowInterstitialSpot},
    {"ads/lowInterstitialKey", &Settings::lowInterstitialKey},
    {"ads/amoadKey", &Settings::amoadKey},
    {"measurement/key", &Settings::measurementKey},
    {"measurement/account", &Settings::measurementAccount},
    {"measurement/iosToken", &Settings::iosToken},
    {"measurement/androidToken", &Settings::androidToken},
};

Settings& Settings::instance()
{
    static Settings settings(Platform::instance().package.filePath("settings.ini"));
    return settings;
}

Settings::Settings(const QString& file)
{
    const QSettings ini(file, QSettings::IniFormat);
    const auto read = [&](const char* key) {
        const QString text = ini.value(key).toString();
        if (text.isEmpty())
            trace(QString("Setting missing: ") + key);
        return text;
    };

    setBaseUrl(read("server/address"));
    for (const auto& [key, member] : entries)
        this->*member = read(key);
}

void Settings::setBaseUrl(const QString& address)
{
    _baseUrl = address.endsWith('/') ? address : address + '/';
}
