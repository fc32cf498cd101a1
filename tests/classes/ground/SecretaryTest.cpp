#include "chara/ChatterCharacter.h"
#include "qn/ui/RowList.h"
#include "runtime/Picture.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

constexpr int green = 130;
constexpr int purple = 265;

const QString yes = " tap:AlertBox.button1";
const QString back = " tap:SoccerMenu.returnBtn";
const QString toClubHouse = back + back;
const QString toHome = " tap:SoccerMenu.groundBtn";

class SecretaryTest : public testing::Test {
protected:
    SecretaryTest()
    {
        game.logIn();
        go("tap:clubHouseBtn tap:secretaryBtn");
    }

    void go(const QString& steps) { takeSteps(game, steps.split(' ', Qt::SkipEmptyParts)); }

    // The share of a part's picture that has about this hue.
    double shareOf(int hue, const QString& part) const
    {
        const QImage image = Picture::of(game.part<DisplayObject>(part))->image();
        int pixels = 0;
        for (int y = 0; y < image.height(); ++y) {
            for (int x = 0; x < image.width(); ++x) {
                const QColor color = image.pixelColor(x, y);
                pixels += color.alpha() == 255 && color.saturation() > 80 && std::abs(color.hue() - hue) < 15;
            }
        }
        return double(pixels) / (image.width() * image.height());
    }

    Game game{Game::usedDevice()};
};

TEST_F(SecretaryTest, backLeadsUpLevelByLevel)
{
    const auto expectWayBack = [&](const QString& steps, const QStringList& controls) {
        go(steps);
        for (const QString& control : controls) {
            go(back);
            EXPECT_TRUE(game.reaches(control)) << qPrintable(steps + " → " + control);
        }
    };
    const QString designs = "tap:changeUniformBtn tap:homeBtn ";
    expectWayBack("tap:sub3Btn tap:changeStadiumBtn tap:stadiumListBtn tap:232,290",
        {"list.rightBtn", "stadiumListBtn", "searchBtn"});
    expectWayBack(designs, {"homeBtn", "searchBtn"});
    expectWayBack(designs + "tap:232,340", {"colorBtn0", "homeBtn", "searchBtn"});
    expectWayBack("tap:changeHeadBtn tap:offerBtn" + yes, {"searchBtn"});
    expectWayBack("fail:readEmblemList=refused tap:changeEmblemBtn" + yes, {"sub1Btn", "secretaryBtn"});
}

TEST_F(SecretaryTest, aFixedClubKeepsItsNameAndItsLook)
{
    go(back + toHome + " set:readClubHouseInfo.team.is_fix=1 tap:clubHouseBtn tap:secretaryBtn tap:sub3Btn");
    for (const QString page : {"Emblem", "TeamName", "Stadium", "Uniform"}) {
        go("tap:change" + page + "Btn" + yes);
        EXPECT_TRUE(game.reaches("searchBtn")) << qPrintable(page);
    }
    go("tap:changeHeadBtn");
    EXPECT_TRUE(game.reaches("offerBtn"));
}

TEST_F(SecretaryTest, aNewNameIsCheckedAndThenShownEverywhere)
{
    const QString name = "若葉ユナイテッド";
    go("tap:sub3Btn tap:changeTeamNameBtn tap:top.changeBtn" + yes);
    for (const QString refused : {"　", "若葉ユナイテッド1"})
        go("type:top.teamNameNewTxt=" + refused + " tap:top.changeBtn" + yes);
    go("type:top.teamNameNewTxt=" + name + " tap:top.changeBtn tap:detail.changeBtn" + yes + " tap:changeTeamNameBtn");
    EXPECT_EQ(game.text("countTxt"), "0枚");

    go(back + toClubHouse);
    EXPECT_EQ(game.text("GroundClubHouseMember.teamNameTxt"), name);
    go("tap:teamInfoBtn tap:GroundClubHouseTeamInformation.rightBtn");
    EXPECT_EQ(game.text("GroundClubHouseTeamInformation.nameTxt"), name);
    go("tap:closeBtn" + toHome);
    EXPECT_EQ(game.text("GroundTop.teamNameTxt"), name);
    go("tap:SoccerMenu.gameBtn tap:myLeagueBtn drag:LeagueRank.box=0,-200");
    QStringList table;
    for (int i = 0; const Clip* const row = game.part<RowList>("LeagueRank.box").row(i); ++i)
        table += row->part<TextField>("nameTxt").text();
    EXPECT_TRUE(table.contains(name)) << qPrintable(table.join(' '));

    EXPECT_EQ(game.server.payload("DOZID.readFriendsWithHighStatus")["friends"][0]["team_name"].text(), name);
    EXPECT_EQ(game.server.payload("DOZID.readTeamResort")["list"][3]["team_name"].text(), name);
    EXPECT_EQ(game.server.perform("DOZID.readTeamSearch", {{"word", "若葉"}}).payload[0]["team"]["name"].text(), name);
}

TEST_F(SecretaryTest, theCaptainChangesForATicket)
{
    const QString choose = " tap:sub1Btn tap:changeCaptainBtn tap:list.rightBtn";
    go(choose);
    const QString name = game.text("PlayerPanel.nameTxt");
    go("tap:PlayerPanel.main" + yes + yes + " tap:clubHouseBtn tap:secretaryBtn tap:sub3Btn tap:changeStadiumBtn");
    EXPECT_EQ(game.text("top.nameTxt"), "キャプテン:" + name);

    go(back + back + choose + " tap:PlayerPanel.main" + yes);
    EXPECT_EQ(game.server.callsOf("DOZID.writeChangeTeamCaptain").size(), 1u);
}

