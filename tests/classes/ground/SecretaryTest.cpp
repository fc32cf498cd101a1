#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

const QString yes = " tap:AlertBox.button1";
const QString back = " tap:SoccerMenu.returnBtn";
const QString toClubHouse = back + back;
const QString toHome = " tap:SoccerMenu.groundBtn";

class Secretary : public testing::Test {
protected:
    Secretary()
    {
        game.logIn();
        go("tap:clubHouseBtn tap:secretaryBtn");
    }

    void go(const QString& steps) { takeSteps(game, steps.split(' ', Qt::SkipEmptyParts)); }

    // Whether the picture with this end of its address was fetched.
    bool fetched(const QString& file) const { return !game.server.filesAsked().filter(file).isEmpty(); }

    Game game;
};

TEST_F(Secretary, BackLeadsUpLevelByLevel)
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
    expectWayBack(designs + "tap:232,340", {"colorBtn0", "searchBtn"});
    expectWayBack("tap:changeHeadBtn tap:offerBtn" + yes, {"searchBtn"});
    expectWayBack("fail:readEmblemList=refused tap:changeEmblemBtn" + yes, {"sub1Btn", "secretaryBtn"});
}

TEST_F(Secretary, AFixedClubKeepsItsNameAndItsLook)
{
    go(back + toHome + " set:readClubHouseInfo.team.is_fix=1 tap:clubHouseBtn tap:secretaryBtn tap:sub3Btn");
    for (const QString page : {"Emblem", "TeamName", "Stadium", "Uniform"}) {
        go("tap:change" + page + "Btn" + yes);
        EXPECT_TRUE(game.reaches("searchBtn")) << qPrintable(page);
    }
    go("tap:changeHeadBtn");
    EXPECT_TRUE(game.reaches("offerBtn"));
}

TEST_F(Secretary, ANewNameIsCheckedAndThenShownEverywhere)
{
    const QString name = "若葉ユナイテッド";
    go("tap:sub3Btn tap:changeTeamNameBtn tap:top.changeBtn" + yes);
    go("type:top.teamNameNewTxt=" + name + "1 tap:top.changeBtn" + yes);
    go("type:top.teamNameNewTxt=" + name + " tap:top.changeBtn tap:detail.changeBtn" + yes + " tap:changeTeamNameBtn");
    EXPECT_EQ(game.text("countTxt"), "0枚");

    go(back + toClubHouse);
    EXPECT_EQ(game.text("GroundClubHouseMember.teamNameTxt"), name);
    go("tap:teamInfoBtn tap:GroundClubHouseTeamInformation.rightBtn");
    EXPECT_EQ(game.text("GroundClubHouseTeamInformation.nameTxt"), name);
    go("tap:closeBtn" + toHome);
    EXPECT_EQ(game.text("GroundTop.teamNameTxt"), name);
}

} // namespace
