// Settings that differ from build to build: addresses, keys and accounts, read once from settings.ini in the package
// folder.
//
//     const QString picture = Settings::instance().dataUrl() + path;
#pragma once

#include <QString>

class Settings {
public:
    static Settings& instance();
    explicit Settings(const QString& file);

    // The game server's address. It always ends in a slash.
    const QString& baseUrl() const { return _baseUrl; }
    void setBaseUrl(const QString& address);
    QString dataUrl() const { return _baseUrl + filepath; }

    static inline const QString filepath = "ptf/data"; // of the data files, below the address

    QString cryptKey; // of the text cipher, shared with the server
    QString quizSeparator;
    QString supportAddress; // the operators' e-mail address

    QString apiKey; // the Android store's public key
    QString iosStorePage;
    QString androidStorePage;
    QString androidStoreLink; // a short one, for sharing

    QString twitterAddress;  // takes "text"
    QString facebookAddress; // takes "u"

    QString bannerSpot;
    QString bannerKey;
    QString highInterstitialSpot;
    QString highInterstitialKey;
    QString lowInterstitialSpot;
    QString lowInterstitialKey;
    QString amoadKey;

    QString measurementKey;
    QString measurementAccount;
    QString iosToken; // of the attribution service
    QString androidToken;

private:
    QString _baseUrl;
};
