#include "classes/common/clock/ServerClock.h"
#include "tests/classes/common/FamilyTest.h"

using ServerClockTest = FamilyTest;

TEST_F(ServerClockTest, showsTheMinuteWhileItIsOnTheDisplay)
{
    qint64& now = SocialInfo::instance().currentTime;
    now = QDateTime({2030, 1, 7}, {9, 59, 58}).toMSecsSinceEpoch();
    const Ref<ServerClock> clock = create<ServerClock>();
    const auto shown = [&] { return text(clock, "hourTxt") + ':' + text(clock, "minTxt"); };
    runtime.stage->addChild(clock);
    EXPECT_EQ(shown(), "09:59") << "before the first frame";

    runtime.picture(1);
    now += 1999;
    runFrames(1);
    EXPECT_FALSE(runtime.needsDrawing);
    now += 1;
    runFrames(1);
    EXPECT_EQ(shown(), "10:00");

    clock->removeFromParent();
    EXPECT_FALSE(clock->listensTo(Event::Frame));
    now += (5 * 60 + 5) * 60000;
    runtime.stage->addChild(clock);
    EXPECT_EQ(shown(), "15:05");
}
