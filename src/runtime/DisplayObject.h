// The base of everything on the display: its place, its look as a whole and its event listeners.
//
// x, y, width and height are in the parent's units, rotation in degrees clockwise. Once code has set any of them (or
// the opacity) on a part of a clip, the clip's timeline no longer places that part.
#pragma once

#include "base/Handler.h"
#include "runtime/Event.h"

#include <QImage>
#include <QRectF>
#include <QString>
#include <QTransform>

#include <vector>

class Canvas;
class Clip;
class Container;

// An object's place in its parent, and its opacity.
struct Placement {
    double x = 0, y = 0;
    double scaleX = 1, scaleY = 1;
    double rotation = 0;
    double opacity = 1;

    QTransform matrix() const; // from the object's units to its parent's
    friend bool operator==(const Placement&, const Placement&) = default;
};

// Multiplies every colour of an object and its children, then adds to it. From 0 to 1 each; opacity stays.
struct ColorChange {
    double red = 1, green = 1, blue = 1;
    double addRed = 0, addGreen = 0, addBlue = 0;

    friend bool operator==(const ColorChange&, const ColorChange&) = default;
};

class DisplayObject : public Object {
public:
    double x() const { return _placement.x; }
    double y() const { return _placement.y; }
    double scaleX() const { return _placement.scaleX; }
    double scaleY() const { return _placement.scaleY; }
    double rotation() const { return _placement.rotation; }
    double opacity() const { return _placement.opacity; }
    bool visible() const { return _visible && !_aside; }

    void setX(double x) { setByCode(&Placement::x, x); }
    void setY(double y) { setByCode(&Placement::y, y); }
    void setPosition(double x, double y);
    void setScaleX(double scale) { setByCode(&Placement::scaleX, scale); }
    void setScaleY(double scale) { setByCode(&Placement::scaleY, scale); }
    void setScale(double scale);
    void setRotation(double degrees) { setByCode(&Placement::rotation, degrees); }
    void setOpacity(double opacity);
    void setVisible(bool visible);

    // The size of all content as the object is rotated, hidden and transparent parts included. Setting it scales the
    // content along its own axis; an empty object stays as it is.
    double width() const { return boundsInParent().width(); }
    double height() const { return boundsInParent().height(); }
    virtual void setWidth(double width);
    virtual void setHeight(double height);

    virtual QRectF bounds() const = 0; // of the content, in the object's own units
    QRectF boundsInParent() const { return matrix().mapRect(bounds()); }

    const QTransform& matrix() const;
    QTransform stageMatrix() const;
    QPointF toStage(QPointF point) const { return stageMatrix().map(point); }
    QPointF fromStage(QPointF point) const { return stageMatrix().inverted().map(point); }

    const QString& name() const { return _name; }
    void setName(const QString& name) { _name = name; }
    Container* parent() const { return _parent; }
    bool contains(const DisplayObject* object) const; // itself, or anywhere below
    void removeFromParent();
    bool onDisplay() const { return _onDisplay; }

    // Whether touches may hit the object itself, and its children. Touches pass through objects that they may not hit.
    void setTouchable(bool touchable) { setTouchable(touchable, touchable); }
    void setTouchable(bool self, bool children);
    bool touchable() const { return _touchable; }

    // Adding the same handler again does nothing. A handler that is added or removed while an event is delivered does
    // not receive that event.
    void on(Event::Type type, const Handler<const Event&>& handler);
    void off(Event::Type type, const Handler<const Event&>& handler);
    void off(Event::Type type); // all handlers
    bool listensTo(Event::Type type) const;
    void dispatch(const Event& event) { dispatch(event, _newestListener); }
    void dispatchUpwards(const Event& event); // the object, then its parents up to the stage

    // Makes the object follow the finger, at a constant distance, within a rectangle in the parent's units. Only one
    // object is dragged at a time.
    void startDrag(const QRectF& within);
    void stopDrag();

    void setColorChange(const ColorChange& change);
    void setMask(DisplayObject* mask); // the object is seen only under the mask; the mask itself is not drawn

    // Draws the object alone, without its own and its parents' place: (0, 0) of the object lies at `offset`, and a unit
    // is `scale` pixels.
    QImage snapshot(QSize size, QPointF offset = {}, double scale = 1) const;

    void draw(const Canvas& parent) const;
    virtual DisplayObject* hit(QPointF point); // what a touch at this point, in the object's units, would reach

protected:
    friend class Container;
    friend class Clip;

    virtual void paint(const Canvas& canvas) const = 0;
    virtual bool isTouchTarget() const { return !_listeners.empty(); } // otherwise its container is hit
    virtual void enterDisplay();
    virtual void leaveDisplay();
    virtual void meetNeighbours(const Clip& /*whole*/) {} // called once all parts of its clip are made
    void changed() const;                                 // the object looks different

    bool _touchable = true;
    bool _childrenTouchable = true;

private:
    struct Listener {
        Event::Type type;
        Handler<const Event&> handler;
        quint64 number; // rises with every listener of any object
    };

    static inline quint64 _newestListener = 0;

    void dispatch(Event event, quint64 newest);
    void place(const Placement& placement); // called by the timeline
    void setByCode(double Placement::*member, double value);
    void drawThroughLayer(const Canvas& canvas) const;
    bool maskCovers(QPointF point) const; // in the object's units; without a mask everything is seen

    QString _name;
    Container* _parent = nullptr;
    Placement _placement;
    mutable QTransform _matrix;
    mutable bool _matrixValid = true;
    bool _visible = true;
    bool _aside = false; // hidden with its neighbours by Container::putAside
    bool _onDisplay = false;
    bool _placedByCode = false;
    ColorChange _colorChange;
    Ref<DisplayObject> _mask;
    bool _isMask = false;
    std::vector<Listener> _listeners;
};
