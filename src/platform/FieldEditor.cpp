#include "platform/FieldEditor.h"

#include "runtime/TextField.h"

#include <QApplication>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QShortcut>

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

    const QRect place = _placeOf(field->stageMatrix().mapRect(field->bounds()));
    const double scale = place.height() / std::max(1.0, field->bounds().height());
    QFont font(Runtime::instance().fontFamily);
    font.setPixelSize(std::max(1, int(field->style().size * scale)));
    font.setWeight(QFont::Weight(field->style().weight));
    _editor->setFont(font);
    _editor->setStyleSheet(
        QStringLiteral("background: white; border: none; padding: 0; color: %1").arg(field->style().color.name()));
    _editor->setGeometry(place);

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
    const bool centered = field->style().align == TextStyle::Align::Center;
    line->setAlignment(centered ? Qt::AlignCenter : Qt::AlignLeft | Qt::AlignVCenter);
    QObject::connect(line, &QLineEdit::textEdited, line,
        [this, line](const QString& text) { take(text, [line](const QString& taken) { line->setText(taken); }); });
    QObject::connect(line, &QLineEdit::returnPressed, line, [this] { Runtime::instance().closeKeyboard(_field); });
    return line;
}

QWidget* FieldEditor::makePage(TextField* field)
{
    auto* page = new QPlainTextEdit(field->text(), _window);
    QObject::connect(page, &QPlainTextEdit::textChanged, page, [this, page] {
        take(page->toPlainText(), [page](const QString& taken) {
            page->setPlainText(taken);
            page->moveCursor(QTextCursor::End);
        });
    });
    return page;
}
