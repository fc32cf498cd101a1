#include "desktop/Window.h"

#include <QApplication>
#include <QMouseEvent>
#include <QScopeGuard>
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

TEST(WindowTest, bothHalvesOfADoubleClickAreTold)
{
    Runtime runtime;
    Window window(runtime);
    int presses = 0;
    runtime.stage->on(Event::Press, {runtime.stage.get(), [&](const Event&) { ++presses; }});
    for (const QEvent::Type type :
        {QEvent::MouseButtonPress, QEvent::MouseButtonRelease, QEvent::MouseButtonDblClick}) {
        QMouseEvent event(type, {10, 10}, {10, 10}, Qt::LeftButton, Qt::LeftButton, {});
        QCoreApplication::sendEvent(&window, &event);
    }
    EXPECT_EQ(presses, 2);
}

TEST(WindowTest, hasItsEditorsWhereTheFieldsAreAlsoInArabic)
{
    QApplication::setLayoutDirection(Qt::RightToLeft);
    const auto restore = qScopeGuard([] { QApplication::setLayoutDirection(Qt::LeftToRight); });
    Runtime runtime;
    Window window(runtime);
    EXPECT_EQ(QWidget(&window).layoutDirection(), Qt::LeftToRight);
}
