#include "classes/common/abroad/AbroadGauge.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

TEST(AbroadGaugeTest, risesFasterAndFallsSlowerFrameByFrame)
{
    const std::pair<double, double> frames[] = {
        {100, 0.02}, {100, 0.06}, {5000, 0.26}, {1, 0.46}, {1, 0.66}, {1, 0.86}, {1, 1}, // at most 0.2 a frame
        {90, 0.9}, {400, 0.88}, {100, 0.88}, {1, 0.82}, {50, 0.77},                      // after a stall it speeds up
    };
    AbroadGauge gauge;
    for (const auto& [milliseconds, value] : frames) {
        gauge.advance(milliseconds);
        EXPECT_NEAR(gauge.value(), value, 1e-9);
    }
    for (int i = 0; i < 16; ++i)
        gauge.advance(0);
    EXPECT_EQ(gauge.value(), 0);
    gauge.advance(100);
    EXPECT_NEAR(gauge.value(), 0.02, 1e-9);
}

TEST(AbroadGaugeTest, aGainLiesBetweenTenAndTheFigureAndIsNudgedTheWayTheGaugeGoes)
{
    AbroadGauge gauge;
    EXPECT_EQ(gauge.take(90, 0.9), 10);
    gauge.advance(625);
    EXPECT_EQ(gauge.take(14, 0), 11); // a half is rounded up
    EXPECT_EQ(gauge.take(8010, 0.5), 1040);
    while (gauge.value() < 1)
        gauge.advance(1000);
    EXPECT_EQ(gauge.take(90, 0), 90);
    EXPECT_EQ(gauge.take(1010, 0.5), 980);
}

class AbroadTest : public testing::Test {
protected:
    void take(const QString& steps) { takeSteps(game, steps.split(' ')); }
    std::vector<Value> writes() const { return game.server.callsOf("DOZID.writeAbroad"); }

    Game game{Game::usedDevice()};
};

TEST_F(AbroadTest, howeverFastOnePressesOneTripIsBookedWithTheGainsOnShow)
{
    take("road:abroad/game");
    game.server.silence("DOZID.writeAbroad");
    const QPointF button = game.pointOn("tapBtn");
    for (int i = 0; i < 7; ++i) {
        game.runtime.pointer.press(button);
        game.runtime.pointer.release(button);
        game.runtime.runFrame();
    }
    game.wait(2s);
    ASSERT_EQ(writes().size(), 1);
    EXPECT_EQ(writes()[0]["gid"].integer(), 902);
    for (const char* area : {"basic", "offense", "defense", "mental"})
        EXPECT_EQ(game.text(QString("%1Txt2").arg(area)), "+" + writes()[0]["values"][area].text());
}

TEST_F(AbroadTest, thePlayerComesBackStrongerAndWithATicketLess)
{
    take("road:abroad/result");
    for (const auto& [index, area] :
        {std::pair{"literacy", "basic"}, {"of", "offense"}, {"df", "defense"}, {"mental", "mental"}}) {
        const auto shown = [&](int n) { return game.text(QString("AbroadResult.%1Txt%2").arg(index).arg(n)).toInt(); };
        EXPECT_EQ(shown(2) - shown(1), writes().at(0)["values"][area].integer()) << area;
    }
    EXPECT_FALSE(game.shows("ofMax"));
    take("tap:AbroadResult.returnBtn tap:abroadBtn");
    EXPECT_EQ(game.text("countTxt"), "1枚");
}

TEST_F(AbroadTest, aFailedBookingLeavesStudyAbroadAndIsNotSentAgain)
{
    take("fail:writeAbroad=refused road:abroad/result tap:AlertBox.button1 wait:2");
    EXPECT_EQ(writes().size(), 1);
    EXPECT_TRUE(game.reaches("missionBtn"));
    EXPECT_TRUE(game.reaches("SoccerMenu.groundBtn"));
    EXPECT_EQ(SocialSound::instance().soundNum(), "clubhouse");
}

TEST_F(AbroadTest, theReturnButtonGoesBackOneStepAtATime)
{
    take("road:abroad/detail tap:SoccerMenu.returnBtn");
    EXPECT_TRUE(game.reaches("AbroadEntry"));
    take("tap:SoccerMenu.returnBtn");
    EXPECT_TRUE(game.reaches("missionBtn"));
}
