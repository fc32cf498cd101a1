#include "classes/common/player/PlayerPanel.h"
#include "runtime/Library.h"
#include "tests/harness/Game.h"

#include <gtest/gtest.h>

TEST(PlayerPanelTest, showsOnePlayerAfterAnother)
{
    Game game{Game::usedDevice()};
    game.logIn();
    Value player = game.server.payload("DOZID.writeLogin")["players"][0];
    for (const char* symbol : {"PlayerPanel", "LargePlayerPanel"}) {
        SCOPED_TRACE(symbol);
        const Ref<PlayerPanel> panel = create<PlayerPanel>(symbol);
        game.runtime.stage->addChild(panel);
        const Clip& posBox = panel->part<>("main.posBox");
        const Clip& charaBox = panel->part<>("main.charaBox");
        player.set("position", "10");
        panel->init(player);
        EXPECT_EQ(game.text("main.nameTxt"), player["name"].text());
        EXPECT_EQ(game.text("statusMc.dfTxt"), convertStatusValue(onConvertStatus(10, player["status"]).df));
        EXPECT_TRUE(game.shows("main.posBox.Position10"));
        EXPECT_EQ(charaBox.width(), 0);

        int built = 0;
        panel->loadAvatar({panel.get(), [&] { ++built; }});
        game.wait(1s);
        EXPECT_EQ(built, 1);
        EXPECT_GT(charaBox.width(), 0);

        int taps = 0;
        EXPECT_FALSE(game.reachablePoint(panel->part<>("main")));
        panel->onExecute({panel.get(), [&] { ++taps; }}, {.x = 20});
        game.drag("main", 30, 0);
        game.tap("main");
        EXPECT_EQ(taps, 1);

        panel->init({{"position", 99}});
        EXPECT_EQ(posBox.childCount(), 0);
        EXPECT_EQ(charaBox.width(), 0);
        panel->removeFromParent();
    }
}
