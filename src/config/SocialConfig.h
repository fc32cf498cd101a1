// The app's fixed values, and the folder of every scene module in the package.
#pragma once

#include <QMap>
#include <QString>

class SocialConfig {
public:
    static SocialConfig& instance();

    const QString appName = "PitchFiesta";
    const int timeout = 240; // frames until a download of a picture is given up
    const QString version = "2.5";
    QString review = "0.0";               // the version for which the user last took the review's reward
    const QMap<QString, QString> pathAry; // module folders by scene key

private:
    SocialConfig();
};
