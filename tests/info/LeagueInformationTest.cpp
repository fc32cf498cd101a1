#include "info/LeagueInformation.h"

#include <gtest/gtest.h>

TEST(LeagueInformationTest, namesTheLeaguesAToJ)
{
    const std::pair<qint64, QString> names[] = {{2100001, "リーグA　グループ1"}, {2300004, "リーグC　グループ4"},
        {3012345, "リーグJ　グループ12345"}, {2099999, ""}, {3100001, ""}, {0, ""}};
    for (const auto& [id, name] : names)
        EXPECT_EQ(LeagueInformation::leagueWithGroup(id), name) << id;
}
