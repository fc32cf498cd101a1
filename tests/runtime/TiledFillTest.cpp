/*
 * Checks that fillInTiles() leaves a path with few upright edges as one shape and splits one with
 * very many into narrow tiles.
 */
#include "runtime/TiledFill.h"

#include "runtime/Shapes.h"

#include <QPainter>

#include <gtest/gtest.h>

namespace {

const QRect area(0, 0, 1200, 300);

QPainterPath fence(int posts)
{
    QPainterPath path;
    for (int i = 0; i < posts; ++i)
        path.addRect(2 * i, 0, 1, area.height());
    return path;
}

Shapes tilesOf(const QPainterPath& path)
{
    return Shapes([&](QPainter& painter) { fillInTiles(painter, path, Qt::black, area); });
}

} // namespace

TEST(TiledFill, SharesOutUprightEdgesOnlyWhenTheyAreMany)
{
    EXPECT_EQ(tilesOf(fence(5)).all().size(), 1u);
    const Shapes tiles = tilesOf(fence(600));
    // The 600 posts span 1199 pixels, so an unsplit fence would fail here.
    for (const Shape& tile : tiles.all())
        ASSERT_LT(tile.path.boundingRect().width(), 100);
}
