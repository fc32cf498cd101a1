#include "desktop/FieldEditor.h"

#include "runtime/EnterKey.h"
#include "runtime/TextField.h"

#include <QApplication>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QShortcut>
#include <QTextBlock>

#include <algorithm>
#include <cmath>

namespace {

constexpr int lineMargin = 2;   // that a QLineEdit always leaves at both ends; the field has none
constexpr double frameEdge = 7; // a line's field may be as high as the frame drawn around it

Qt::Alignment alignmentOf(const TextStyle& style)
{
    switch (style.align) {
    case TextStyle::Align::Center: return Qt::AlignHCenter;
    case TextStyle::Align::Right: return Qt::AlignRight;
    default: return Qt::AlignLeft;
    }
}

QString composedIn(const QPlainTextEdit& page)
{
    return page.textCursor().block().layout()->preeditAreaText();
}

// The text of the page, including the characters that are still being composed.
QString textOf(const QPlainTextEdit& page)
{
    return page.toPlainText().insert(page.textCursor().position(), composedIn(page));
}

double heightOf(const QPlainTextEdit& page, const TextField& field)
{
    const Ref<TextField> shown = make<TextField>(field.style(), field.bounds());
    shown->setInput(true); // otherwise a long text would be set smaller
    shown->setText(textOf(page));
    return shown->textHeight();
}

// Collects the input fields that the user can reach, in drawing order.
void findReachable(DisplayObject* object, std::vector<Ref<TextField>>& fields)
{
    TextField* const field = dynamic_cast<TextField*>(object);
    if (field && field->input() && Runtime::instance().stage->hit(field->toStage(field->bounds().center())) == field)
        fields.emplace_back(field);
    const Container* const container = dynamic_cast<Container*>(object);
    for (int i = 0; container && i < container->childCount(); ++i)
        findReachable(container->childAt(i), fields);
}

} // namespace

FieldEditor::FieldEditor(QWidget* window, std::function<QRect(const QRectF&)> placeOf)
    : _window(window),
      _placeOf(std::move(placeOf))
{
}

void FieldEditor::open(TextField* field)
{
    close();
    _field = field;
    _editor = field->style().wrapped ? makePage(field) : makeLine(field);

    _editor->setContextMenuPolicy(Qt::NoContextMenu); // the toolkit's menu is in English
    place();

    // Leaving the editor in any way closes the keyboard.
    QObject::connect(qApp, &QApplication::focusChanged, _editor, [this](QWidget* before, QWidget*) {
        if (before == _editor)
            Runtime::instance().closeKeyboard(_field);
    });
    auto* leave = new QShortcut(Qt::Key_Escape, _editor, nullptr, nullptr, Qt::WidgetShortcut);
    QObject::connect(leave, &QShortcut::activated, _editor, [this] { Runtime::instance().closeKeyboard(_field); });
    _editor->show();
    _editor->setFocus();
}

void FieldEditor::close()
{
    if (!_editor)
        return;
    QWidget* const editor = _editor;
    _editor = nullptr; // first: hiding moves the focus, and that calls close() again
    editor->hide();
    editor->deleteLater();
    _window->setFocus();
}

void FieldEditor::place()
{
    const Ref<TextField> field(_field.get());
    if (!field || !_editor)
        return;
    QRectF box = field->bounds();
    if (!field->style().wrapped)
        box.adjust(0, frameEdge, 0, -frameEdge);
    const QRect area = _placeOf(field->stageMatrix().mapRect(box));
    const double scale = area.height() / std::max(1.0, box.height());
    QFont font(Runtime::instance().fontFamily);
    font.setPixelSize(std::max(1, int(std::lround(field->style().size * scale))));
    font.setWeight(QFont::Weight(field->style().weight));
    const auto* const page = qobject_cast<QPlainTextEdit*>(_editor); // Qt centres a single line itself
    const double free = page && field->style().centered ? std::max(0.0, box.height() - heightOf(*page, *field)) : 0;
    _editor->setStyleSheet(QString("background: white; border: none; padding: %1px 0 0 0; color: %2")
                               .arg(std::lround(free / 2 * scale))
                               .arg(field->style().color.name()));
    _editor->setFont(font);
    _editor->setGeometry(area);
}

bool FieldEditor::openNext(bool forward)
{
    if (!_editor)
        return false;
    std::vector<Ref<TextField>> fields;
    findReachable(Runtime::instance().stage, fields);
    if (!forward)
        std::ranges::reverse(fields);
    const auto present = std::ranges::find(fields, _field.get(), &Ref<TextField>::get);
    if (present != fields.end())
        (present + 1 == fields.end() ? fields.front() : present[1])->openKeyboard();
    return true;
}

// The field may refuse characters; the editor then shows what was accepted.
void FieldEditor::take(const QString& text, const std::function<void(const QString&)>& putBack)
{
    const Ref<TextField> field(_field.get());
    if (!field)
        return;
    field->type(text);
    if (field->text() != text)
        putBack(field->text());
}

QWidget* FieldEditor::makeLine(TextField* field)
{
    auto* line = new QLineEdit(field->text(), _window);
    line->setTextMargins(-lineMargin, 0, -lineMargin, 0);
    line->setAttribute(Qt::WA_InputMethodEnabled, field->allowed().isEmpty()); // kana would all be refused
    line->setAlignment(alignmentOf(field->style()) | Qt::AlignVCenter);
    if (field->maxLength() > 0)
        line->setMaxLength(field->maxLength()); // what is typed in the middle must not push out the end
    QObject::connect(line, &QLineEdit::textEdited, line,
        [this, line](const QString& text) { take(text, [line](const QString& taken) { line->setText(taken); }); });
    QObject::connect(line, &QLineEdit::returnPressed, line, [this] { pressEnter(_field.get()); });
    return line;
}

QWidget* FieldEditor::makePage(TextField* field)
{
    auto* page = new QPlainTextEdit(field->text(), _window);
    page->document()->setDocumentMargin(0);
    page->setVerticalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    page->setHorizontalScrollBarPolicy(Qt::ScrollBarAlwaysOff); // a blank at a line's end may reach beyond the page
    page->setTabChangesFocus(true);
    page->moveCursor(QTextCursor::End);
    QObject::connect(page, &QPlainTextEdit::textChanged, page, [this, page] {
        const QString typed = textOf(*page);
        const qsizetype behind = typed.size() - page->textCursor().position();
        take(typed, [page, behind](const QString& taken) {
            if (!composedIn(*page).isEmpty()) // excess characters are cut when the composition is finished
                return;
            page->setPlainText(taken);
            QTextCursor cursor = page->textCursor();
            cursor.setPosition(int(std::max<qsizetype>(0, taken.size() - behind)));
            page->setTextCursor(cursor);
        });
        place(); // one line more or less moves the others
    });
    return page;
}
