#include "runtime/Bands.h"

#include <QSemaphore>
#include <QThreadPool>

#include <algorithm>

namespace {

constexpr qint64 pixelsWorthABand = 200'000;
constexpr int mostBands = 4;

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
    const auto paintBand = [&](int i) {
        const int top = area.top() + area.height() * i / bands;
        const int rows = area.top() + area.height() * (i + 1) / bands - top;
        QImage band(left + top * image.bytesPerLine(), area.width(), rows, image.bytesPerLine(), image.format());
        paint(band, {area.left(), top});
    };
    QSemaphore done;
    for (int i = 1; i < bands; ++i) {
        QThreadPool::globalInstance()->start([&, i] {
            paintBand(i);
            done.release();
        });
    }
    paintBand(0);
    done.acquire(bands - 1);
}
