/*
 * Plays through the rays cup: its top page with the champion and the ad banner, the entry of the
 * user into a team, and the list of matches with covered scores. openCup logs in, changes replies
 * if asked, and opens one of the cups by its button; after that a test goes on with steps. What
 * reached the server is read from its record of calls, what the user sees from the clips.
 */
#include "qn/ui/RowList.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class RaysTest : public testing::Test {
protected:
    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    // The steps in before run after the login and ahead of the scene, so altered replies are in
    // place when it reads them. The default is a real step because an empty text would leave a
    // blank at the start and so an empty step.
    void openCup(const QString& button, const QString& before = "recover")
    {
        game.logIn();
        go(before + " scene:cup tap:raysBtn tap:" + button);
    }
    // Needs at least one call of the command, as back() on an empty list is undefined.
    Value lastCall(const QString& command) const { return game.server.callsOf("DOZID." + command).back(); }

    // The row has to exist already; rows further down are reached by dragging the list first.
    QString score(int i) const
    {
        const Clip& row = *game.part<RowList>("CupRaysContent.box").row(i);
        return row.part<TextField>("goalTxtHome").text() + ':' + row.part<TextField>("goalTxtAway").text();
    }

    Game game{Game::usedDevice()};
};

TEST_F(RaysTest, theTopHidesItsChampionAnewAndKeepsItsWayBackWhenAReadIsRefused)
{
    openCup("aBtn");
    EXPECT_TRUE(game.text("endTimeTxt").endsWith("日：21時00分～23時00分のどこか"));
    EXPECT_FALSE(game.shows("winContinue"));
    go("tap:showChampionBtn");
    EXPECT_EQ(game.text("winContinue.winTxt"), "3");

    // Goes on to a second ranking and back to the first, which must still show its figures without
    // a second read.
    go("tap:rankingBtn tap:successiveRankingBtn tap:SoccerMenu.returnBtn");
    EXPECT_EQ(game.text("CupRaysRanking.winTxt"), "12");
    EXPECT_EQ(game.server.callsOf("DOZID.readRaysChampionTeamBest").size(), 1u);

    // The top is shown again although its read fails: the champion is covered once more and the
    // button for him is back.
    go("fail:readRaysInfo=refused tap:SoccerMenu.returnBtn tap:AlertBox.button1");
    EXPECT_FALSE(game.shows("winContinue"));
    EXPECT_TRUE(game.reaches("showChampionBtn"));
    // One more step back leads to the choice of cups, so the refusal has not cost a page.
    go("tap:SoccerMenu.returnBtn");
    EXPECT_TRUE(game.reaches("bBtn"));
}

TEST_F(RaysTest, theAdBannerLiesOverNoButtonAndIsAwayOnTheLists)
{
    const Ads& ads = SocialInfo::instance().ads();
    const auto expectBeside = [&](const QStringList& buttons) {
        // Leaves just this lambda if there is no banner, which keeps the next line from reading a
        // position that is not there.
        ASSERT_TRUE(ads.banner());
        const QRectF banner(*ads.bx(), *ads.by(), 640, 100);
        for (const QString& name : buttons) {
            const Clip& button = game.part<Clip>(name);
            // The face is the button's box on the stage, 4 smaller on each side, so that a slight
            // touch at the rim is not taken for an overlap.
            const QRectF face = button.bounds().translated(button.toStage({})).adjusted(4, 4, -4, -4);
            EXPECT_FALSE(banner.intersects(face)) << qPrintable(name);
        }
    };
    openCup("aBtn");
    expectBeside({"showChampionBtn", "entry7Btn", "vsMovieBtn", "CupRaysTop.rankingBtn"});
    for (const QString list : {"vsMovieBtn", "CupRaysTop.rankingBtn"}) {
        go("tap:" + list);
        EXPECT_FALSE(ads.banner());
        go("tap:SoccerMenu.returnBtn");
        EXPECT_TRUE(ads.banner());
    }
    go("tap:entry1Btn tap:positionBtn");
    // The positioning lies over the entry page and takes the banner away until it is closed.
    EXPECT_FALSE(ads.banner());
    go("tap:Positioning.closeBtn");
    expectBeside({"CupRaysEntry.skillBtn", "drinkBtn", "CupRaysEntry.entryBtn"});
}

TEST_F(RaysTest, anEndedCupOffersNoEntryWhateverIsScheduled)
{
    // The schedule stays filled; the end of the cup alone has to remove the entries.
    openCup("aBtn", "set:readRaysInfo.is_end=2");
    EXPECT_TRUE(game.shows("endMc"));
    EXPECT_FALSE(game.shows("entry1Btn"));
}

TEST_F(RaysTest, matchesWhoseIdsAreNineApartEachHaveAButton)
{
    // The matches are 9605 and 9606 by default; moving the second to 9614 sets the two nine apart.
    openCup("bBtn", "set:readRaysInfo.schedules.1.mid=9614");
    EXPECT_TRUE(game.reaches("entry2Btn"));
    EXPECT_FALSE(game.shows("entry7Btn"));
    go("tap:entry1Btn");
    EXPECT_EQ(lastCall("readRaysSchedule")["mid"].integer(), 9605);
}

TEST_F(RaysTest, anEntryPutsTheUserIntoTheTeamOfThatCupOnce)
{
    openCup("bBtn");
    // Choosing a position comes before the entry and must use the tid and mid of the match that
    // was tapped.
    go("tap:entry2Btn tap:positionBtn tap:decideBtn");
    EXPECT_EQ(lastCall("readRaysStamem")["tid"].integer(), 8192);
    EXPECT_EQ(lastCall("writeChangeRaysPlayerPosition")["mid"].integer(), 9606);
    go("tap:AlertBox.button1 tap:Positioning.closeBtn");
    // The position alone does not yet put the user on the team sheet.
    EXPECT_NE(game.text("CupRaysEntry.plist5.nameTxt"), "葉山 蓮");

    go("tap:CupRaysEntry.entryBtn tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(lastCall("writeEntryRaysPlayer")["rays_type"].integer(), 2);
    EXPECT_EQ(game.text("CupRaysEntry.plist5.nameTxt"), "葉山 蓮");
    // Sends the arguments of the accepted entry once more, which the server answers with status
    // 68.
    EXPECT_EQ(game.server.perform("DOZID.writeEntryRaysPlayer", lastCall("writeEntryRaysPlayer")).status, 68);

    go("tap:SoccerMenu.returnBtn");
    // The mark for having joined belongs to the second match alone.
    EXPECT_FALSE(game.shows("entry1Btn.join"));
    EXPECT_TRUE(game.shows("entry2Btn.join"));
}

TEST_F(RaysTest, aScoreShowsOnlyWhenAskedForAndOnlyOfAFinishedMatch)
{
    openCup("aBtn");
    // The tap on coordinates opens the result of the first row.
    go("tap:vsMovieBtn tap:1014,189");
    EXPECT_EQ(game.text("lscoreTxt") + ':' + game.text("rscoreTxt"), "1:2");
    go("tap:MatchResultView.closeBtn");
    EXPECT_EQ(score(0), "1:2");
    // Seeing one result leaves the next row covered.
    EXPECT_EQ(score(1), "-:-");

    // Uncovers the list as a whole, then drags it up so that rows 3 and 4 can be read.
    go("tap:resultListBtn drag:CupRaysContent.box=0,-400 wait:2");
    EXPECT_EQ(score(3), "3:1");
    EXPECT_EQ(score(4), "-:-"); // at half time
}

} // namespace
