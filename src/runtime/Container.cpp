#include "runtime/Container.h"

#include "runtime/Canvas.h"

#include <algorithm>

// A child that is still held elsewhere must not point to this container any more.
Container::~Container()
{
    for (const Ref<DisplayObject>& child : _children)
        child->_parent = nullptr;
}

void Container::addChildAt(DisplayObject* child, int index)
{
    if (!child || child->contains(this)) // a cycle in the tree would have no end
        return;
    const Ref<DisplayObject> held(child);
    const Ref<Container> self(this);
    const bool isNew = child->_parent != this;
    if (isNew) {
        child->removeFromParent();
        if (child->_parent)
            return; // a handler of Event::Removed has put it elsewhere
    } else {
        std::erase(_children, held);
    }
    child->_parent = this;
    child->_aside = false;
    _children.insert(_children.begin() + std::clamp(index, 0, childCount()), held);
    if (isNew && onDisplay())
        child->enterDisplay();
    else
        child->changed();
}

void Container::removeChild(DisplayObject* child)
{
    if (!child || child->_parent != this)
        return;
    const Ref<DisplayObject> held(child);
    child->changed();
    std::erase(_children, held);
    child->_parent = nullptr;
    if (child->onDisplay())
        child->leaveDisplay();
}

void Container::removeChildren()
{
    const std::vector<Ref<DisplayObject>> all = _children;
    for (auto child = all.rbegin(); child != all.rend(); ++child)
        removeChild(*child);
}

DisplayObject* Container::childAt(int index) const
{
    return index >= 0 && index < childCount() ? _children[size_t(index)].get() : nullptr;
}

int Container::childIndex(const DisplayObject* child) const
{
    const auto found = std::find(_children.begin(), _children.end(), child);
    return found == _children.end() ? -1 : int(found - _children.begin());
}

void Container::putAside(const DisplayObject* except)
{
    for (const Ref<DisplayObject>& child : _children)
        child->_aside = child != except;
    changed();
}

void Container::bringBack()
{
    for (const Ref<DisplayObject>& child : _children)
        child->_aside = false;
    changed();
}

void Container::setWindow(const QRectF& window)
{
    _window = window;
    changed();
}

QRectF Container::bounds() const
{
    QRectF all;
    for (const Ref<DisplayObject>& child : _children)
        all |= child->boundsInParent();
    return all;
}

void Container::paint(const Canvas& canvas) const
{
    const auto drawChildren = [this](const Canvas& seen) {
        for (auto child = _children.rbegin(); child != _children.rend(); ++child)
            (*child)->draw(seen);
    };
    if (_window.isEmpty())
        drawChildren(canvas);
    else
        canvas.through(_window, drawChildren);
}

DisplayObject* Container::hit(QPointF point)
{
    if (!_window.isEmpty() && !_window.contains(point))
        return nullptr;
    for (auto child = _children.rbegin(); child != _children.rend(); ++child) {
        if (!(*child)->visible() || (*child)->_isMask)
            continue;
        bool seen = false; // false at scale 0
        const QTransform toChild = (*child)->matrix().inverted(&seen);
        const QPointF inChild = toChild.map(point);
        DisplayObject* const reached = seen && (*child)->maskCovers(inChild) ? (*child)->hit(inChild) : nullptr;
        if (reached && reached->isTouchTarget() && _childrenTouchable)
            return reached;
        if (reached && _touchable)
            return this;
    }
    return nullptr;
}

void Container::enterDisplay()
{
    const Ref<Container> self(this);
    DisplayObject::enterDisplay();
    for (const Ref<DisplayObject>& child : std::vector(_children)) {
        if (onDisplay() && child->parent() == this && !child->onDisplay())
            child->enterDisplay();
    }
}

void Container::leaveDisplay()
{
    const Ref<Container> self(this);
    DisplayObject::leaveDisplay();
    for (const Ref<DisplayObject>& child : std::vector(_children)) {
        if (!onDisplay() && child->onDisplay())
            child->leaveDisplay();
    }
}
