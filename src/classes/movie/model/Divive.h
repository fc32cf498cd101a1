// Reads a league's class and name from its id ("galaxy" is the server's word for a league), and chooses the
// goalkeepers' kits.
#pragma once

#include <QString>

#include <array>

namespace Divive {

QString getClass(qint64 galaxyId); // the folder of its match files: "a" to "m", or ""
QString getName(qint64 galaxyId);  // "リーグA", "リーグB7", or ""

// Two of "yellow", "grey" and "purple" that clash with neither kit; the same twice where only one is left.
std::array<QString, 2> getGKColor(const QString& lColor, const QString& rColor);

} // namespace Divive
