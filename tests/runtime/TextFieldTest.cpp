#include "runtime/TextField.h"
#include "desktop/Window.h"
#include "runtime/Runtime.h"

#include <gmock/gmock.h>

#include <QApplication>
#include <QInputMethodEvent>
#include <QKeyEvent>
#include <QLineEdit>
#include <QPlainTextEdit>

namespace {

struct RecordingKeyboard : Keyboard {
    void open(TextField* field) override { log.append("open " + field->name()); }
    void close() override { log.append("close"); }
    QStringList log;
};

class TextFieldTest : public testing::Test {
protected:
    static Ref<TextField> field(const TextStyle& style, double width = 200, double height = 100)
    {
        return make<TextField>(style, QRectF(0, 0, width, height));
    }

    // Returns the first and the last column that have a pixel of about this colour.
    static std::pair<int, int> columns(const TextField& field, QColor color)
    {
        const QImage image = field.snapshot({400, 100});
        std::pair found(-1, -1);
        for (int x = 0; x < image.width(); ++x) {
            for (int y = 0; y < image.height(); ++y) {
                const QColor pixel = image.pixelColor(x, y);
                if (pixel.alpha() < 200
                    || std::abs(pixel.red() - color.red()) + std::abs(pixel.blue() - color.blue()) > 60)
                    continue;
                found = {found.first < 0 ? x : found.first, x};
            }
        }
        return found;
    }

