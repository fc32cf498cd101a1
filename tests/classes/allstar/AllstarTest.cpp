#include "social/SocialInfo.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class AllstarTest : public testing::Test {
protected:
    AllstarTest() { go("situation:all-star login"); }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }

    QString shown(const QString& parts) const
    {
        QStringList names = parts.split(' ');
        names.removeIf([this](const QString& name) { return !game.shows(name); });
        return names.join(' ');
    }

    Game game{Game::usedDevice()};
};

TEST_F(AllstarTest, thePhaseChoosesTheCountdownAndTheButtons)
{
    const struct {
        int progress;
        const char* rest;
        const char* buttons;
    } cases[] = {
        {0, "スタメン発表まで\n残り-2分", "dataBtn aidBtn1 aidBtn2"},
        {10, "試合開始まで\n残り10分", "dataBtn aidBtn1 aidBtn2"},
        {30, "試合開始まで\n残り60分", "dataBtn"},
        {40, "", "dataBtn"},
        {50, "", "resultBtn"},
    };
    for (const auto& [progress, rest, buttons] : cases) {
        const qint64 now = SocialInfo::instance().currentTime / 1000;
        game.server.reply("DOZID.readAllstarTopInfo",
            {{"progress", progress}, {"stamem_fix_date_utf", now - 150}, {"first_date_utf", now + 630},
                {"second_date_utf", now + 3630}});
        go("scene:allstar");
        EXPECT_EQ(game.text("restTxt"), rest);
        EXPECT_EQ(shown("dataBtn resultBtn aidBtn1 aidBtn2 myMovieBtn"), buttons);
        go("tap:AllstarTop.returnBtn");
    }
}

TEST_F(AllstarTest, aCheerRaisesTheMeterOfItsSide)
{
    go("scene:allstar");
    EXPECT_EQ(game.text("meter2.countTxt"), "2870人");
    EXPECT_EQ(game.part("meter2.box").childCount(), 87 + 2);
    go("tap:aidBtn2 tap:AlertBox.button1 tap:AlertBox.button1");
    EXPECT_EQ(game.text("meter1.countTxt"), "3542人");
    EXPECT_EQ(game.text("meter2.countTxt"), "2871人");
    EXPECT_EQ(game.part("meter2.box").childCount(), 88 + 2);
}

TEST_F(AllstarTest, aThousandCheersTurnTheBarsIntoABeast)
{
    for (const auto& [count, pieces] : {std::pair{0, 0}, {999, 100}, {1000, 1}, {1001, 1 + 1}}) {
        go(QString("set:readAllstarTopInfo.teams.0.cheer_count=%1 scene:allstar").arg(count));
        EXPECT_EQ(game.part("meter1.box").childCount(), pieces) << count;
        go("tap:AllstarTop.returnBtn");
    }
}

TEST_F(AllstarTest, onlyMembersHaveTheDoorsAndTheYellWaitsForHalfTime)
{
    const QString doors = "teamBoardBtn positioningBtn strategyBtn AllstarTeam.aidBtn";
    go("scene:allstar tap:settingBtn1");
    EXPECT_EQ(shown(doors), "teamBoardBtn positioningBtn strategyBtn");
    go("scene:ground situation:all-star-half-time scene:allstar tap:settingBtn1");
    EXPECT_EQ(shown(doors), doors);
    go("tap:AllstarTeam.returnBtn tap:settingBtn2");
    EXPECT_EQ(shown(doors), "");
}

} // namespace
