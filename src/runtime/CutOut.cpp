#include "runtime/CutOut.h"

#include "runtime/FreshImage.h"

#include <algorithm>

namespace {

bool isOpaque(const QImage& image, const QRect& area)
{
    for (int y = area.top(); y <= area.bottom(); ++y) {
        const QRgb* pixel = reinterpret_cast<const QRgb*>(image.constScanLine(y)) + area.left();
        QRgb common = ~0u;
        for (const QRgb* const end = pixel + area.width(); pixel != end; ++pixel)
            common &= *pixel;
        if (qAlpha(common) != 255)
            return false;
    }
    return true;
}

QImage copyOf(const QImage& image)
{
    QImage copy = freshImage(image.size(), image.format());
    for (int y = 0; y < copy.height(); ++y)
        std::copy_n(image.constScanLine(y), copy.bytesPerLine(), copy.scanLine(y));
    return copy;
}

} // namespace

// If little is cut away, the result shares the pixels of the whole picture; otherwise it is a copy.
QImage cutOut(QImage image, const QRect& area)
{
    constexpr double worthStaying = 0.8; // share of the picture: a larger part is not copied
    if (image.isNull() || area.isEmpty())
        return image;
    const QImage::Format format = isOpaque(image, area) ? QImage::Format_RGB32 : image.format(); // copied, not blended
    uchar* const corner = image.scanLine(area.top()) + area.left() * sizeof(QRgb);
    const QImage part(
        corner, area.width(), area.height(), image.bytesPerLine(), format,
        [](void* whole) { delete static_cast<QImage*>(whole); }, new QImage(image));
    return double(area.width()) * area.height() > worthStaying * image.width() * image.height() ? part : copyOf(part);
}

QRect seenArea(const QImage& image)
{
    QRect area;
    for (int y = 0; y < image.height(); ++y) {
        const QRgb* const row = reinterpret_cast<const QRgb*>(image.constScanLine(y));
        const QRgb* const end = row + image.width();
        const auto isSeen = [](QRgb color) { return color != 0; };
        const QRgb* const first = std::find_if(row, end, isSeen);
        if (first == end)
            continue;
        const auto last = std::find_if(std::reverse_iterator(end), std::reverse_iterator(first), isSeen);
        area |= QRect(QPoint(int(first - row), y), QPoint(int(last.base() - row) - 1, y));
    }
    return area;
}