    Runtime runtime;
    struct Screen : Object {};
    const Ref<Object> screen = make<Screen>();
};

TEST_F(TextFieldTest, aCentredTextBreaksAfterAPhraseOrEvenly)
{
    const QString texts[] = {
        "しばらく操作が行われなかったため、\nグラウンドに戻ります。",
        "失敗しました。\n通信環境の良いところでもう一度お試しください。",
        "あ、このチームにはもう新しい\n選手を登録することができません。",
        "あいうえおかきくけこさしすせ\nそたちつてとなにぬねのはひふ",
    };
    const TextStyle style{.align = TextStyle::Align::Center, .wrapped = true};
    for (const QString& text : texts) {
        const Ref<TextField> byHand = field(style, 640, 200);
        const Ref<TextField> byItself = field(style, 640, 200);
        byHand->setText("はじめに\n" + text + "\nおわりに");
        byItself->setText("はじめに\n" + QString(text).remove('\n') + "\nおわりに");
        EXPECT_TRUE(byItself->snapshot({640, 200}) == byHand->snapshot({640, 200})) << qPrintable(text);
    }
}

TEST_F(TextFieldTest, wrapsAndGrowsAtOnce)
{
    const Ref<TextField> text = field({.wrapped = true});
    text->setText("あ");
    const double line = text->textHeight();
    text->setText(QString("あ").repeated(20)); // 24 units each
    EXPECT_NEAR(text->textHeight(), 3 * line, 2);
    EXPECT_LE(text->textWidth(), 200);
    EXPECT_EQ(text->height(), 100);
    text->setGrowing(true);
    EXPECT_NEAR(text->height(), 3 * line, 2);
    text->setText(text->text() + "\nい\r\nう");
    EXPECT_NEAR(text->height(), 5 * line, 2);
    text->setWidth(480);
    EXPECT_NEAR(text->height(), 3 * line, 2);

    using Align = TextStyle::Align;
    for (const auto& [align, left] :
        std::initializer_list<std::pair<Align, double>>{{Align::Left, 0}, {Align::Center, -50}, {Align::Right, -100}}) {
        const Ref<TextField> label = field({.align = align});
        label->setText("一二三四五");
        const double width = label->textWidth();
        label->setText("");
        label->setGrowing(true);
        label->setText("一二三四五");
        EXPECT_DOUBLE_EQ(label->width(), width);
        EXPECT_DOUBLE_EQ(label->bounds().left(), (200 - width) * TextStyle::share(align)) << left;
    }
}

TEST_F(TextFieldTest, itsSizeIsThatOfItsBox)
{
    const Ref<TextField> text = field({.align = TextStyle::Align::Right}, 300);
    text->setScale(0.5);
    text->setText("試合");
    const double letters = text->textWidth();
    EXPECT_EQ(text->width(), 150);
    text->setWidth(100);
    EXPECT_EQ(text->scaleX(), 0.5);
    EXPECT_EQ(text->width(), 100);
    EXPECT_EQ(text->textWidth(), letters);
    const auto [first, last] = columns(*text, Qt::black);
    EXPECT_NEAR(last, 200, 4);
    EXPECT_NEAR(last - first, letters, 6);

    text->setWidth(15); // 30 units for two letters
    const auto [from, to] = columns(*text, Qt::black);
    EXPECT_GE(from, 0);
    EXPECT_LE(to, 32); // narrower, but all there
    EXPECT_EQ(text->textWidth(), letters);
}

TEST_F(TextFieldTest, whatIsTooLongIsSetSmallerAndThenEnds)
{
    const struct {
        int letters; // 24 units each
        bool wrapped;
        bool fits;
        int shown;
    } cases[] = {
        {30, true, true, 30},    // three lines
        {36, true, false, 36},   // smaller
        {500, true, false, 36},  // with "…"
        {16, false, true, 16},   // narrower
        {500, false, false, 16}, // with "…"
    };
    for (const TextStyle::Align align : {TextStyle::Align::Left, TextStyle::Align::Center}) {
        for (const auto& [letters, wrapped, fits, shown] : cases) {
            SCOPED_TRACE(letters);
            const Ref<TextField> text = field({.align = align, .wrapped = wrapped}, 241, 100);
            text->setText(QString("あ").repeated(letters));
            EXPECT_EQ(text->fits(), fits);
            EXPECT_NEAR(text->shownLength(), shown, 1);
            EXPECT_LT(text->textHeight(), 110);
            EXPECT_EQ(text->text().size(), letters);
            text->setGrowing(true);
            EXPECT_EQ(text->shownLength(), letters);
        }
    }
}

TEST_F(TextFieldTest, coloursRangesOfSixteenBitUnits)
{
    const struct {
        const char* text;
        int from, to;
        double start, end; // of the coloured range, in letters from the left
    } cases[] = {
        {"一二三四", 1, 3, 1, 3},
        {"😀二三四", 2, 3, 1, 2},
        {"一\r\n二三四", 4, 5, 1, 2},
        {"一二三四", 2, 99, 2, 4},
    };
    for (const auto& [content, from, to, start, end] : cases) {
        const Ref<TextField> text = field({});
        text->setText(content);
        text->setColor(Qt::red, from, to);
        text->setUnderline(from, to); // as wide as the letters
        const auto [first, last] = columns(*text, Qt::red);
        EXPECT_NEAR(first, start * 24, 5) << content;
        EXPECT_NEAR(last, end * 24, 5) << content;
        text->setColor(Qt::blue);
        EXPECT_EQ(columns(*text, Qt::red).first, -1);
        EXPECT_GE(columns(*text, Qt::blue).first, 0);
        text->setColor(Qt::red, from, to);
        text->setText("後");
        EXPECT_EQ(columns(*text, Qt::red).first, -1);
        EXPECT_GE(columns(*text, Qt::blue).first, 0);
    }
}

TEST_F(TextFieldTest, linesAreAlignedToEachOther)
{
    const Ref<TextField> text = field({.align = TextStyle::Align::Right});
    text->setText("一二三四\n五");
    text->setColor(Qt::red, 5, 6);
    EXPECT_NEAR(columns(*text, Qt::red).second, 200, 4);
}

TEST_F(TextFieldTest, outlineSurroundsTheLetters)
{
    const Ref<TextField> text = field({.color = Qt::white, .outline = Qt::blue, .outlineWidth = 4});
    text->setText("口");
    text->setX(10);
    const auto [first, last] = columns(*text, Qt::blue);
    const auto [from, to] = columns(*text, Qt::white);
    EXPECT_NEAR(to + 4, last, 2);
    EXPECT_LE(first, from);
}

TEST_F(TextFieldTest, takesWhatTheUserTypes)
{
    const Ref<TextField> line = field({});
    int changes = 0;
    line->on(Event::TextChanged, {screen.get(), [&] { ++changes; }});
    line->setText("set by code");
    EXPECT_EQ(changes, 0);
    const struct {
        const char *allowed, *typed, *taken;
        int maxLength;
    } cases[] = {
        {"", "日本\n語", "日本語", 0}, {"", "日本語です", "日本語", 3}, {"", "日本代表語", "日語", 2}, // the end stays
        {"", "日😀", "日", 2},                                              // never half a surrogate pair
        {"0123456789", "aあ1２", "12", 0}, {"0123456789", "12c", "12", 0}, // nothing new
    };
    for (const auto& [allowed, typed, taken, maxLength] : cases) {
        line->setAllowed(allowed);
        line->setMaxLength(maxLength);
        line->type(typed);
        EXPECT_EQ(line->text(), taken);
    }
    EXPECT_EQ(changes, 4); // two inputs changed nothing
}

TEST_F(TextFieldTest, aPageTakesWhatItCanShowOrShowsItsEnd)
{
    const Ref<TextField> page = field({.wrapped = true}, 200, 80), end = field({.wrapped = true}, 200, 80);
    page->setInput(true);
    page->type("一\n二\n三\n四");
    end->setText("三\n四");
    EXPECT_TRUE(page->snapshot({200, 80}) == end->snapshot({200, 80}));

    page->setMaxLength(50);
    page->setText("一\n二");
    for (const char* threeLines : {"一\n三\n二", "一\n二\n"}) {
        page->type(threeLines);
        EXPECT_EQ(page->text(), "一\n二");
    }
    page->setText("一\n二\n三四"); // too long, but accepted before
    const QImage beginning = page->snapshot({200, 80});
    page->setStyle({.centered = true, .wrapped = true});
    EXPECT_TRUE(page->snapshot({200, 80}) == beginning);
    page->type("一\n二\n三");
    EXPECT_EQ(page->text(), "一\n二\n三");
}

TEST_F(TextFieldTest, aTouchOpensAndClosesTheKeyboard)
{
    const Ref<RecordingKeyboard> keyboard = make<RecordingKeyboard>();
    runtime.keyboard = keyboard;
    const Ref<TextField> name = field({}), comment = field({});
    comment->setY(200);
    for (TextField* input : {name.get(), comment.get()}) {
        input->setInput(true);
        input->setName(input == name ? "name" : "comment");
        input->on(Event::KeyboardOpened, {screen.get(), [&] { keyboard->log.append("opened"); }});
        input->on(Event::KeyboardClosed, {screen.get(), [&] { keyboard->log.append("closed"); }});
        runtime.stage->addChild(input);
    }
    const auto logOf = [&](const std::function<void()>& act) {
        act();
        return std::exchange(keyboard->log, {}).join(' ');
    };
    const auto tap = [&](QPointF position) {
        runtime.pointer.press(position);
        runtime.pointer.release(position);
    };
    EXPECT_EQ(logOf([&] { tap({10, 10}); }), "opened open name");
    EXPECT_EQ(logOf([&] { tap({10, 210}); }), "close closed opened open comment");
    EXPECT_EQ(logOf([&] { tap({500, 500}); }), "close closed");
    EXPECT_EQ(logOf([&] { name->openKeyboard(); }), "opened open name");
    EXPECT_EQ(logOf([&] { runtime.stage->removeChildren(); }), "close closed");
}

TEST_F(TextFieldTest, japaneseIsComposedInAnEditorOverTheField)
{
    Window window(runtime);
    window.resize(stageWidth, stageHeight);
    window.show();
    const Ref<TextField> name = field({});
    name->setInput(true);
    name->setMaxLength(4);
    name->setPosition(100, 50);
    runtime.stage->addChild(name);
    name->openKeyboard();
    QLineEdit* const editor = window.findChild<QLineEdit*>();
    ASSERT_TRUE(editor);
    EXPECT_EQ(editor->geometry(), QRect(100, 57, 200, 86)); // the frame stays in sight

    QInputMethodEvent composing("にほん", {});
    QApplication::sendEvent(editor, &composing);
    EXPECT_EQ(name->text(), "");
    window.resize(2 * stageWidth, 2 * stageHeight);
    QApplication::processEvents();
    EXPECT_EQ(editor->geometry(), QRect(200, 114, 400, 172));

    QInputMethodEvent chosen;
    chosen.setCommitString("日本代表戦");
    QApplication::sendEvent(editor, &chosen);
    EXPECT_EQ(name->text(), "日本代表");
    EXPECT_EQ(editor->text(), "日本代表");
}

TEST_F(TextFieldTest, typingGoesOnAtTheEndAndWithTabInTheNextField)
{
    Window window(runtime);
    window.show();
    const Ref<TextField> draft = field({.wrapped = true}), code = field({});
    code->setY(200);
    code->setAllowed("ab");
    for (TextField* input : {draft.get(), code.get()}) {
        input->setInput(true);
        runtime.stage->addChild(input);
    }
    const auto press = [](QWidget* editor, int key, const QString& text) {
        QKeyEvent event(QEvent::KeyPress, key, Qt::NoModifier, text);
        QApplication::sendEvent(editor, &event);
    };
    draft->setText("書いた");
    draft->openKeyboard();
    press(window.findChild<QPlainTextEdit*>(), Qt::Key_A, "a");
    EXPECT_EQ(draft->text(), "書いたa");

    press(window.findChild<QPlainTextEdit*>(), Qt::Key_Tab, "\t");
    QLineEdit* const line = window.findChild<QLineEdit*>();
    ASSERT_TRUE(line);
    EXPECT_FALSE(line->testAttribute(Qt::WA_InputMethodEnabled)) << "it would compose what the field refuses";
    press(line, Qt::Key_B, "b");
    EXPECT_EQ(code->text(), "b");
    press(line, Qt::Key_Tab, "\t");
    EXPECT_EQ(draft->text(), "書いたa");
    EXPECT_FALSE(line->isVisible());
}

} // namespace
