#include "classes/main/FrameClock.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"
#include "social/SocialSound.h"
#include "tests/harness/Walker.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

class ShellTest : public testing::Test {
protected:
    Value row() const
    {
        Value read;
        const Ref<Clip> reader = make<Clip>();
        info.userTable->read({reader.get(), [&](const Value& row) { read = row; }}, {});
        return read;
    }

    Game game;
    SocialInfo& info = SocialInfo::instance();
};

TEST_F(ShellTest, aNewDeviceLeadsThroughSignUpAndTutorialToTheGround)
{
    EXPECT_FALSE(game.shows("SoccerTitle.accountBtn"));
    game.tap("SoccerTitle.titleMc");
    game.wait(2s);
    game.tap("StartMain.startBtn");
    game.wait(20s);
    for (int page = 0; page < 5; ++page) {
        game.tap("Tutorial.rightBtn");
        game.wait(1s);
    }
    EXPECT_TRUE(game.shows("GroundMain"));
    EXPECT_TRUE(game.shows("SoccerMenu"));
    EXPECT_EQ(row()["tutorial"].integer(), 0);
    EXPECT_EQ(row()["uid"].text(), info.uid);

    game.tap("SoccerMenu.cityBtn");
    EXPECT_TRUE(game.shows("CityMain"));
    info.returnTitle();
    EXPECT_TRUE(game.shows("SoccerTitle.accountBtn"));
    EXPECT_FALSE(game.shows("SoccerMenu"));
    game.tap("SoccerTitle.titleMc");
    game.wait(20s);
    EXPECT_TRUE(game.shows("GroundMain"));
}

TEST_F(ShellTest, aFailedLoginCanBeTriedAgain)
{
    info.changeAccount("local-player", {});
    info.tutorial = 0;
    game.server.fault("DOZID.writeLogin");
    game.tap("SoccerTitle.titleMc");
    game.wait(2s);
    game.tap("AlertBox.button1");
    game.server.recover();
    game.tap("TextMc.retryBtn");
    game.wait(20s);
    EXPECT_TRUE(game.shows("GroundMain"));

    info.returnTitle();
    game.server.refuse("DOZID.writeLogin", "ただいまメンテナンス中です。");
    game.tap("SoccerTitle.titleMc");
    game.wait(1s);
    game.tap("AlertBox.button1");
    EXPECT_TRUE(game.shows("SoccerTitle"));
}

TEST_F(ShellTest, timeGoesOnWhileTheAppIsAway)
{
    constexpr qint64 minute = 60000;
    game.logIn();
    game.wait(1s);
    info.stamina = minute;
    const qint64 before = info.currentTime;
    Clock& clock = game.runtime.clock;

    clock.setDeviceTime(clock.deviceTime() + 3 * minute - 100); // with a frame: just short of being away
    game.wait(1s);
    EXPECT_FALSE(game.shows("AlertBox"));

    clock.setDeviceTime(clock.deviceTime() + 5 * minute);
    game.tap("SoccerMenu.cityBtn");
    EXPECT_EQ(game.text("AlertBox.messageTxt"), "しばらく操作が行われなかったため、グラウンドに戻ります。");
    game.tap("AlertBox.button1");
    EXPECT_TRUE(game.shows("GroundMain"));
    EXPECT_NEAR(double(info.currentTime - before), 8.0 * minute, 5000);

    clock.setDeviceTime(clock.deviceTime() + 1000 * minute);
    game.wait(1s);
    EXPECT_EQ(info.stamina, FrameClock::fullCount);

    info.stage()->tell({Event::Deactivated, info.stage()});
    EXPECT_EQ(row()["stamina"].integer(), FrameClock::fullCount);
    EXPECT_EQ(row()["pretime"].integer(), info.currentTime);
}

TEST_F(ShellTest, theTitleKeepsTheUsersSoundSwitch)
{
    EXPECT_EQ(SocialSound::instance().soundNum(), "top");
    game.tap("SoccerTitle.soundBtn");
    EXPECT_EQ(SocialSound::instance().soundNum(), "");
    EXPECT_EQ(row()["sound"].integer(), 0);
    game.tap("SoccerTitle.soundBtn");
    EXPECT_EQ(SocialSound::instance().soundNum(), "top");
    EXPECT_EQ(row()["sound"].integer(), 1);
}

// What a user without a plan can't break. tools/walk.cpp goes on for longer.
TEST(WalkTest, noWalkEndsOnADeadScreen)
{
    for (const unsigned seed : {1, 2, 3}) {
        SCOPED_TRACE(seed);
        Game game;
        if (seed > 1)
            game.logIn();
        Walker(game, seed).walk(100);
    }
}
