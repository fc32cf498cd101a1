#include "info/LeagueInformation.h"

constexpr qint64 idsPerTier = 100000;
constexpr qint64 tierOfA = 21;
constexpr qint64 tierOfJ = 30;

QString LeagueInformation::leagueWithGroup(qint64 id)
{
    const qint64 tier = id / idsPerTier;
    if (tier < tierOfA || tier > tierOfJ)
        return {};
    return QString("リーグ%1　グループ%2").arg(QChar(int('A' + tier - tierOfA))).arg(id % idsPerTier);
}