TEST_F(SecretaryTest, aNewCoachBringsHisPlan)
{
    const Value selected = Value::list({{{"num", 1}, {"iid", 50002}}, {{"num", 3}, {"iid", 50013}}});
    const Value pattern{{"formation_type", 1}, {"stamems", selected}};
    EXPECT_EQ(game.server.perform("DOZID.writeSelectedStamem", pattern).status, 1); // they don't fit the next formation
    go("length:writePaymentTeamSystem.list=2 tap:sub3Btn tap:changeHeadBtn tap:offerBtn" + yes + " tap:decideBtn");
    EXPECT_FALSE(game.shows("list3") || game.shows("AlertBox"));
    go("length:readChangeTeamSystem.list=5" + back + " tap:changeHeadBtn tap:showBtn tap:list3.btn");
    const QString coach = game.text("list3.headTxt");
    const QString strategy = game.text("list3.tacticsTxt");
    go("tap:decideBtn" + yes + yes);
    EXPECT_EQ(game.text("countTxt"), "0枚");
    EXPECT_FALSE(game.shows("showBtn"));

    go("tap:cancelBtn" + toClubHouse + " tap:teamInfoBtn");
    EXPECT_EQ(game.text("GroundClubHouseTeamInformation.headTxt"), coach);
    EXPECT_EQ(game.text("GroundClubHouseTeamInformation.tacticsTxt"), strategy);

    for (const char* command : {"DOZID.readTeamStamem", "DOZID.readSelectedStamem"}) {
        const Value eleven = game.server.perform(command, pattern).payload;
        int misplaced = 0;
        for (const Value& player : eleven["stamem"])
            misplaced += player["position"] != eleven["default_positions"][int(player["num"].integer())];
        EXPECT_LE(misplaced, 1) << "the squad has a second player for most positions";
    }
}

TEST_F(SecretaryTest, aDraggedEmblemIsNotChosenAndATappedOneReplacesTheGreenOne)
{
    const QString inHouse = "GroundClubHouseMember.embBox";
    go(back);
    EXPECT_GT(shareOf(green, inHouse), 0.1);
    go("tap:secretaryBtn tap:sub3Btn tap:changeEmblemBtn");
    game.dragFrom({450, 254}, 40, 0);
    go("wait:1 tap:list.changeBtn");
    EXPECT_FALSE(game.shows("detail.changeBtn"));

    go("tap:316,254 tap:list.changeBtn tap:detail.changeBtn" + yes + toClubHouse);
    EXPECT_LT(shareOf(green, inHouse), 0.01);
    go(toHome);
    EXPECT_LT(shareOf(green, "GroundTop.embBox"), 0.01);
    go("tap:clubHouseBtn");
    EXPECT_LT(shareOf(green, inHouse), 0.01);
}

TEST_F(SecretaryTest, aStadiumCostsItsPrice)
{
    go("tap:sub3Btn tap:changeStadiumBtn tap:stadiumListBtn tap:list.rightBtn tap:536,290 tap:buyBtn" + yes);
    EXPECT_TRUE(game.reaches("buyBtn")) << "too dear";
    go(back + " tap:232,290 tap:buyBtn" + yes + " tap:changeStadiumBtn");
    EXPECT_EQ(game.text("zenyTxt"), "5600");
    go(back + toClubHouse);
    EXPECT_EQ(game.text("GroundStadiumSign.nameTxt"), "しおさいビーチパーク");
}

TEST_F(SecretaryTest, speaksWhileAnAnsweredDialogFades)
{
    go("tap:sub3Btn tap:changeStadiumBtn tap:stadiumListBtn tap:536,290 tap:buyBtn" + yes + " wait:0.3");
    const ChatterCharacter& secretary = game.part<ChatterCharacter>("GroundClubHouseSecretary.secretary");
    EXPECT_GT(secretary.said().size(), 0);
    EXPECT_LT(secretary.said().size(), secretary.txt->text().size());
}

TEST_F(SecretaryTest, aSmallStadiumHoldsFewerSupporters)
{
    go("tap:sub3Btn tap:changeStadiumBtn tap:stadiumListBtn tap:536,290 tap:buyBtn" + yes + toClubHouse);
    EXPECT_EQ(game.text("GroundStadiumSign.countTxt") + game.text("GroundStadiumSign.statusTxt"), "2000+200");
}

TEST_F(SecretaryTest, thePlayersWearTheNewHomeKit)
{
    go(back + toHome);
    EXPECT_LT(shareOf(purple, "SoccerMenu.charaBox"), 0.005);
    go("tap:clubHouseBtn tap:secretaryBtn tap:sub3Btn tap:changeUniformBtn tap:homeBtn tap:colorBtn1 tap:232,340");
    EXPECT_FALSE(game.shows("detail.changeBtn")) << "white is the away kit's colour";

    go("tap:colorBtn6 tap:232,340 tap:detail.changeBtn" + yes + toClubHouse + " tap:memberBtn");
    EXPECT_GT(shareOf(purple, "GroundCharacterBox.charaBox"), 0.01);
    go(toHome);
    EXPECT_GT(shareOf(purple, "SoccerMenu.charaBox"), 0.01);
}

} // namespace
