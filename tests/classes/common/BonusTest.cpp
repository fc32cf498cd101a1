#include "classes/common/bonus/BonusSheet.h"
#include "runtime/Library.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

Value card(int isGk, const Value& status)
{
    return {{"is_gk", isGk}, {"status", status}};
}

// Returns the visible lines, each as its icon's name and its text.
std::vector<std::string> linesOf(const Clip& clip)
{
    std::vector<std::string> lines;
    for (const Ref<Clip>& line : Parts<>(&clip, "statusBox")) {
        if (!line->visible())
            continue;
        const Clip& icon = dynamic_cast<Clip&>(*line->part("iconBox").childAt(0));
        lines.push_back((icon.symbol()->name + line->part<TextField>("statusTxt").text()).toStdString());
    }
    return lines;
}

} // namespace

class BonusTest : public testing::Test {
protected:
    BonusTest() { game.logIn(); }

    Game game{Game::usedDevice()};
};

TEST_F(BonusTest, aCardShowsItsFirstThreePositiveStatusesAsReceived)
{
    const Ref<BonusLines> lines = create<BonusLines>();
    const Value status{
        {"is_gk", 1}, {"speed", 0.5}, {"power", "2.5"}, {"pass", -3}, {"technique", 4}, {"mental", 1}, {"stamina", 9}};
    lines->show(positive(cardBonuses(card(1, status))));
    EXPECT_THAT(linesOf(*lines), ElementsAre("status_power_gk+2.5", "status_technique_gk+4", "status_mental_gk+1"));

    lines->show(positive(cardBonuses(card(2, {{"technique", 4}, {"technique_gk", 4}}))));
    EXPECT_THAT(linesOf(*lines), ElementsAre("status_technique+4"));
}

TEST_F(BonusTest, goalkeepersShareSomeTotalsAndKeepOthersApart)
{
    BonusTotals totals;
    totals.add(cardBonuses(card(0, {{"power", 5}, {"technique", 3}, {"mental", -2}})));
    totals.add(cardBonuses(card(1, {{"power", 2.9}, {"technique", 4}})));
    const Ref<BonusLines> lines = create<BonusLines>("BonusTotalLines");
    lines->show(positive(totals.bonuses()));
    EXPECT_THAT(linesOf(*lines), ElementsAre("status_power+7", "status_technique+3", "status_technique_gk+4"));

    const Value raised = totals.raise({{"power", "100"}, {"technique", 10}, {"mental", 10}, {"speed", 1}});
    EXPECT_EQ(raised["power"].integer(), 107);
    EXPECT_EQ(raised["technique"].integer(), 17);
    EXPECT_EQ(raised["mental"].integer(), 8);
    EXPECT_EQ(raised["speed"].integer(), 1);
}

TEST_F(BonusTest, anAbilityCountsThreeElementsAlsoWhenTheyAreZero)
{
    const auto element = [](const char* type, int val) { return Value{{"type", type}, {"val", val}, {"is_gk", "1"}}; };
    const Value elements
        = Value::list({element("speed", 0), element("luck", 1), element("tackle_pk", 6), element("pass", 8)});
    BonusTotals totals;
    totals.add(abilityBonuses({{"elements", elements}}));
    const Ref<BonusLines> lines = create<BonusLines>("BonusTotalLines");
    lines->show(totals.bonuses());
    EXPECT_THAT(linesOf(*lines), ElementsAre("status_speed+0", "status_tackle_pk_gk+6"));
}

TEST_F(BonusTest, theSheetOfATeamTellsTheOwnPlayersShare)
{
    const Value own{{"iid", "7"}, {"skills", Value::list({card(1, {{"speed", 40}, {"shoot_saving", 5}})})}};
    const Value other{{"iid", 8}, {"skills", Value::list({card(2, {{"speed", 80}, {"shoot_saving", 9}})})}};
    const Ref<BonusSheet> sheet = create<BonusSheet>();
    sheet->show(Value::list({own, other}), 7);
    const std::vector<std::string> lines = linesOf(*sheet);
    ASSERT_EQ(lines.size(), 23u);
    EXPECT_EQ(lines[0], "status_speed+120（40）");
    EXPECT_EQ(lines[3], "status_shoot_saving+9");
    EXPECT_EQ(lines[16], "status_shoot_saving_gk+5（5）");
    EXPECT_EQ(lines[22], "status_cooperation+0");
}
