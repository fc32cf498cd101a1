#include "runtime/Picture.h"

#include "runtime/Canvas.h"
#include "runtime/Runtime.h"

Ref<Picture> Picture::of(const DisplayObject& object, double largestScale)
{
    const double pixelsPerUnit = Runtime::instance().displayScale * largestScale;
    const QRect area = QTransform::fromScale(pixelsPerUnit, pixelsPerUnit).mapRect(object.bounds()).toAlignedRect();
    const Ref<Picture> still
        = make<Picture>(object.snapshot(area.size(), -area.topLeft(), pixelsPerUnit), pixelsPerUnit);
    still->setPosition(area.x() / pixelsPerUnit, area.y() / pixelsPerUnit);
    return still;
}

void Picture::setImage(const QImage& image, double pixelsPerUnit)
{
    _image = image;
    _pixelsPerUnit = pixelsPerUnit;
    changed();
}

void Picture::paint(const Canvas& canvas) const
{
    if (!_image.isNull())
        canvas.draw(_image, {}, _pixelsPerUnit);
}
