#include "runtime/Bands.h"

#include "runtime/FreshImage.h"

#include <QPainter>
#include <QSemaphore>
#include <QThreadPool>

#include <algorithm>

namespace {

constexpr qint64 pixelsWorthABand = 200'000;
constexpr int mostBands = 4; // each works out anew the shapes that reach into it

int bandsFor(QSize size)
{
    const int threads = std::clamp(QThreadPool::globalInstance()->maxThreadCount(), 1, mostBands);
    return int(std::clamp<qint64>(qint64(size.width()) * size.height() / pixelsWorthABand, 1, threads));
}

} // namespace

void paintInBands(QImage& image, const QRect& area, const std::function<void(QImage&, QPoint)>& paint)
{
    const int bands = bandsFor(area.size());
    uchar* const left = image.bits() + area.left() * sizeof(QRgb);
    QSemaphore done;
    for (int i = 0; i < bands; ++i) {
        QThreadPool::globalInstance()->start([&, i] {
            const int top = area.top() + area.height() * i / bands;
            const int rows = area.top() + area.height() * (i + 1) / bands - top;
            QImage band(left + top * image.bytesPerLine(), area.width(), rows, image.bytesPerLine(), image.format());
            paint(band, {area.left(), top});
            done.release();
        });
    }
    done.acquire(bands);
}

QImage paintedInBands(QSize size, const std::function<void(QPainter&)>& paint)
{
    QImage image = freshImage(size);
    if (image.isNull())
        return image;
    paintInBands(image, image.rect(), [&](QImage& band, QPoint corner) {
        band.fill(Qt::transparent);
        QPainter painter(&band);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.translate(-corner);
        paint(painter);
    });
    return image;
}
