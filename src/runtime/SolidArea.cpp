#include "runtime/SolidArea.h"

#include <QHash>

#include <algorithm>

namespace {

constexpr int worthALook = 250 * 250; // pixels
constexpr int mostRemembered = 500;
constexpr double narrowest = 0.9; // share of the middle row's width: round corners may take the rest

// The opaque part of a row around its middle.
QRect solidRun(const QImage& image, int y)
{
    const QRgb* const row = reinterpret_cast<const QRgb*>(image.constScanLine(y));
    const QRgb* const middle = row + image.width() / 2;
    const auto shines = [](QRgb color) { return qAlpha(color) != 255; };
    const QRgb* const first = std::find_if(std::reverse_iterator(middle), std::reverse_iterator(row), shines).base();
    const QRgb* const end = std::find_if(middle, row + image.width(), shines);
    return QRect(int(first - row), y, int(end - first), 1);
}

// Extends the middle row up and down, as long as all rows keep this share of its width.
QRect grown(const QRect& middle, const QImage& image, double leastWidth)
{
    QRect area = middle;
    for (const int step : {-1, 1}) {
        for (int y = middle.y() + step; !area.isEmpty() && y >= 0 && y < image.height(); y += step) {
            const QRect run = solidRun(image, y) & QRect(area.x(), y, area.width(), 1);
            if (run.width() < leastWidth * middle.width())
                break;
            area = QRect(run.x(), area.y(), run.width(), area.height()) | run;
        }
    }
    return area;
}

SolidArea search(const QImage& image)
{
    const QRect middle = solidRun(image, image.height() / 2);
    const QRect highest = grown(middle, image, narrowest);
    return {highest, highest.width() == middle.width() ? highest : grown(middle, image, 1)};
}

} // namespace

SolidArea solidArea(const QImage& image)
{
    if (!image.hasAlphaChannel())
        return {image.rect(), image.rect()};
    if (image.depth() != 32 || qint64(image.width()) * image.height() < worthALook)
        return {};
    static QHash<qint64, SolidArea> remembered;
    if (const auto known = remembered.constFind(image.cacheKey()); known != remembered.cend())
        return *known;
    if (remembered.size() >= mostRemembered)
        remembered.clear();
    return remembered[image.cacheKey()] = search(image);
}
