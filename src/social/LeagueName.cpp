#include "social/LeagueName.h"

constexpr int groupsPerTier = 100000;

QString leagueLetter(qint64 galaxyId)
{
    constexpr int firstTier = 21;
    constexpr QStringView letters = u"ABCDEFGHIJ";
    const qint64 tier = galaxyId / groupsPerTier - firstTier;
    return tier < 0 || tier >= letters.size() ? QString() : QString(letters[tier]);
}

QString onConvertLeagueName(qint64 galaxyId)
{
    const QString letter = leagueLetter(galaxyId);
    if (letter.isEmpty())
        return {};
    const QString name = "リーグ " + letter;
    return letter == "A" ? name : name + QString::number(galaxyId % groupsPerTier); // the first tier has one group
}

QString leagueWithGroup(qint64 galaxyId)
{
    const QString letter = leagueLetter(galaxyId);
    return letter.isEmpty() ? QString() : QString("リーグ%1　グループ%2").arg(letter).arg(galaxyId % groupsPerTier);
}
