#include "runtime/Strokes.h"

#include "runtime/Bands.h"
#include "runtime/FreshImage.h"

#include <QPainter>

#include <algorithm>
#include <cmath>
#include <map>
#include <mutex>
#include <span>

namespace {

constexpr double belowHalf = 0.49; // below 0.5, or rounding would halve a turning picture on some frames only

// Qt divides a picture with more rows among threads. Waking them for each picture costs more than the painting.
constexpr int rowsWithoutThreads = 95;
constexpr int worthBands = 400'000; // stretched pixels

// In whole numbers, 256 for 1: this runs over every pixel.
struct ChannelChange {
    ChannelChange(double factor, double added) : factor(int(factor * 256)), added(int(added * 256)) {}

    // Colours are premultiplied by their opacity.
    int operator()(int value, int alpha) const
    {
        return std::max(0, std::min(alpha, (value * factor + alpha * added) >> 8));
    }

    int factor;
    int added;
};

void changeColors(QImage& image, const ColorChange& change)
{
    if (change == ColorChange())
        return;
    const ChannelChange red(change.red, change.addRed);
    const ChannelChange green(change.green, change.addGreen);
    const ChannelChange blue(change.blue, change.addBlue);
    for (int y = 0; y < image.height(); ++y) {
        QRgb* const row = reinterpret_cast<QRgb*>(image.scanLine(y));
        for (int x = 0; x < image.width(); ++x) {
            const int alpha = qAlpha(row[x]);
            row[x] = qRgba(red(qRed(row[x]), alpha), green(qGreen(row[x]), alpha), blue(qBlue(row[x]), alpha), alpha);
        }
    }
}

// Pictures drawn at less than half their size would flicker and fray, so they are halved first. The halves are cached
// as long as the whole picture is used elsewhere.
struct Halved {
    QImage whole;
    std::map<int, QImage> byTimes;
};
std::map<qint64, Halved> halves;
std::mutex halvesMutex; // bands use them at the same time

void dropUnusedHalves()
{
    std::erase_if(halves, [](const auto& entry) { return entry.second.whole.isDetached(); });
}

QImage halved(const QImage& image, int times)
{
    const std::lock_guard lock(halvesMutex);
    Halved& kept = halves[image.cacheKey()];
    kept.whole = image;
    QImage& made = kept.byTimes[times];
    if (made.isNull()) {
        const QSize size(std::max(1, image.width() >> times), std::max(1, image.height() >> times));
        made = image.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    }
    return made;
}

// Paints on an image whose top left pixel is `corner` of the whole surface.
class Brush {
public:
    explicit Brush(QImage& image, QPoint corner = {}) : _painter(&image), _corner(corner) {}

    void paint(std::span<const Stroke> strokes, const QRect& area)
    {
        for (auto lowest = strokes.rbegin(); lowest != strokes.rend(); ++lowest) {
            const Stroke& stroke = *lowest;
            if (!stroke.area.intersects(area))
                continue;
            _painter.setOpacity(stroke.opacity);
            if (stroke.layer)
                paintLayer(*stroke.layer, stroke.area & area);
            else
                paintPicture(stroke, area);
        }
    }

    void blacken(const QRect& area)
    {
        clipTo(area);
        _painter.setOpacity(1);
        _painter.setTransform({});
        _painter.fillRect(area.translated(-_corner), Qt::black);
    }

private:
    static QImage paintedApart(const Strokes& strokes, const QRect& area)
    {
        QImage image = clearImage(area.size());
        Brush(image, area.topLeft()).paint(strokes, area);
        return image;
    }

    void clipTo(const QRect& clip)
    {
        if (std::exchange(_clip, clip) == clip)
            return;
        _painter.setTransform({});
        _painter.setClipRect(clip.translated(-_corner));
    }

    void paintPicture(const Stroke& stroke, const QRect& area)
    {
        const QImage& image = stroke.image;
        const double zoom = std::sqrt(std::abs(stroke.place.determinant()));
        const int halvings = zoom < belowHalf ? int(std::floor(-std::log2(zoom))) : 0;
        const QImage source = halvings > 0 ? halved(image, halvings) : image;
        QTransform place = stroke.place * QTransform::fromTranslate(-_corner.x(), -_corner.y());
        place.scale(double(image.width()) / source.width(), double(image.height()) / source.height());

        const QRect part = stroke.area & area;
        if (!place.isScaling() || part.height() <= rowsWithoutThreads)
            return paintImage(source, place, stroke.clip & area);
        for (int top = part.top(); top <= part.bottom(); top += rowsWithoutThreads)
            paintImage(source, place, part & QRect(part.left(), top, part.width(), rowsWithoutThreads));
    }

    void paintImage(const QImage& image, const QTransform& place, const QRect& clip)
    {
        clipTo(clip);
        _painter.setRenderHint(
            QPainter::SmoothPixmapTransform, place.isScaling()); // without it, pixels are just copied
        _painter.setTransform(place);
        _painter.drawImage(0, 0, image);
    }

    void paintLayer(const Layer& layer, const QRect& area)
    {
        QImage image = paintedApart(layer.content, area);
        if (!layer.mask.empty()) {
            QPainter painter(&image);
            painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
            painter.drawImage(0, 0, paintedApart(layer.mask, area));
        }
        changeColors(image, layer.colorChange);
        paintImage(image, QTransform::fromTranslate(area.x() - _corner.x(), area.y() - _corner.y()), area);
    }

    QPainter _painter;
    const QPoint _corner;
    QRect _clip;
};

// Stretched pixels take ten times as long as those that are only copied or blended.
qint64 stretchedPixels(const Strokes& strokes, const QRect& area)
{
    qint64 pixels = 0;
    for (const Stroke& stroke : strokes) {
        if (const QRect part = stroke.area & area; stroke.place.isScaling() && stroke.image.width() > 1)
            pixels += part.width() * part.height();
    }
    return pixels;
}

void paintAnew(QImage& image, QPoint corner, const Strokes& strokes, const QRect& area)
{
    Brush brush(image, corner);
    const auto cover = std::ranges::find_if(strokes, [&](const Stroke& stroke) { return stroke.solid.covers(area); });
    if (cover == strokes.end())
        brush.blacken(area);
    brush.paint({strokes.begin(), cover == strokes.end() ? cover : cover + 1}, area);
}

} // namespace

void paintStrokes(QImage& surface, const Strokes& strokes)
{
    dropUnusedHalves();
    Brush(surface).paint(strokes, surface.rect());
}

void paintStrokesAnew(QImage& surface, const Strokes& strokes, const std::vector<QRect>& areas)
{
    dropUnusedHalves();
    for (const QRect& area : areas) {
        if (stretchedPixels(strokes, area) > worthBands)
            paintInBands(surface, area,
                [&](QImage& band, QPoint corner) { paintAnew(band, corner, strokes, band.rect().translated(corner)); });
        else
            paintAnew(surface, {}, strokes, area);
    }
}
