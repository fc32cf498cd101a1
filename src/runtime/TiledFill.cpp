#include "runtime/TiledFill.h"

#include <QPainter>

#include <algorithm>
#include <cmath>

namespace {

constexpr double longestOutline = 500; // pixels
constexpr int smallestTile = 16;
constexpr int fewUprights = 32; // side by side

using Outline = QList<QPolygonF>;

// What is left of polygons where a distance, which grows evenly across the plane, is not negative.
template <class Distance>
Outline cut(const Outline& outline, const Distance& distanceOf)
{
    Outline left;
    for (const QPolygonF& polygon : outline) {
        const auto isInside = [&](QPointF point) { return distanceOf(point) >= 0; };
        const qsizetype inside = std::ranges::count_if(polygon, isInside);
        if (inside == 0)
            continue;
        if (inside == polygon.size()) {
            left.append(polygon);
            continue;
        }
        QPolygonF& part = left.emplace_back();
        part.reserve(inside + 2);
        QPointF from = polygon.last();
        for (const QPointF to : polygon) {
            if (isInside(from) != isInside(to))
                part.append(from + (to - from) * distanceOf(from) / (distanceOf(from) - distanceOf(to)));
            if (isInside(to))
                part.append(to);
            from = to;
        }
    }
    return left;
}

Outline cutTo(Outline outline, const QRectF& tile)
{
    outline = cut(outline, [&](QPointF point) { return point.y() - tile.top(); });
    outline = cut(outline, [&](QPointF point) { return tile.bottom() - point.y(); });
    outline = cut(outline, [&](QPointF point) { return point.x() - tile.left(); });
    return cut(outline, [&](QPointF point) { return tile.right() - point.x(); });
}

// Level edges cost next to nothing, and so do a few upright ones.
double costlyLength(const Outline& outline, const QRect& tile)
{
    double slanted = 0;
    double upright = 0;
    for (const QPolygonF& polygon : outline) {
        QPointF from = polygon.last();
        for (const QPointF to : polygon) {
            const QPointF edge = to - std::exchange(from, to);
            if (qFuzzyIsNull(edge.x() * edge.y()))
                upright += std::abs(edge.y());
            else
                slanted += edge.manhattanLength();
        }
    }
    return upright > fewUprights * tile.height() ? slanted + upright : slanted;
}

std::pair<QRect, QRect> halvesOf(const QRect& tile)
{
    QRect first = tile;
    QRect second = tile;
    if (tile.width() > 4 * tile.height()) { // long rows are filled faster
        first.setWidth(tile.width() / 2);
        second.setLeft(first.right() + 1);
    } else {
        first.setHeight(tile.height() / 2);
        second.setTop(first.bottom() + 1);
    }
    return {first, second};
}

void fillTile(QPainter& painter, const Outline& whole, Qt::FillRule rule, const QRect& tile)
{
    const Outline outline = cutTo(whole, tile);
    if (costlyLength(outline, tile) > longestOutline && std::max(tile.width(), tile.height()) > smallestTile) {
        const auto [first, second] = halvesOf(tile);
        fillTile(painter, outline, rule, first);
        fillTile(painter, outline, rule, second);
        return;
    }
    QPainterPath path;
    path.setFillRule(rule);
    for (const QPolygonF& polygon : outline)
        path.addPolygon(polygon);
    painter.drawPath(path);
}

} // namespace

void fillInTiles(QPainter& painter, const QPainterPath& path, const QBrush& brush, const QRect& area)
{
    constexpr double finer = 2; // than Qt makes the curves of polygons, and as fine as those that it paints
    Outline outline = path.toSubpathPolygons(QTransform::fromScale(finer, finer));
    for (QPolygonF& polygon : outline) {
        for (QPointF& point : polygon)
            point /= finer;
    }
    painter.setPen(Qt::NoPen);
    painter.setBrush(brush);
    fillTile(painter, outline, path.fillRule(), area);
}
