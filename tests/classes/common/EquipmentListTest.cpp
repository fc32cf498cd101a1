#include "classes/common/equipment/EquipmentList.h"
#include "info/GroundInformation.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class EquipmentListTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    std::vector<Value> callsOf(const QString& command) const { return game.server.callsOf("DOZID." + command); }
    const TilePager& tiles() const { return game.part<TilePager>("tilesMc"); }

    // Opens the list of the first slot, which holds card 9001, as a host in this mode would.
    void openDrinkList(const EquipmentMode& mode)
    {
        const Ref<EquipmentList> list = create<EquipmentList>("UseItemSelect");
        game.runtime.stage->addChild(list);
        list->init({.mode = mode, .equipped = Value::list({Value{{"nid", 9001}}})}, {}, {});
        game.settle();
    }

    Game game{Game::usedDevice()};
};

TEST_F(EquipmentListTest, onlyATappedTileIsEquippedAndItStaysChosenOverPages)
{
    take("road:belongings/cards drag:SkillTile.box=-30,0 tap:changeBtn");
    EXPECT_TRUE(callsOf("writeChangeUserEquipSkillKai").empty());

    take("tap:tilesMc.rightBtn tap:SkillTile.box tap:tilesMc.rightBtn tap:changeBtn");
    const Value sent = callsOf("writeChangeUserEquipSkillKai").at(0);
    EXPECT_EQ(sent["no"].integer(), 1);
    EXPECT_EQ(sent["nid"].integer(), 9003);
    EXPECT_EQ(game.text("skillBtn0.statusBox0.statusTxt"), "+110");

    take("tap:skillBtn0 tap:576,300 tap:changeBtn");
    EXPECT_EQ(callsOf("writeChangeUserEquipSkillKai").at(1)["nid"], Value(0));
    EXPECT_TRUE(game.shows("skillBtn0.emptyMc"));
}

TEST_F(EquipmentListTest, aCardGetsATileForEachCopy)
{
    take("length:readUserSkillList.goods=3 set:readUserSkillList.goods.0.count=0 "
         "set:readUserSkillList.goods.1.count=3 road:belongings/cards");
    QStringList nids;
    for (const Value& card : tiles().items())
        nids += card["nid"].text();
    EXPECT_EQ(nids.join(' '), "0 9002 9002 9002 9003");
}

TEST_F(EquipmentListTest, aLevelIsPaidOnceAndShowsOnEveryScreenBeneath)
{
    take("road:belongings/powerUp");
    game.line->slowness = 30;
    game.tap("decideBtn");
    SocialInfo::instance().stopLoading(); // the indicator would take the tap
    game.tap("decideBtn");
    game.tap("SkillPowerUp.returnBtn");
    game.wait(3s);
    game.line->slowness = 0;

    EXPECT_EQ(callsOf("writeLevelupUserSkill").size(), 1u);
    EXPECT_EQ(game.text("currentBox.levelTxt"), "4");
    EXPECT_EQ(game.text("SkillTile.statusBox0.statusTxt"), "+90");
    take("tap:powerUpBtn");
    EXPECT_EQ(game.text("cpointTxt"), "1730");

    take("fail:writeLevelupUserSkill=refused tap:decideBtn tap:AlertBox.button1 recover tap:decideBtn");
    EXPECT_EQ(game.text("cpointTxt") + ' ' + game.text("nextTxt"), "1580 180");
    take("tap:SkillPowerUp.returnBtn tap:SkillSelect.returnBtn");
    EXPECT_EQ(game.text("skillBtn0.levelTxt"), "5");
}

TEST_F(EquipmentListTest, aSlotShowsWhatItHoldsEvenIfItCannotBeReadAgain)
{
    take("road:belongings/cardChosen fail:readUserEquipSkill=refused tap:changeBtn tap:AlertBox.button1");
    EXPECT_EQ(game.text("skillBtn0.statusBox0.statusTxt"), "+110");

    take("recover tap:SkillSlots.returnBtn tap:drinkBtn tap:itemBtn0 tap:576,300 fail:readUserEquipDrink=refused");
    take("tap:changeBtn tap:AlertBox.button1");
    EXPECT_TRUE(game.shows("itemBtn0.emptyMc"));
}

