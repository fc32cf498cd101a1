#include "info/OwnPlayer.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class FactoryTest : public testing::Test {
protected:
    FactoryTest()
    {
        game.logIn();
        go("scene:city tap:factoryBtn");
    }

    void go(const QString& steps) { takeSteps(game, steps.split(' ', Qt::SkipEmptyParts)); }
    std::vector<Value> calls(const QString& command) const { return game.server.callsOf("DOZID." + command); }
    Value read(const QString& command) { return game.server.perform("DOZID." + command).payload; }
    Value worn() { return read("readUserEquipAbility")["abilities"][0]; }
    QString alertText() const { return game.text("AlertBox.messageTxt"); }

    Game game{Game::usedDevice()};
};

const QString firstAbility = "tap:426,250 ";
const QString leftMaterial = "tap:490,340 ";
const QString rightMaterial = "tap:860,340 ";
const QString yes = "tap:AlertBox.button1 ";

Value recipe(int bid, std::initializer_list<const char*> counts)
{
    Value materials = Value::list();
    for (const char* count : counts)
        materials.append({{"name", "素材"}, {"count", count}, {"filename", "/material/iron.png"}});
    return {{"bid", bid}, {"type", "pass"}, {"is_gk", 2}, {"materials", materials}};
}

TEST_F(FactoryTest, usableRecipesOfTheAbilitysRarityComeFirst)
{
    game.server.reply("DOZID.readAbilityElementMaterialCombinationList",
        {{"elements",
            Value::list(
                {recipe(1, {"5"}), recipe(2, {"3", "0"}), recipe(3, {"1", "1", "1"}), recipe(4, {"1", "2"})})}});
    go("tap:addStatusBtn " + firstAbility + "tap:976,552");
    EXPECT_FALSE(game.shows("AlertBox")) << "the second recipe lacks a material";
    go("tap:976,402 " + yes);
    ASSERT_EQ(calls("writeAddAbilityElement").size(), 1u);
    EXPECT_EQ(calls("writeAddAbilityElement")[0]["bid"].integer(), 4);
}

TEST_F(FactoryTest, aNewElementCostsMaterialsAndIsWornAtOnceUnderTheNewName)
{
    go("tap:addStatusBtn " + firstAbility + "type:CityFactoryAddStatusAddition.nameTxt=韋駄天 tap:changeNameBtn");
    EXPECT_EQ(alertText(), "アビリティの名前を韋駄天に変更しますか？");
    go(yes + yes + "tap:returnBtn " + firstAbility);
    EXPECT_EQ(game.text("CityFactoryAddStatusAddition.nameTxt"), "韋駄天");
    go("tap:976,402 " + yes + "wait:2");
    EXPECT_EQ(game.text("CityAddStatusResultBox.nameTxt"), "韋駄天");
    EXPECT_EQ(game.text("status2Box.statusTxt"), "+20");
    EXPECT_EQ(worn()["name"].text(), "韋駄天");
    EXPECT_EQ(worn()["elements"][2]["type"].text(), "power");
    EXPECT_EQ(read("readUserAbilityMaterialList")["materials"][0]["count"].integer(), 7);
}

TEST_F(FactoryTest, aNameThatGotNoAnswerShowsInTheList)
{
    go("tap:addStatusBtn " + firstAbility + "type:CityFactoryAddStatusAddition.nameTxt=韋駄天 tap:changeNameBtn");
    go("fail:writeChangeAbilityName=lost " + yes + "recover tap:AlertBox.button2 tap:returnBtn " + firstAbility);
    EXPECT_EQ(game.text("CityFactoryAddStatusAddition.nameTxt"), "韋駄天");
}

