#include "classes/ground/card/LoginAge.h"

#include "qn/util/DateUtil.h"
#include "social/SocialInfo.h"

QString loginAgeText(const Value& player)
{
    constexpr qint64 day = 86'400'000;
    if (player["is_npc"].integer() == 1)
        return "-";
    const QString date = player["latest_login_date"].text();
    const qint64 age = SocialInfo::instance().currentTime - DateUtil::getDate(date).toMSecsSinceEpoch();
    if (age < day)
        return DateUtil::getHM(date);
    if (age < 2 * day)
        return "1日前";
    return age < 3 * day ? "2日前" : "3日前以上";
}
