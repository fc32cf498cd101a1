// The names of a league, by its id. An unknown id has an empty name.
//
//     leagueLetter(2300004);        // "C"
//     onConvertLeagueName(2300004); // "リーグ C4"
//     leagueWithGroup(2300004);     // "リーグC　グループ4"
#pragma once

#include <QString>

QString leagueLetter(qint64 galaxyId);
QString onConvertLeagueName(qint64 galaxyId);
QString leagueWithGroup(qint64 galaxyId);
