// The window of the game: shows the stage as large as it fits, passes touches to the pointer and runs the frames.
#pragma once

#include "desktop/FieldEditor.h"
#include "runtime/StagePicture.h"

#include <QElapsedTimer>
#include <QTimer>
#include <QWidget>

class Window : public QWidget {
public:
    explicit Window(Runtime& runtime);

protected:
    void paintEvent(QPaintEvent* event) override;
    void resizeEvent(QResizeEvent*) override { _fieldEditor->place(); }
    void mousePressEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void wheelEvent(QWheelEvent* event) override;
    void keyPressEvent(QKeyEvent* event) override;
    void closeEvent(QCloseEvent*) override { setActive(false); }
    bool focusNextPrevChild(bool next) override { return _fieldEditor->openNext(next); } // Tab in an editor

private:
    void keepTime();
    QRegion drawStage(); // returns the part of the window that has changed
    void setActive(bool active);
    void tell(Event::Type type);
    double scale() const; // window units for a unit of the stage
    QRectF stageArea() const;
    QSize stagePixels() const;
    QPointF onStage(QPointF inWindow) const;

    Runtime& _runtime;
    const Ref<FieldEditor> _fieldEditor;
    StagePicture _picture;
    QTimer _timer;
    QElapsedTimer _sinceStart;
    qint64 _framesRun = 0;
    bool _active = true;
};
