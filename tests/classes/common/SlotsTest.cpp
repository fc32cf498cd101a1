#include "classes/common/equipment/SlotScreen.h"
#include "info/GroundInformation.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class SlotsTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    std::vector<Value> callsOf(const QString& command) const { return game.server.callsOf("DOZID." + command); }

    // Returns the visible lines as "speed+20 pass_gk+5".
    QString lines(const QString& path) const
    {
        QStringList shown;
        for (const Ref<Clip>& line : Parts<>(&game.part(path), "statusBox")) {
            if (!line->visible())
                continue;
            const auto& icon = dynamic_cast<const Clip&>(*line->part("iconBox").childAt(0));
            shown += QString(icon.symbol()->name).remove("status_") + line->part<TextField>("statusTxt").text();
        }
        return shown.join(' ');
    }

    // Opens a screen as a host in this mode would.
    template <class Slots>
    void open(const EquipmentMode& mode)
    {
        if (_opened) {
            _opened->remove();
            _opened->removeFromParent();
        }
        _opened = create<Slots>();
        _opened->init(mode, {game.root.get(), [this] { game.runtime.stage->addChild(_opened); }}, {});
        game.settle();
    }

    Game game{Game::usedDevice()};

private:
    Ref<SlotScreen> _opened;
};

TEST_F(SlotsTest, cardsShowOnlyGainsButTheirTotalsCountEverything)
{
    const Value keeper{{"nid", 1}, {"is_gk", 1}, {"status", {{"speed", "20"}, {"technique", 5}, {"power", -10}}}};
    const Value empty{{"nid", 0}, {"status", {{"mental", 99}}}};
    const Value both{{"nid", 2}, {"is_gk", 2}, {"status", {{"speed", 3}, {"technique", 7}, {"power", 10}}}};
    game.server.reply("DOZID.readUserEquipSkill", {{"skills", {{"1", keeper}, {"2", empty}, {"3", both}}}});
    take("road:training/skills");
    EXPECT_EQ(lines("skillBtn0.bonusMc"), "speed_gk+20 technique_gk+5");
    EXPECT_FALSE(game.shows("skillBtn1.level"));
    EXPECT_EQ(lines("totalsMc"), "speed+23 technique+7 technique_gk+5");
}

TEST_F(SlotsTest, anAbilitysTotalShowsWhateverItsSum)
{
    take("set:readUserEquipAbility.abilities.0.elements.0.val=0 length:readUserEquipAbility.abilities=1 "
         "road:training/abilities");
    EXPECT_EQ(lines("totalsMc"), "speed+20 dribble_intuition+0");
    EXPECT_TRUE(game.shows("btn2.emptyMc"));
}

TEST_F(SlotsTest, anAbilitysElementsMayComeAsARecord)
{
    Value elements;
    for (const auto& [key, type] : {std::pair("1", "speed"), {"2", "power"}, {"4", "pass"}, {"5", "mental"}})
        elements.set(key, {{"type", type}, {"val", 5}});
    const Value ability{{"nid", 1}, {"elements", elements}};
    game.server.reply("DOZID.readUserEquipAbility", {{"abilities", Value::list({ability})}});
    take("road:training/abilities");
    EXPECT_EQ(lines("totalsMc"), "speed+5 power+5 pass+5");
}

TEST_F(SlotsTest, whatIsEquippedStaysInItsSlotAndCountsInTheTotals)
{
    take("road:training/skills tap:skillBtn2 tap:SkillTile.box tap:changeBtn");
    take("tap:SkillSlots.returnBtn tap:skillBtn");
    EXPECT_TRUE(game.shows("skillBtn0.emptyMc"));
    EXPECT_EQ(game.text("skillBtn2.levelTxt"), "3");

    take("tap:skillBtn2 tap:powerUpBtn tap:decideBtn tap:SkillPowerUp.returnBtn tap:SkillSelect.returnBtn");
    EXPECT_EQ(lines("totalsMc"), "speed+60 shoot_saving+90 technique+50");
    EXPECT_EQ(callsOf("readUserEquipSkill").size(), 3u);

    take("tap:SkillSlots.returnBtn tap:drinkBtn tap:itemBtn2 tap:DrinkTile.box tap:changeBtn");
    EXPECT_EQ(game.text("itemBtn2.nameTxt") + game.text("itemBtn2.countTxt"), "アタックドリンク【所持数：8】");
    EXPECT_EQ(game.text("itemBtn1.countTxt"), "");
}

