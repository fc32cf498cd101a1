#include "base/SourcePath.h"
#include "qn/util/TextWidth.h"
#include "runtime/Runtime.h"
#include "social/Points.h"
#include "social/StatusPanel.h"
#include "social/TeamStatus.h"

#include <gmock/gmock.h>

TEST(PlayerStatusTest, valuesAreShownByTierAndGrade)
{
    const struct {
        int status;
        const char *value, *letter, *rank;
    } cases[] = {
        {-3, "-3", "", "G"},
        {499, "499", "", "G"},
        {500, "500", "", "F"},
        {4999, "4999", "", "B"},
        {5000, "5000", "", "A"},
        {7000, "7000", "", "S"},
        {9999, "9999", "", "X"},
        {10000, "銀河", "G", "銀G"},
        {13999, "銀河", "G", "銀G"},
        {14000, "銀河", "F", "銀F"},
        {49999, "銀河", "X", "銀X"},
        {50000, "極", "G", "極G"},
        {94999, "極", "E", "極E"},
        {104999, "極", "D", "極D"},
        {105000, "極", "C", "極C"},
        {200000, "無双", "G", "無G"},
        {499999, "無双", "X", "無X"},
        {500000, "神", "G", "神G"},
        {999998, "神", "X", "神X"},
        {999999, "空", "", "空"},
        {2000000, "空", "", "空"},
    };
    for (const auto& [status, value, letter, rank] : cases) {
        EXPECT_EQ(convertStatusValue(status), value);
        EXPECT_EQ(convertStatusGinga(status), letter) << status;
        EXPECT_EQ(convertStatusRank(status), rank) << status;
    }
}

TEST(PlayerStatusTest, everyStatusCountsForItsIndex)
{
    using Index = int StatusSummary::*;
    constexpr Index literacy = &StatusSummary::literacy, of = &StatusSummary::of, df = &StatusSummary::df,
                    mental = &StatusSummary::mental;
    const struct {
        const char* key;
        Index index, ofGoalkeeper;
        int share, shareOfGoalkeeper;
    } cases[] = {
        {"speed", literacy, literacy, 3, 3},
        {"power", literacy, literacy, 3, 3},
        {"stamina", literacy, literacy, 3, 3},
        {"judgment", mental, mental, 3, 3},
        {"mental", mental, mental, 3, 3},
        {"cooperation", mental, mental, 3, 3},
        {"pass", of, of, 5, 4},
        {"technique", of, df, 5, 5},
        {"strategy", df, of, 4, 4},
        {"shoot_saving", of, df, 5, 5},
        {"dribble_intuition", of, df, 5, 5},
        {"trap_rushout", of, of, 5, 4},
        {"heading_sense", df, df, 4, 5},
        {"passcut_leadership", df, of, 4, 4},
        {"tackle_pk", df, df, 4, 5},
    };
    for (const auto& [key, index, ofGoalkeeper, share, shareOfGoalkeeper] : cases) {
        StatusSummary expected;
        expected.*index = 600 / share;
        EXPECT_EQ(onConvertStatus(9, {{key, 600}}), expected) << key;
        expected = {};
        expected.*ofGoalkeeper = 600 / shareOfGoalkeeper;
        EXPECT_EQ(onConvertStatus(10, {{key, "600"}}), expected) << key;
    }
    EXPECT_EQ(
        onConvertStatus(0, {{"speed", -4}, {"mental", 2}, {"pass", "-"}, {"iid", 9}}), (StatusSummary{-1, 0, 0, 0}));
}

