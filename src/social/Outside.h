// The way out of the game for what the user has tapped. If nothing on the device takes the address, he is told.
//
//     if (openOrTell(QUrl(Settings::instance().androidStorePage)))
#pragma once

#include <QUrl>

inline constexpr char nothingOpensIt[] = "この端末では開けませんでした。";

bool openOrTell(const QUrl& address);
