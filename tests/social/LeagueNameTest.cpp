#include "social/LeagueName.h"

#include <gtest/gtest.h>

TEST(LeagueNameTest, endsWithTheGroupWhereThereAreSeveral)
{
    const std::pair<int, const char*> cases[] = {
        {0, ""}, {2099999, ""}, {2100001, "リーグ A"}, {2200003, "リーグ B3"}, {3000012, "リーグ J12"}, {3100001, ""}};
    for (const auto& [id, name] : cases)
        EXPECT_EQ(onConvertLeagueName(id), name) << id;
}

TEST(LeagueNameTest, tellsTheGroupInWords)
{
    const std::pair<qint64, QString> names[] = {{2100001, "リーグA　グループ1"}, {2300004, "リーグC　グループ4"},
        {3012345, "リーグJ　グループ12345"}, {2099999, ""}, {3100001, ""}, {0, ""}};
    for (const auto& [id, name] : names)
        EXPECT_EQ(leagueWithGroup(id), name) << id;
}