TEST(PlayerStatusTest, equipmentRaisesWhatThePlayerHas)
{
    const auto item = [](const Value& isGk, const Value& status) { return Value{{"is_gk", isGk}, {"status", status}}; };
    const auto element = [](const Value& isGk, const char* type, int bonus) {
        return Value{{"is_gk", isGk}, {"type", type}, {"val", bonus}};
    };
    const Value forField = item(0, {{"speed", 50}});
    const Value forGoalkeepers = item("1", {{"speed", 7}});
    const Value forBoth = item(2, {{"speed", "3"}, {"is_gk", 2}});
    const Value unmarked = Value{{"status", {{"speed", 1000}}}};
    const Value elements = Value::list({element(0, "speed", 20), element(1, "speed", 1), element(2, "power", 9)});

    const struct {
        const char* what;
        Value equipment;
        int speed, speedOfGoalkeeper;
    } cases[] = {
        {"skills", {{"skills", Value::list({forField, forGoalkeepers, forBoth})}}, 153, 110},
        {"drinks as a record", {{"drinks", {{"4", forField}, {"9", forBoth}}}}, 153, 103},
        {"a skill that names no players", {{"skills", Value::list({unmarked})}}, 1100, 100},
        {"a drink that names no players", {{"drinks", Value::list({unmarked})}}, 100, 100},
        {"drinks for no known players",
            {{"drinks",
                Value::list({item("none", {{"speed", 1}}), item(1.5, {{"speed", 2}}), item("2.0", {{"speed", 4}})})}},
            104, 104},
        {"an ability as a list", {{"abilities", Value::list({elements})}}, 120, 101},
        {"an ability as a record", {{"abilities", Value::list({{{"nid", 5}, {"elements", elements}}})}}, 120, 101},
        {"nothing after a loss of all", {{"skills", Value::list({item(2, {{"speed", -100}}), forBoth})}}, 0, 0},
    };
    const Value status{{"speed", 100}, {"power", 0}, {"mental", "80"}};
    for (const auto& [what, equipment, speed, speedOfGoalkeeper] : cases) {
        Value player = equipment;
        player.set("status", status);
        player.set("position", "10");
        EXPECT_EQ(addItemStatus(player), (Value{{"speed", speedOfGoalkeeper}, {"power", 0}, {"mental", "80"}})) << what;
        EXPECT_EQ(addItemStatus(player, 3), (Value{{"speed", speed}, {"power", 0}, {"mental", "80"}})) << what;
        EXPECT_EQ(player["status"], status) << what;
        EXPECT_EQ(getPlayerStatus(player, 3).literacy, speed / 3) << what;
    }
}

TEST(TeamStatusTest, fitScalesEveryStatus)
{
    const struct {
        double fit;
        int status, scaled;
    } cases[] = {{100, 999, 999}, {50, 999, 899}, {0, 1000, 800}, {3, 500, 402}, {4, 125, 100}, {qQNaN(), 500, 0}};
    for (const auto& [fit, status, scaled] : cases) {
        const Value before{{"speed", QString::number(status)}, {"pass", status}};
        const Value kept = before;
        EXPECT_EQ(addCooperation(before, fit), (Value{{"speed", scaled}, {"pass", scaled}})) << fit;
        EXPECT_EQ(before["pass"], status);
    }
}

Value member(int position, int slot, int speed)
{
    return {{"position", position}, {"num", slot}, {"fit", 100}, {"status", {{"speed", 3 * speed}}}};
}

TEST(TeamStatusTest, playersCountByTheirPlaceInTheFormation)
{
    const Value formation = Value::list({10, 0, "1", 3, 7});
    const struct {
        int position, slot, literacy;
    } cases[] = {
        {10, 0, 101},                        // the same position as the slot
        {1, 2, 101}, {2, 1, 75},             // the same position; the same line
        {6, 3, 75}, {9, 4, 75}, {1, 3, 50},  // the same line, twice; another line
        {10, 1, 50}, {0, 0, 50}, {0, 5, 50}, // another line, twice; a slot without a position
    };
    for (const auto& [position, slot, literacy] : cases) {
        const Value team = Value::list({member(position, slot, 101)});
        EXPECT_EQ(getTotalTeamStatus(team, {}, formation).literacy, literacy) << position << " in slot " << slot;
    }
}

