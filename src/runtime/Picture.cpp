#include "runtime/Picture.h"

#include "runtime/Canvas.h"

void Picture::setImage(const QImage& image)
{
    _image = image;
    changed();
}

void Picture::paint(const Canvas& canvas) const
{
    if (!_image.isNull())
        canvas.draw(_image, {});
}
