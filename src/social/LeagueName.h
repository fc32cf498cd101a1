// What a league is called, by its id. A number that is no league's has no name.
//
//     leagueLetter(2300004);        // "C"
//     onConvertLeagueName(2300004); // "リーグ C4"
//     leagueWithGroup(2300004);     // "リーグC　グループ4"
#pragma once

#include <QString>

QString leagueLetter(qint64 galaxyId);
QString onConvertLeagueName(qint64 galaxyId);
QString leagueWithGroup(qint64 galaxyId);