TEST(TeamStatusTest, coachAndHomeGroundAddToTheMean)
{
    const Value formation = Value::list({10, 0, 1});
    const Value team = Value::list({member(10, 0, 100), member(0, 1, 200), member(1, 2, 201)});
    const Value coach{{"rate", "1.5"}, {"basic", 100}, {"offense_fp", 10}, {"offense_gk", 20}, {"defense_fp", 30},
        {"defense_gk", 40}, {"mental", 7}};
    EXPECT_EQ(getTotalTeamStatus(team, {}, formation), (StatusSummary{167, 0, 0, 0}));
    EXPECT_EQ(getTotalTeamStatus(team, coach, formation, 7),
        (StatusSummary{167 + 150 + 1, 10 + 10 + 1, 30 + 20 + 1, 7 + 3 + 1}));
    EXPECT_EQ(getTotalTeamStatus(team, coach, formation, -5).total(), 167 + 150 + 20 + 50 + 10 - 4);
    EXPECT_EQ(getTotalTeamStatus(Value::list(), coach, formation, 8), StatusSummary());
}

TEST(PointsTest, riseInSteps)
{
    const struct {
        int (*points)(int);
        std::vector<std::pair<int, int>> cases;
    } tables[] = {
        {convertFriendPoint, {{-1, 0}, {0, 0}, {1, 20}, {19, 20}, {20, 40}, {179, 180}, {180, 200}, {5000, 200}}},
        {convertPrioritydPoint, {{0, 0}, {1, 1}, {29, 1}, {30, 2}, {69, 2}, {70, 3}, {100, 5}, {150, 7}, {180, 10}}},
        {convertPracticeCountPoint,
            {{49, 0}, {50, 1}, {499, 1}, {500, 2}, {1000, 3}, {2999, 3}, {3000, 5}, {5000, 7}, {7000, 9}, {10000, 12},
                {15000, 15}}},
        {onConvertSupporterStatus,
            {{499, 0}, {500, 100}, {9999, 1000}, {10000, 1100}, {100000, 2000}, {150000, 2500}, {200000, 3000}}},
    };
    for (const auto& [points, cases] : tables) {
        for (const auto& [count, expected] : cases)
            EXPECT_EQ(points(count), expected) << count;
    }
}

TEST(TextWidthTest, countsAndCutsHalfWidthUnits)
{
    const struct {
        const char* text;
        int width;
        const char* shortened; // to 14
    } cases[] = {
        {"", 0, ""}, {"a b\n\x7f", 5, "a b\n\x7f"}, {"é", 2, "é"}, {"ｱ", 2, "ｱ"}, {"サッカー大会", 12, "サッカー大会"},
        {"サッカー大会だ", 14, "サッカー大会だ"}, {"サッカー大会だよ", 16, "サッカー大会だ..."},
        {"abcサッカー大会", 15, "abcサッカー大..."}, {"サッカー大会⚽", 14, "サッカー大会⚽"},
        {"サッカー大会🏆", 16, "サッカー大会..."}, // never half a character
    };
    for (const auto& [text, width, shortened] : cases) {
        EXPECT_EQ(getStringNumber(text), width) << text;
        EXPECT_EQ(shortenText(text, 14), shortened);
    }
}

TEST(StatusPanelTest, showsEachIndexWithItsLetter)
{
    Runtime runtime;
    runtime.library.load(QDir(sourcePath("modules/Common")));
    const Ref<StatusPanel> panel = create<StatusPanel>();
    const auto texts = [&] {
        QStringList shown;
        for (const char* field :
            {"literacyTxt", "rank1Txt", "ofTxt", "rank2Txt", "dfTxt", "rank3Txt", "mentalTxt", "rank4Txt"})
            shown.append(panel->part<TextField>(field).text());
        return shown.join(' ');
    };
    panel->show({14000, 9999, 50000, 999998});
    EXPECT_EQ(texts(), "銀河 F 9999  極 G 神 X");
    panel->showNumbers({14000, 9999, 50000, 999998});
    EXPECT_EQ(texts(), "14000  9999  50000  999998 ");
}