TEST_F(SlotsTest, aSlotThatTheServerLeavesOutIsEmpty)
{
    const Value drinks = game.server.payload("DOZID.readUserDrinkList")["goods"];
    const Value withGap{{"0", drinks[0]}, {"2", drinks[1]}};
    const Value fromOneOn{{"1", drinks[0]}, {"2", {}}, {"3", drinks[1]}};
    for (const Value& slots : {withGap, fromOneOn}) {
        game.server.reply("DOZID.readUserEquipDrink", {{"drinks", slots}});
        take("road:training/drinks");
        EXPECT_EQ(game.text("itemBtn0.nameTxt"), drinks[0]["name"].text());
        EXPECT_TRUE(game.shows("itemBtn1.emptyMc"));
        EXPECT_EQ(game.text("itemBtn2.nameTxt"), drinks[1]["name"].text());
        game.restart();
    }
}

TEST_F(SlotsTest, theWayBackWorksWhenTheSlotsCannotBeReadAgain)
{
    take("road:training/abilities tap:btn1 tap:AbilityTile.box fail:readUserEquipAbility=refused tap:changeBtn "
         "tap:AlertBox.button1 tap:AbilityScreen.returnBtn");
    EXPECT_TRUE(game.reaches("avilityBtn"));
}

TEST_F(SlotsTest, twoSlotsTappedAtOnceOpenOneList)
{
    take("road:training/drinks");
    for (const QPointF slot : {game.pointOn("itemBtn0"), game.pointOn("itemBtn1")}) {
        game.runtime.pointer.press(slot);
        game.runtime.pointer.release(slot);
    }
    game.settle();
    EXPECT_EQ(callsOf("readUserDrinkList").size(), 1u);
    take("tap:UseItemSelect.returnBtn");
    EXPECT_TRUE(game.reaches("itemBtn0"));
}

TEST_F(SlotsTest, theMenuClosesWithTheSlotsInIt)
{
    take("road:training/skills");
    EXPECT_FALSE(game.shows("drinkBtn"));
    take("tap:TrainingSkillDrink.closeBtn tap:skillDrinkBtn");
    EXPECT_FALSE(game.shows("SkillSlots"));
    EXPECT_TRUE(game.reaches("drinkBtn"));
}

TEST_F(SlotsTest, onlyTheGroundEditsOthersThanTheUsersPlayer)
{
    game.logIn();
    GroundInformation& ground = GroundInformation::instance();
    QStringList changed;
    ground.changeStatus = {game.root.get(), [&](const Value& change) {
                               if (change.contains("status")) // it comes from an equip write
                                   changed += change["status"]["iid"].text();
                           }};
    ground.isSelected = true;

    open<SkillSlots>(EquipmentMode::ground());
    take("tap:skillBtn2 tap:SkillTile.box tap:changeBtn");
    EXPECT_EQ(game.text("skillBtn2.levelTxt"), "3");
    open<AbilityScreen>(EquipmentMode::ground());
    take("tap:btn1 tap:AbilityTile.box tap:changeBtn");
    EXPECT_EQ(game.text("btn1.nameTxt"), "疾風の脚");
    open<UseItem>(EquipmentMode::ground());
    take("tap:itemBtn1 tap:DrinkTile.box tap:changeBtn");
    EXPECT_EQ(game.text("itemBtn0.nameTxt") + game.text("itemBtn1.nameTxt"), "アタックドリンク");

    open<UseItem>(EquipmentMode::ground(50009));
    take("tap:itemBtn2 tap:DrinkTile.box tap:changeBtn");
    EXPECT_EQ(game.text("itemBtn2.nameTxt"), "ガードドリンク");

    open<UseItem>(EquipmentMode::user());
    take("tap:itemBtn2 tap:DrinkTile.box tap:changeBtn");
    EXPECT_EQ(game.text("itemBtn0.nameTxt"), "スタミナドリンク");
    EXPECT_FALSE(callsOf("readUserEquipDrink").at(0).contains("iid"));
    EXPECT_EQ(changed.join(' '), "59001 59001 59001 50009");
}
