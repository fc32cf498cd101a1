#include "classes/common/equipment/TilePager.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

class RegisterTest : public testing::Test {
protected:
    static constexpr char write[] = "DOZID.writeReplaceMySubPlayerKai";

    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    void back(int steps = 1) { take(QStringList(steps, "tap:SoccerMenu.returnBtn").join(' ')); }
    void next(int steps = 1) { take(QStringList(steps, "tap:RegisterWizard.nextBtn").join(' ')); }

    static QString join(const Value& list, const char* key = nullptr)
    {
        QStringList all;
        for (const Value& item : list)
            all += (key ? item[key] : item).text();
        return all.join(' ');
    }

    // Returns the ids of what a slot's list offers.
    QString offers(const QString& slot)
    {
        take("tap:" + slot);
        const QString ids = join(Value::list(game.part<TilePager>("tilesMc").items()), "nid");
        take("tap:main.returnBtn");
        return ids;
    }

    static bool hasText(const DisplayObject& object, const QString& text)
    {
        if (!object.visible())
            return false;
        if (const auto* field = dynamic_cast<const TextField*>(&object))
            return field->text() == text;
        const auto* container = dynamic_cast<const Container*>(&object);
        for (int i = 0; container && i < container->childCount(); ++i) {
            if (hasText(*container->childAt(i), text))
                return true;
        }
        return false;
    }
    bool reads(const QString& text) const { return hasText(*game.runtime.stage, text); }

    Game game{Game::usedDevice()};
};

TEST_F(RegisterTest, theNewcomerTakesTheDefaultPlayersPlaceEverywhere)
{
    take("road:register/home");
    const Value args = game.server.callsOf(write).at(0);
    EXPECT_EQ(args["out_iid"].integer(), 50006);
    EXPECT_EQ(args["in_iid"].integer(), 59001);
    EXPECT_EQ(join(args["skills"]) + " " + join(args["abilities"]), "9003 9102");
    EXPECT_EQ(game.server.payload("DOZID.readGroundInfo")["players"][0]["name"].text(), "青葉の新星");

    take("tap:clubHouseBtn tap:memberBtn tap:list.rightBtn");
    EXPECT_TRUE(reads("青葉の新星"));
    EXPECT_FALSE(reads("三雲 陸"));
    take("tap:SoccerMenu.groundBtn tap:SoccerMenu.gameBtn tap:myLeagueBtn tap:contentsBtn tap:nextResultBtn");
    take("tap:976,265"); // compares the teams of the club's own match
    EXPECT_TRUE(reads("青葉の新星"));
    EXPECT_FALSE(reads("三雲 陸"));

    const Value left = game.server.payload("DOZID.readMySubPlayers", {{"position", 6}});
    EXPECT_EQ(left["players"].size(), 0);
    EXPECT_FALSE(join(left["skills"], "nid").contains("9003"));
    EXPECT_FALSE(join(left["abilities"], "nid").contains("9102"));
    EXPECT_EQ(game.server.perform(write, args).status, 68);
}

TEST_F(RegisterTest, theLeavingPlayersDrinksPassToTheNewcomer)
{
    const auto drinksOf = [this](int iid) {
        return join(game.server.payload("DOZID.readNpcDrinkList", {{"iid", iid}})["goods"], "count");
    };
    take("road:register/registered");
    EXPECT_EQ(drinksOf(59001), "3 5");
    EXPECT_EQ(drinksOf(50006), "");
    EXPECT_EQ(drinksOf(50009), "4 2");
}

TEST_F(RegisterTest, stepsLeftForwardsKeepTheirChoicesAndThoseLeftBackwardsOnlyTheName)
{
    take("road:register/confirm");
    const QString offense = game.text("RegisterConfirm.selectedChara.ofTxt");
    EXPECT_EQ(offense, "608");
    back(2);
    EXPECT_EQ(game.text("RegisterAbility.btn1.nameTxt"), "灼熱の右足");
    next(2);
    EXPECT_EQ(game.text("RegisterConfirm.selectedChara.ofTxt"), offense);

    back(4);
    next(4);
    EXPECT_EQ(game.text("RegisterConfirm.selectedChara.ofTxt"), "550");
    take("fail:writeReplaceMySubPlayerKai=refused tap:decideBtn tap:AlertBox.button1");
    const Value args = game.server.callsOf(write).at(0);
    EXPECT_EQ(args["skills"], Value::list());
    EXPECT_EQ(args["abilities"], Value::list());
    EXPECT_EQ(args["name"].text(), "青葉の新星");

    back(6);
    EXPECT_TRUE(game.reaches("registerBtn"));
    back();
    EXPECT_TRUE(game.reaches("registBtn"));
    EXPECT_TRUE(game.reaches("SoccerMenu.groundBtn"));
    EXPECT_EQ(game.server.callsOf("DOZID.readMySubPlayers").size(), 1u);
}

TEST_F(RegisterTest, thePlayerOnShowComesInUnderHisOwnName)
{
    Value reply = game.server.payload("DOZID.readMySubPlayers", {{"position", 6}});
    Value second = reply["players"][0];
    second.set("iid", 7);
    second.set("name", "二人目");
    second.set("status", {{"iid", 7}, {"speed", "20001"}, {"power", 10000}});
    reply.edit("players").append(second);
    game.server.reply("DOZID.readMySubPlayers", reply);
    take("road:register/subPlayer tap:RegisterSelectSubPlayer.rightBtn");
    EXPECT_EQ(game.text("averageTxt"), "15000");
    next(4);
    take("tap:decideBtn");
    EXPECT_EQ(game.server.callsOf(write).at(0)["in_iid"].integer(), 7);
    EXPECT_EQ(game.server.callsOf(write).at(0)["name"].text(), "二人目");
}

TEST_F(RegisterTest, neitherNobodyNorATooLongNameLeadsOn)
{
    take("road:register/noSubPlayer");
    next();
    EXPECT_FALSE(game.shows("RegisterSkill"));
    back();
    take("tap:264,200");
    next(3);
    take("type:RegisterInputName.nameTxt=あおばのわかきエa1 tap:RegisterInputName.nextBtn tap:AlertBox.button1");
    EXPECT_FALSE(game.shows("RegisterConfirm"));
}

TEST_F(RegisterTest, listsLeaveOutWhatIsTakenAndWhatDoesNotSuit)
{
    take("length:readMySubPlayers.skills=2 set:readMySubPlayers.skills.0.count=2 length:readMySubPlayers.abilities=4 "
         "road:register/withCard");
    EXPECT_EQ(offers("skillBtn0"), "0 9003 9003 9004");
    EXPECT_EQ(offers("skillBtn1"), "0 9004");
    next();
    take("tap:RegisterAbility.btn1 tap:888,260 tap:changeBtn");
    EXPECT_EQ(offers("RegisterAbility.btn1"), "0 9103 9104");

    back(4);
    take("set:readTeamDefaultPlayer.players.0.position=10 tap:registerBtn");
    Value reply = game.server.payload("DOZID.readMySubPlayers", {{"position", 6}});
    game.server.reply("DOZID.readMySubPlayers", reply);
    take("tap:264,200");
    next(2);
    EXPECT_EQ(offers("RegisterAbility.btn0"), "0 9103 9104 9105");
}

TEST_F(RegisterTest, theSecretarysRoomGetsItsMenuBack)
{
    take("road:register/room tap:RegisterWizard.registerBtn");
    back(2);
    EXPECT_TRUE(game.reaches("changeCaptainBtn"));
    back();
    EXPECT_TRUE(game.reaches("sub1Btn"));
}
