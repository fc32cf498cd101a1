#include "qn/ui/RowList.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

TEST(HelpTest, stepsBackToTheListAsItWasAndThenToTheTown)
{
    Game game{Game::usedDevice()};
    takeSteps(game, {"road:help/end"});
    const RowList& list = game.part<RowList>("CityHelpTop.box");
    const double scrolled = list.content->y();
    const QString title = game.text("CityHelpTopList.txt");
    takeSteps(game, {"tap:CityHelpTopList"});
    EXPECT_EQ(game.text("CityHelpContent.titleTxt"), title);
    EXPECT_FALSE(game.shows("CityHelpTop"));

    takeSteps(game, {"drag:CityHelpContent.box=0,150", "tap:CityHelp.returnBtn"});
    EXPECT_FALSE(game.shows("CityHelpContent"));
    EXPECT_EQ(list.content->y(), scrolled);
    takeSteps(game, {"tap:CityHelp.returnBtn"});
    EXPECT_TRUE(game.reaches("helpCenterBtn"));
}

TEST(HelpTest, theHandOverPanelOpensAgainAndGoesWithTheTown)
{
    Game game{Game::usedDevice()};
    takeSteps(game, {"road:city/inherit", "type:inheritIdTxt=mio", "tap:CityInherit.closeBtn", "tap:inheritBtn"});
    EXPECT_TRUE(game.reaches("CityInherit.registBtn"));
    EXPECT_EQ(game.text("CityInherit.inheritIdTxt"), "mio");
    SocialInfo::instance().moveScene("ground");
    game.settle();
    EXPECT_FALSE(game.shows("CityInherit"));
}

} // namespace
