#include "desktop/Window.h"

#include <QScreen>

#include <gtest/gtest.h>

TEST(WindowTest, opensWithinASmallScreen)
{
    Runtime runtime;
    const Window window(runtime);
    const QSize screen = window.screen()->availableSize();
    ASSERT_LT(screen.width(), stageWidth);
    EXPECT_LE(window.width(), screen.width());
    EXPECT_LT(window.height(), screen.height());
    EXPECT_NEAR(window.width() / double(window.height()), stageWidth / double(stageHeight), 0.01);
}
