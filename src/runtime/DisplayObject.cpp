#include "runtime/DisplayObject.h"

#include "runtime/Canvas.h"
#include "runtime/Container.h"
#include "runtime/FreshImage.h"
#include "runtime/Runtime.h"

#include <algorithm>
#include <cmath>

QTransform Placement::matrix() const
{
    QTransform matrix = QTransform::fromTranslate(x, y);
    if (rotation != 0)
        matrix.rotate(rotation);
    return matrix.scale(scaleX, scaleY);
}

void DisplayObject::setPosition(double x, double y)
{
    setX(x);
    setY(y);
}

void DisplayObject::setScale(double scale)
{
    setScaleX(scale);
    setScaleY(scale);
}

void DisplayObject::setOpacity(double opacity)
{
    setByCode(&Placement::opacity, std::clamp(opacity, 0.0, 1.0));
}

void DisplayObject::setVisible(bool visible)
{
    if (std::exchange(_visible, visible) != visible)
        changed();
}

void DisplayObject::setWidth(double width)
{
    if (const double content = bounds().width(); content > 0)
        setScaleX(std::copysign(width / content, scaleX())); // a mirrored object stays mirrored
}

void DisplayObject::setHeight(double height)
{
    if (const double content = bounds().height(); content > 0)
        setScaleY(std::copysign(height / content, scaleY()));
}

const QTransform& DisplayObject::matrix() const
{
    if (!_matrixValid) {
        _matrix = _placement.matrix();
        _matrixValid = true;
    }
    return _matrix;
}

QTransform DisplayObject::stageMatrix() const
{
    return _parent ? matrix() * _parent->stageMatrix() : matrix();
}

bool DisplayObject::contains(const DisplayObject* object) const
{
    while (object && object != this)
        object = object->parent();
    return object;
}

void DisplayObject::removeFromParent()
{
    if (_parent)
        _parent->removeChild(this);
}

void DisplayObject::setTouchable(bool self, bool children)
{
    _touchable = self;
    _childrenTouchable = children;
}

void DisplayObject::on(Event::Type type, const Handler<const Event&>& handler)
{
    std::erase_if(_listeners, [](const Listener& listener) { return !listener.handler; });
    const bool known = std::any_of(_listeners.begin(), _listeners.end(),
        [&](const Listener& listener) { return listener.type == type && listener.handler == handler; });
    if (known)
        return;
    if (type == Event::Frame && !listensTo(Event::Frame))
        Runtime::instance().watchFrames(this);
    _listeners.push_back({type, handler, ++_newestListener});
}

void DisplayObject::off(Event::Type type, const Handler<const Event&>& handler)
{
    std::erase_if(
        _listeners, [&](const Listener& listener) { return listener.type == type && listener.handler == handler; });
}

void DisplayObject::off(Event::Type type)
{
    std::erase_if(_listeners, [&](const Listener& listener) { return listener.type == type; });
}

bool DisplayObject::listensTo(Event::Type type) const
{
    return std::any_of(_listeners.begin(), _listeners.end(),
        [&](const Listener& listener) { return listener.type == type && listener.handler; });
}

void DisplayObject::dispatchUpwards(const Event& event)
{
    std::vector<Ref<DisplayObject>> road; // as it is now, whatever handlers do to the tree
    for (DisplayObject* object = this; object; object = object->parent())
        road.emplace_back(object);
    const quint64 newest = _newestListener;
    for (const Ref<DisplayObject>& object : road)
        object->dispatch(event, newest);
}

// Handlers may add and remove listeners, so the next one is searched for after each call.
void DisplayObject::dispatch(Event event, quint64 newest)
{
    const Ref<DisplayObject> alive(this);
    event.current = this;
    quint64 last = 0;
    const auto isNext = [&](const Listener& listener) {
        return listener.type == event.type && listener.number > last && listener.number <= newest;
    };
    for (;;) {
        const auto next = std::find_if(_listeners.begin(), _listeners.end(), isNext);
        if (next == _listeners.end())
            return;
        last = next->number;
        next->handler(event);
    }
}

void DisplayObject::startDrag(const QRectF& within)
{
    Runtime::instance().pointer.startDrag(this, within);
}

void DisplayObject::stopDrag()
{
    Runtime::instance().pointer.stopDrag(this);
}

void DisplayObject::setColorChange(const ColorChange& change)
{
    if (std::exchange(_colorChange, change) != change)
        changed();
}

void DisplayObject::setMask(DisplayObject* mask)
{
    if (_mask)
        _mask->_isMask = false;
    _mask = mask;
    if (_mask)
        _mask->_isMask = true;
    changed();
}

QImage DisplayObject::snapshot(QSize size, QPointF offset, double scale) const
{
    QImage image = clearImage(size);
    Strokes strokes;
    paint(Canvas(strokes, image.size(), QTransform(scale, 0, 0, scale, offset.x(), offset.y())));
    paintStrokes(image, strokes);
    return image;
}

void DisplayObject::draw(const Canvas& parent) const
{
    if (!visible() || _isMask || opacity() <= 0)
        return;
    const Canvas canvas = parent.inside(matrix(), opacity());
    if (_mask || _colorChange != ColorChange())
        drawThroughLayer(canvas);
    else
        paint(canvas);
}

void DisplayObject::drawThroughLayer(const Canvas& canvas) const
{
    Layer layer{.colorChange = _colorChange};
    if (_mask) {
        _mask->paint(canvas.apart(layer.mask).inside(_mask->stageMatrix() * stageMatrix().inverted(), 1));
        if (layer.mask.empty())
            return;
    }
    paint(canvas.apart(layer.content));
    canvas.draw(std::move(layer));
}

bool DisplayObject::maskCovers(QPointF point) const
{
    return !_mask || _mask->bounds().contains(_mask->fromStage(toStage(point)));
}

DisplayObject* DisplayObject::hit(QPointF point)
{
    return _touchable && bounds().contains(point) ? this : nullptr;
}

void DisplayObject::enterDisplay()
{
    _onDisplay = true;
    changed();
    dispatch({Event::Added, this});
}

void DisplayObject::leaveDisplay()
{
    _onDisplay = false;
    dispatch({Event::Removed, this});
}

// Changes inside a hidden parent need no drawing. Hiding or showing the parent itself does.
void DisplayObject::changed() const
{
    if (!_onDisplay || Runtime::instance().needsDrawing)
        return;
    const DisplayObject* above = _parent;
    while (above && above->visible() && above->opacity() > 0)
        above = above->_parent;
    Runtime::instance().needsDrawing = !above;
}

void DisplayObject::place(const Placement& placement)
{
    if (_placedByCode || placement == _placement)
        return;
    _placement = placement;
    _matrixValid = false;
    changed();
}

void DisplayObject::setByCode(double Placement::*member, double value)
{
    _placedByCode = true;
    if (_placement.*member == value)
        return;
    _placement.*member = value;
    _matrixValid = false;
    changed();
}
