// A display object that holds others, the last one on top.
#pragma once

#include "runtime/DisplayObject.h"

class Container : public DisplayObject {
public:
    ~Container() override;

    // Adds a child on top. An object that has another parent moves here; its x and y stay.
    void addChild(DisplayObject* child) { addChildAt(child, childCount()); }
    void addChildAt(DisplayObject* child, int index);
    void removeChild(DisplayObject* child);
    void removeChildren();

    int childCount() const { return int(_children.size()); }
    DisplayObject* childAt(int index) const;          // null for an index out of range
    int childIndex(const DisplayObject* child) const; // -1: not here

    // Hides all children but one, until `bringBack` or until they are added again. Invisible ones stay invisible.
    void putAside(const DisplayObject* except);
    void bringBack();

    // Sets a rectangle, in the container's units, outside of which nothing is drawn or touched. Empty: no window.
    void setWindow(const QRectF& window);
    const QRectF& window() const { return _window; }

    QRectF bounds() const override;
    DisplayObject* hit(QPointF point) override;

protected:
    void paint(const Canvas& canvas) const override;
    bool isTouchTarget() const override { return true; }
    void enterDisplay() override;
    void leaveDisplay() override;

private:
    std::vector<Ref<DisplayObject>> _children;
    QRectF _window;
};
