// The keyboard of a desktop: an editor of the system's own laid over the field that is typed into, so that Japanese
// input, selection and the clipboard work as everywhere else.
#pragma once

#include "runtime/Runtime.h"

#include <QPointer>

#include <functional>

class QWidget;

class FieldEditor : public Keyboard {
public:
    // `placeOf` tells where a rectangle of the stage lies in the window.
    FieldEditor(QWidget* window, std::function<QRect(const QRectF&)> placeOf);

    void open(TextField* field) override;
    void close() override;
    void place(); // where the field is, after the window or the text has changed

    // To the next field that can be reached, or the one before. False where none is typed into.
    bool openNext(bool forward);

private:
    void take(const QString& text, const std::function<void(const QString&)>& putBack);
    QWidget* makeLine(TextField* field);
    QWidget* makePage(TextField* field);

    QWidget* _window;
    std::function<QRect(const QRectF&)> _placeOf;
    Weak<TextField> _field;
    QPointer<QWidget> _editor;
};