TEST_F(FactoryTest, markedMaterialsAreSummedWarnedOfAndUsedUp)
{
    go("tap:powerUpBtn " + firstAbility + "tap:nextBtn");
    EXPECT_FALSE(game.shows("decideBtn")) << "nothing is marked";

    // Rare 5 on the second page, then rare 4 on the first; rare 3 is marked and unmarked.
    go("tap:rightBtn " + leftMaterial + "tap:leftBtn " + rightMaterial + leftMaterial + rightMaterial
        + "tap:rainbowBtn tap:returnBtn tap:nextBtn");
    EXPECT_EQ(alertText(), "レア5のアビリティが選択されています。");
    go(yes + "tap:list1.decideBtn");
    EXPECT_EQ(game.text("list1.rangeTxt"), "18UP+(ボーナス0～27UP)");
    EXPECT_EQ(alertText(), "レア5のアビリティが選択されています。本当に合成しますか？");
    go(yes + "wait:2");

    EXPECT_EQ(calls("writePowerupAbility").at(0)["used_nid"], Value::list({9102, 9104}));
    EXPECT_FALSE(game.shows("up0Box"));
    EXPECT_EQ(game.text("status1Box.statusTxt"), "+20");
    EXPECT_EQ(game.text("up1Box.statusTxt"), "+38");
    EXPECT_EQ(worn()["elements"][1]["val"].integer(), 38);
    EXPECT_EQ(read("readUserAbility")["user_abilities"].size(), 9);
}

TEST_F(FactoryTest, aRainbowItemIsSpentOnceAndOnlyTheFinishedKilnLetsTheUserGo)
{
    go("tap:powerUpBtn " + firstAbility + "tap:rainbowBtn");
    const QPointF first = game.pointOn("list0.decideBtn");
    const QPointF second = game.pointOn("list1.decideBtn");
    for (const QPointF point : {first, second, first}) {
        game.runtime.pointer.press(point);
        game.runtime.pointer.release(point);
    }
    go("until:kiln tap:600,300 wait:0.1");
    EXPECT_EQ(calls("writeUseRainbow").size(), 1u);
    EXPECT_LT(game.part("kiln").currentFrame(), 53);
    EXPECT_FALSE(game.shows("girl.msg"));

    game.wait(4s);
    EXPECT_TRUE(game.shows("gbox.GuruguruMain"));
    EXPECT_EQ(game.text("girl.txt"), "ほら！完成したよ。これ使って活躍できることを願ってるよ。");
    EXPECT_EQ(game.text("up0Box.statusTxt"), "最大値:250");

    go("tap:100,400 tap:powerUpBtn " + firstAbility + "tap:rainbowBtn");
    EXPECT_EQ(game.text("CityFactoryRainbowStrength.countTxt"), "1");
    EXPECT_EQ(game.text("CityFactoryRainbowStrength.restTxt"), "2");
}

TEST_F(FactoryTest, theRankingMarksTheUsersAbilitiesButNotThoseOfANamesake)
{
    const OwnPlayer& own = OwnPlayer::instance();
    takeSteps(game,
        {"length:readAbilityRanking.abilities=1", "set:readAbilityRanking.abilities.0.player_name=" + own.name,
            "tap:CityFactory.rankingBtn"});
    EXPECT_FALSE(game.shows("CityFactoryAvilityRankingList.own"));
    takeSteps(game,
        {"tap:CityFactoryAvilityRanking.returnBtn", "set:readAbilityRanking.abilities.0.team_name=" + own.club,
            "tap:CityFactory.rankingBtn"});
    EXPECT_TRUE(game.shows("CityFactoryAvilityRankingList.own"));
}

TEST_F(FactoryTest, theServerRefusesWhatCannotBeMadeAndTakesNothing)
{
    const auto powerUp = [](std::vector<Value> used) {
        return Value{{"powerup_nid", 9101}, {"powerup_num", 1}, {"used_nid", Value::list(std::move(used))}};
    };
    const std::pair<QString, Value> writes[] = {
        {"writeAddAbilityElement", {{"nid", 9102}, {"bid", 501}}}, // has three elements
        {"writeAddAbilityElement", {{"nid", 9101}, {"bid", 501}}}, // has this one
        {"writeAddAbilityElement", {{"nid", 9101}, {"bid", 509}}}, // a material is lacking
        {"writeChangeAbilityName", {{"nid", 9101}, {"name", " "}}},
        {"writePowerupAbility", powerUp({9107, 9107})},
        {"writePowerupAbility", powerUp({9107, 9101})},
        {"writeUseRainbow", {{"nid", 9101}, {"num", 3}}},
    };
    const Value before = read("readUserAbility");
    for (const auto& [command, args] : writes) {
        EXPECT_EQ(game.server.perform("DOZID." + command, args).status, 68) << command.toStdString();
        EXPECT_EQ(read("readUserAbility"), before);
    }
}

} // namespace
