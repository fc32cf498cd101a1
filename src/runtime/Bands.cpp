#include "runtime/Bands.h"

#include <QPainter>
#include <QSemaphore>
#include <QThreadPool>

#include <algorithm>

namespace {

constexpr qint64 pixelsWorthABand = 400'000;
constexpr int mostBands = 4; // each works out all shapes anew

} // namespace

int bandsFor(QSize size)
{
    const int threads = std::clamp(QThreadPool::globalInstance()->maxThreadCount(), 1, mostBands);
    return int(std::clamp<qint64>(qint64(size.width()) * size.height() / pixelsWorthABand, 1, threads));
}

QImage paintInBands(QSize size, int bands, const std::function<void(QPainter&, int band)>& paint)
{
    QImage image(size.expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    if (image.isNull())
        return image;
    uchar* const pixels = image.bits();
    const auto paintBand = [&](int band) {
        const int top = image.height() * band / bands;
        const int rows = image.height() * (band + 1) / bands - top;
        QImage part(pixels + top * image.bytesPerLine(), image.width(), rows, image.bytesPerLine(), image.format());
        part.fill(Qt::transparent);
        QPainter painter(&part);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.translate(0, -top);
        paint(painter, band);
    };
    QSemaphore done;
    for (int band = 0; band < bands; ++band) {
        QThreadPool::globalInstance()->start([&, band] {
            paintBand(band);
            done.release();
        });
    }
    done.acquire(bands);
    return image;
}
