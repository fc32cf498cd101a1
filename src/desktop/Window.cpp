#include "desktop/Window.h"

#include "base/SteadyTime.h"
#include "social/AlertBox.h"

#include <QGuiApplication>
#include <QMouseEvent>
#include <QPainter>
#include <QScreen>
#include <QWindow>

#include <algorithm>

constexpr int mostFramesAtOnce = 8;      // after a standstill the game goes on from where it was
constexpr QMargins rounding(1, 1, 1, 1); // the window's units need not be whole pixels

// A size at which the whole stage is on the screen, with room for the window's frame.
static QSize firstSize(const QScreen& screen)
{
    constexpr double share = 0.9;
    const QSize stage(stageWidth, stageHeight);
    return stage.scaled(stage.boundedTo(screen.availableSize() * share), Qt::KeepAspectRatio);
}

Window::Window(Runtime& runtime)
    : _runtime(runtime),
      _fieldEditor(make<FieldEditor>(this, [this](const QRectF& area) {
          return QRectF(stageArea().topLeft() + area.topLeft() * scale(), area.size() * scale()).toRect();
      }))
{
    setAttribute(Qt::WA_OpaquePaintEvent);
    setFocusPolicy(Qt::StrongFocus);
    setLayoutDirection(Qt::LeftToRight); // keeps an editor over its field in Arabic too
    resize(firstSize(*screen()));
    _runtime.keyboard = _fieldEditor;

    _sinceStart.start();
    _timer.setTimerType(Qt::PreciseTimer);
    _timer.setSingleShot(true);
    connect(&_timer, &QTimer::timeout, this, &Window::keepTime);
    _timer.start(0);

    connect(qApp, &QGuiApplication::applicationStateChanged, this,
        [this](Qt::ApplicationState state) { setActive(state == Qt::ApplicationActive); });
    connect(screen(), &QScreen::orientationChanged, this, [this] { tell(Event::Turned); });
}

void Window::paintEvent(QPaintEvent* event)
{
    if (_picture.image().size() != stagePixels()) // the window is new, or has another size or screen
        drawStage();
    QPainter painter(this);
    const QRectF area(stageArea().topLeft(), QSizeF(stagePixels()) / devicePixelRatioF());
    for (const QRect& border : QRegion(rect()) - (area.toAlignedRect() - rounding))
        painter.fillRect(border, Qt::black);
    for (const QRect& part : event->region()) { // copied faster one by one
        painter.setClipRect(part);
        painter.drawImage(area, _picture.image());
    }
}

void Window::mousePressEvent(QMouseEvent* event)
{
    if (event->button() == Qt::LeftButton)
        _runtime.pointer.press(onStage(event->position()));
}

void Window::mouseMoveEvent(QMouseEvent* event)
{
    _runtime.pointer.move(onStage(event->position()));
}

void Window::mouseReleaseEvent(QMouseEvent* event)
{
    if (event->button() == Qt::LeftButton)
        _runtime.pointer.release(onStage(event->position()));
}

void Window::wheelEvent(QWheelEvent* event)
{
    constexpr double wayOfNotch = 90;
    constexpr double notch = 120; // as Qt counts it
    _runtime.pointer.wheel(onStage(event->position()), -event->angleDelta().toPointF() * (wayOfNotch / notch));
}

void Window::keyPressEvent(QKeyEvent* event)
{
    const Container& overlay = *_runtime.overlay;
    AlertBox* const alert = dynamic_cast<AlertBox*>(overlay.childAt(overlay.childCount() - 1));
    const bool agrees = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
    if (alert && event->isAutoRepeat()) // a key that is held answers one question, not those that follow
        return;
    if (alert && (agrees || event->key() == Qt::Key_Escape))
        alert->answer(agrees);
    else
        QWidget::keyPressEvent(event);
}

void Window::setActive(bool active)
{
    if (std::exchange(_active, active) != active)
        tell(active ? Event::Activated : Event::Deactivated);
}

void Window::tell(Event::Type type)
{
    _runtime.clock.setDeviceTime(steadyTime().toMSecsSinceEpoch()); // perhaps no frame has run for a long time
    _runtime.stage->dispatch({type, _runtime.stage});
}

void Window::keepTime()
{
    const qint64 due = _sinceStart.elapsed() * framesPerSecond / 1000;
    _framesRun = std::max(_framesRun, due - mostFramesAtOnce);
    for (; _framesRun < due; ++_framesRun) {
        _runtime.clock.setDeviceTime(steadyTime().toMSecsSinceEpoch());
        _runtime.runFrame();
    }
    if (_runtime.needsDrawing && windowHandle() && windowHandle()->isExposed())
        update(drawStage());
    const qint64 nextDue = ((_framesRun + 1) * 1000 + framesPerSecond - 1) / framesPerSecond;
    _timer.start(int(std::max<qint64>(nextDue - _sinceStart.elapsed(), 0)));
}

QRegion Window::drawStage()
{
    const double ratio = devicePixelRatioF();
    const QPointF corner = stageArea().topLeft();
    QRegion changed;
    for (const QRectF pixels : _picture.update(_runtime, stagePixels(), scale() * ratio)) {
        const QRectF area(corner + pixels.topLeft() / ratio, pixels.size() / ratio);
        changed += area.toAlignedRect() + rounding;
    }
    return changed;
}

QSize Window::stagePixels() const
{
    return (stageArea().size() * devicePixelRatioF()).toSize();
}

double Window::scale() const
{
    return std::min(width() / double(stageWidth), height() / double(stageHeight));
}

QRectF Window::stageArea() const
{
    const QSizeF size = QSizeF(stageWidth, stageHeight) * scale();
    return {QPointF((width() - size.width()) / 2, (height() - size.height()) / 2), size};
}

QPointF Window::onStage(QPointF inWindow) const
{
    return (inWindow - stageArea().topLeft()) / scale();
}
