#include "desktop/Window.h"

#include "runtime/TextField.h"

#include <QApplication>
#include <QMouseEvent>
#include <QPlainTextEdit>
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

TEST(WindowTest, keepsTheLinesInTheMiddleOfTheirBoxWhileTheyAreEdited)
{
    Runtime runtime;
    Window window(runtime);
    constexpr QRectF box(0, 0, 400, 140);
    const Ref<TextField> field = make<TextField>(TextStyle{.centered = true, .wrapped = true}, box);
    runtime.stage->addChild(field);
    field->setText("上のリーグを目指しましょう。");
    field->openKeyboard();
    QPlainTextEdit* const page = window.findChild<QPlainTextEdit*>();
    ASSERT_TRUE(page);
    const double scale = page->height() / box.height();
    for (const char* text : {"上のリーグを目指しましょう。", "一\n二\n三", ""}) {
        page->setPlainText(text);
        QCoreApplication::sendPostedEvents();
        EXPECT_NEAR(page->viewport()->y(), (box.height() - field->textHeight()) / 2 * scale, 1) << text;
    }
    QInputMethodEvent composing(QString(200, u'あ'), {});
    QCoreApplication::sendEvent(page, &composing);
    QCoreApplication::sendPostedEvents();
    EXPECT_EQ(page->viewport()->y(), 0) << "there is no room for what is being composed";
}

TEST(WindowTest, aFieldHasWhatIsStillBeingComposedAndCutsItOnlyAfterwards)
{
    Runtime runtime;
    Window window(runtime);
    const Ref<TextField> field = make<TextField>(TextStyle{.wrapped = true}, QRectF(0, 0, 400, 140));
    field->setMaxLength(3);
    runtime.stage->addChild(field);
    field->openKeyboard();
    QPlainTextEdit* const page = window.findChild<QPlainTextEdit*>();
    ASSERT_TRUE(page);
    const auto compose = [&](const QString& composed, const QString& finished) {
        QInputMethodEvent event(composed, {});
        event.setCommitString(finished);
        QCoreApplication::sendEvent(page, &event);
    };
    compose("ようぼ", "");
    EXPECT_EQ(field->text(), "ようぼ");
    compose("ようぼう", "");
    EXPECT_EQ(page->toPlainText(), "");
    compose("", "要望");
    EXPECT_EQ(field->text(), "要望");
    compose("です", "");
    compose("", "です");
    EXPECT_EQ(field->text(), "要望で");
    EXPECT_EQ(page->toPlainText(), "要望で");
}
