// The keyboard of a desktop: a Qt text editor laid over the input field, so that Japanese input, selection and the
// clipboard work as everywhere else.
#pragma once

#include "runtime/Runtime.h"

#include <QPointer>

#include <functional>

class QWidget;

class FieldEditor : public Keyboard {
public:
    // `placeOf` returns where a rectangle of the stage lies in the window.
    FieldEditor(QWidget* window, std::function<QRect(const QRectF&)> placeOf);

    void open(TextField* field) override;
    void close() override;
    void place(); // moves the editor to its field, after the window or the text has changed

    // Moves to the next field that can be reached, or to the one before. Returns false if no field is being edited.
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