TEST_F(EquipmentListTest, deletingTheSlotsOwnCardEmptiesItEvenIfNothingCanBeReadAgain)
{
    take("road:belongings/cardQuestion fail:readUserSkillList=refused tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_FALSE(game.shows("powerUpBtn"));
    EXPECT_TRUE(game.shows("currentBox.emptyMc"));
    EXPECT_EQ(tiles().items().at(1)["nid"].integer(), 9002);
    take("fail:readUserEquipSkill=refused tap:SkillSelect.returnBtn tap:AlertBox.button1");
    EXPECT_TRUE(game.shows("skillBtn0.emptyMc"));

    take("recover tap:skillBtn1 tap:SkillTile.deleteBtn tap:allDeleteBtn fail:readUserEquipSkill=refused");
    take("tap:AlertBox.button1 tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_TRUE(game.shows("skillBtn1.emptyMc"));
}

TEST_F(EquipmentListTest, ofACardThatIsThereTwiceOneIsDeleted)
{
    game.line->change("DOZID.readUserSkillList", [](Value& reply) {
        if (reply.contains("goods"))
            reply.edit("goods").edit(0).set("count", 2);
    });
    take("road:belongings/cardQuestion fail:readUserSkillList=refused tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(tiles().items().at(1)["nid"].integer(), 9001);
    EXPECT_EQ(tiles().items().at(2)["nid"].integer(), 9002);
    EXPECT_FALSE(game.shows("currentBox.emptyMc"));
}

TEST_F(EquipmentListTest, aCardOfWhichTheServerHasDeletedBothCopiesLeavesItsSlot)
{
    take("set:readUserSkillList.goods.0.count=2 road:belongings/cardDeleted");
    EXPECT_TRUE(game.shows("currentBox.emptyMc"));
    EXPECT_FALSE(game.shows("powerUpBtn"));
}

TEST_F(EquipmentListTest, afterADeletionThePageStaysButAfterThatOfARarityTheFirstShows)
{
    take("road:training/equipment tap:avilityBtn tap:btn1 tap:tilesMc.rightBtn tap:AbilityTile.deleteBtn "
         "tap:AbilityDelete.deleteBtn tap:AlertBox.button1");
    EXPECT_EQ(tiles().page(), 1);
    take("tap:AbilitySelect.returnBtn");
    EXPECT_EQ(callsOf("readUserEquipAbility").size(), 1u); // the deleted ability was in no slot

    take("tap:btn1 tap:tilesMc.rightBtn tap:AbilityTile.deleteBtn");
    EXPECT_FALSE(game.shows("allDeleteBtn")); // rarity 5
    take("tap:AbilityDelete.returnBtn tap:tilesMc.rightBtn tap:AbilityTile.deleteBtn tap:allDeleteBtn "
         "tap:AlertBox.button1");
    EXPECT_EQ(callsOf("writeDeleteAbilityForRare").at(0)["rare"].integer(), 2);
    EXPECT_EQ(tiles().page(), 0);
    take("tap:AbilitySelect.returnBtn");
    EXPECT_TRUE(game.shows("btn0.emptyMc"));
}

TEST_F(EquipmentListTest, theCupAsksBeforeItDeletesACard)
{
    take("road:rays/skills tap:skillBtn0 tap:SkillTile.deleteBtn tap:SkillDelete.deleteBtn");
    EXPECT_TRUE(callsOf("writeRemoveUserSkillKai").empty());
    take("tap:AlertBox.button1");
    EXPECT_EQ(callsOf("writeRemoveUserSkillKai").at(0)["nid"].integer(), 9001);
}

TEST_F(EquipmentListTest, theGroundHearsOfADefaultPlayersNewDrink)
{
    game.logIn();
    Value player;
    GroundInformation::instance().changeStatus = {game.root.get(), [&](const Value& reply) { player = reply; }};
    openDrinkList(EquipmentMode::ground(50009));
    EXPECT_EQ(game.text("DrinkTile.countTxt"), "【所持数：4】");
    take("tap:DrinkTile.box tap:changeBtn");
    EXPECT_EQ(player["iid"].integer(), 50009);
    EXPECT_EQ(player["drinks"][0]["bid"].integer(), 2);
}

TEST_F(EquipmentListTest, theCatalogueHidesTheValuesOfWhatIsNotOwned)
{
    take("road:belongings/book");
    EXPECT_EQ(game.text("SkillBookTile.statusBox0.statusTxt"), "+110");
    take("tap:tilesMc.rightBtn tap:tilesMc.rightBtn");
    EXPECT_EQ(game.text("SkillBookTile.statusBox0.statusTxt") + game.text("pageTxt"), "+？？？3/3ページ");

    game.server.reply("DOZID.readAllSkillList",
        {{"skills", Value::list({Value{{"bid", 7}, {"status", {{"pass", 5}}}}})}, {"user_skills", Value::list({"7"})}});
    take("tap:SkillBook.returnBtn tap:skillBookBtn");
    EXPECT_EQ(game.text("SkillBookTile.statusBox0.statusTxt"), "+？？？"); // the text "7" is not the number 7
}

TEST_F(EquipmentListTest, onlyTheBlockOnShowHoldsPictures)
{
    take("road:belongings/manyCards");
    const Ref<Clip> first = &game.part("SkillTile.faceMc.box");
    const auto turn = [&](const QString& arrow, int pages) {
        for (int i = 0; i < pages; ++i)
            take("tap:tilesMc." + arrow);
    };
    turn("rightBtn", 4);
    EXPECT_FALSE(first->bounds().isEmpty());
    turn("rightBtn", 1);
    EXPECT_TRUE(first->bounds().isEmpty());
    EXPECT_FALSE(game.part("SkillTile.faceMc.box").bounds().isEmpty());
    turn("leftBtn", 1);
    EXPECT_FALSE(first->bounds().isEmpty());
}

TEST_F(EquipmentListTest, thePicturesOnShowComeFirstAndTheOthersAfterTheFirstFrame)
{
    game.logIn();
    const Ref<Clip> list = create("SkillSelect");
    TilePager& pager = list->part<TilePager>("main.tilesMc");
    std::map<qint64, Ref<Clip>> boxes;
    const auto onFill
        = [&](const Value& card, Clip& tile) { boxes[card["no"].integer()] = &tile.part("box.faceMc.box"); };
    const auto pictured = [&] {
        QString numbers;
        for (const auto& [no, box] : boxes)
            numbers += box->bounds().isEmpty() ? "" : QString::number(no);
        return numbers;
    };
    std::vector<Value> cards; // their picture is packaged, so it loads at once
    for (int no = 0; no < 12; ++no)
        cards.push_back({{"no", no}});

    pager.init({.tile = "SkillTile", .items = cards, .page = 3, .onFill = {game.root.get(), onFill}});
    game.runtime.runFrame();
    EXPECT_EQ(pictured(), "067");
    game.wait(1s);
    EXPECT_EQ(pictured(), "0123456789");
}
