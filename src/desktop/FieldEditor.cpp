#include "desktop/FieldEditor.h"

#include "runtime/TextField.h"

#include <QApplication>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QShortcut>

#include <cmath>

namespace {

constexpr int lineMargin = 2; // that a QLineEdit always leaves at both ends; the field has none

Qt::Alignment alignmentOf(const TextStyle& style)
{
    switch (style.align) {
    case TextStyle::Align::Center: return Qt::AlignHCenter;
    case TextStyle::Align::Right: return Qt::AlignRight;
    default: return Qt::AlignLeft;
    }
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

    _editor->setStyleSheet(
        QString("background: white; border: none; padding: 0; color: %1").arg(field->style().color.name()));
    _editor->setContextMenuPolicy(Qt::NoContextMenu); // the toolkit's is in English
    place();

    // Leaving the editor by whatever way closes the keyboard.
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
    _editor = nullptr; // hiding moves the focus, which would close a second time
    editor->hide();
    editor->deleteLater();
    _window->setFocus();
}

void FieldEditor::place()
{
    const Ref<TextField> field(_field.get());
    if (!field || !_editor)
        return;
    const QRect area = _placeOf(field->stageMatrix().mapRect(field->bounds()));
    const double scale = area.height() / std::max(1.0, field->bounds().height());
    QFont font(Runtime::instance().fontFamily);
    font.setPixelSize(std::max(1, int(std::lround(field->style().size * scale))));
    font.setWeight(QFont::Weight(field->style().weight));
    _editor->setFont(font);
    _editor->setGeometry(area);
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
    line->setAlignment(alignmentOf(field->style()) | Qt::AlignVCenter);
    if (field->maxLength() > 0)
        line->setMaxLength(field->maxLength()); // what is typed in the middle must not push out the end
    QObject::connect(line, &QLineEdit::textEdited, line,
        [this, line](const QString& text) { take(text, [line](const QString& taken) { line->setText(taken); }); });
    QObject::connect(line, &QLineEdit::returnPressed, line, [this] { Runtime::instance().closeKeyboard(_field); });
    return line;
}

QWidget* FieldEditor::makePage(TextField* field)
{
    auto* page = new QPlainTextEdit(field->text(), _window);
    page->document()->setDocumentMargin(0);
    page->setVerticalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    QObject::connect(page, &QPlainTextEdit::textChanged, page, [this, page] {
        take(page->toPlainText(), [page](const QString& taken) {
            page->setPlainText(taken);
            page->moveCursor(QTextCursor::End);
        });
    });
    return page;
}
