// Opens an address outside the game, such as a web page. If nothing on the device opens it, a dialog says so.
//
//     if (openOrTell(QUrl(Settings::instance().androidStorePage)))
#pragma once

#include <QUrl>

inline constexpr char nothingOpensIt[] = "この端末では開けませんでした。";

bool openOrTell(const QUrl& address);
