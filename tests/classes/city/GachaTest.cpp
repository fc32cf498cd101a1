#include "classes/city/gacha/GachaKind.h"
#include "tests/harness/Steps.h"

#include <gtest/gtest.h>

namespace {

class GachaTest : public testing::Test {
protected:
    GachaTest()
    {
        game.logIn();
        go("tap:SoccerMenu.cityBtn");
    }

    void go(const QString& steps) { takeSteps(game, steps.split(' ')); }
    qint64 balance(const GachaKind& kind) const
    {
        return game.server.payload(kind.machine.infoCommand)["player"][kind.balanceKey].integer();
    }

    Game game;
};

TEST_F(GachaTest, EveryKindChargesOnceHoweverFastOneTaps)
{
    go("tap:gachaBtn");
    for (const GachaKind& kind : gachaKinds()) {
        SCOPED_TRACE(kind.button.toStdString());
        const qint64 left = balance(kind) - (kind.takesMoney() ? 200 : 1);
        go("tap:" + kind.button + " tap:gacha1Btn");
        const QPointF button = game.pointOn("confirm.gachaBtn");
        game.tapAt(button);
        game.tapAt(button);
        go("until:CityGachaPull.display tap:568,320 tap:gacha1Btn");
        EXPECT_EQ(game.server.callsOf(kind.one.command).size(), 1u);
        EXPECT_EQ(game.text("confirm.moneyTxt"), QString::number(left) + (kind.takesMoney() ? "QN$" : "枚"));
        go("tap:CityGachaDetail.closeBtn");
    }
}

TEST_F(GachaTest, AnExchangeTakesASetAndGivesItsReward)
{
    const GachaKind& skillTickets = gachaKinds()[1];
    const qint64 tickets = balance(skillTickets);
    go("tap:exchangeBtn tap:itemExchangeBtn tap:960,188");
    EXPECT_EQ(game.text("setCountTxt"), "2");
    go("tap:678,357 tap:button1 tap:button1");
    EXPECT_EQ(game.text("setCountTxt"), "1");
    EXPECT_EQ(balance(skillTickets), tickets + 1);
}

} // namespace
