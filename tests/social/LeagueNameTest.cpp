#include "social/LeagueName.h"

#include <gtest/gtest.h>

TEST(LeagueNameTest, onlyTheLeaguesAToJHaveNames)
{
    const struct {
        qint64 id;
        QString name;
        QString withGroup;
    } leagues[] = {{0, "", ""}, {2099999, "", ""}, {2100001, "リーグ A", "リーグA　グループ1"},
        {2300004, "リーグ C4", "リーグC　グループ4"}, {3012345, "リーグ J12345", "リーグJ　グループ12345"},
        {3100001, "", ""}};
    for (const auto& [id, name, withGroup] : leagues) {
        EXPECT_EQ(onConvertLeagueName(id), name) << id;
        EXPECT_EQ(leagueWithGroup(id), withGroup) << id;
    }
}
