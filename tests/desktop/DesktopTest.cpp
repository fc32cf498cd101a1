#include "desktop/Desktop.h"

#include <QTemporaryDir>

#include <gtest/gtest.h>

TEST(DesktopTest, anAccountOfAServerMovesIntoTheFolderOfThatServer)
{
    const QTemporaryDir device;
    const QDir local(device.filePath("Game"));
    const auto openWith = [&](const char* file) {
        local.mkpath(".");
        EXPECT_TRUE(QFile(local.filePath(file)).open(QIODevice::WriteOnly));
    };

    openWith("accounts");
    EXPECT_TRUE(folderOfServer(local, "game.example").exists("accounts"));
    EXPECT_FALSE(local.exists());

    openWith("accounts");
    openWith("world.json"); // a local game is played there too
    EXPECT_FALSE(folderOfServer(local, "other.example").exists());
    EXPECT_TRUE(local.exists("accounts"));
}
