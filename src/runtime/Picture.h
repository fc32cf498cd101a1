// A display object that shows one picture. Pictures that come from the same QImage share its pixels. The size is in
// units; a sharp picture has more than one pixel to a unit.
#pragma once

#include "runtime/DisplayObject.h"

class Picture : public DisplayObject {
public:
    Picture() = default;
    explicit Picture(const QImage& image, double pixelsPerUnit = 1) : _image(image), _pixelsPerUnit(pixelsPerUnit) {}

    // A picture of an object as it looks now, sharp up to this scale. Added to that object, it would lie exactly over
    // it.
    static Ref<Picture> of(const DisplayObject& object, double largestScale = 1);

    const QImage& image() const { return _image; }
    double pixelsPerUnit() const { return _pixelsPerUnit; }
    void setImage(const QImage& image, double pixelsPerUnit = 1);

    QRectF bounds() const override { return QRectF(QPointF(), QSizeF(_image.size()) / _pixelsPerUnit); }

protected:
    void paint(const Canvas& canvas) const override;

private:
    QImage _image;
    double _pixelsPerUnit = 1;
};
