// A display object that shows one picture. Pictures that come from the same QImage share its pixels.
#pragma once

#include "runtime/DisplayObject.h"

class Picture : public DisplayObject {
public:
    Picture() = default;
    explicit Picture(const QImage& image) : _image(image) {}

    const QImage& image() const { return _image; }
    void setImage(const QImage& image);

    QRectF bounds() const override { return QRectF(QPointF(), _image.size()); }

protected:
    void paint(const Canvas& canvas) const override;

private:
    QImage _image;
};
