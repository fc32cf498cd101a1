#include "runtime/Canvas.h"

#include "runtime/Runtime.h"

#include <gtest/gtest.h>

#include <ctime>

namespace {

class CanvasTest : public testing::Test {
protected:
    CanvasTest() { pixel.fill(Qt::red); }

    const Runtime runtime;
    QImage pixel{1, 1, QImage::Format_RGB32};
    Strokes strokes;
    const Canvas canvas{strokes, {2272, 1280}, {}};
};

} // namespace

TEST_F(CanvasTest, isNotHeldUpByThousandsOfOpaqueSlivers)
{
    const std::clock_t start = std::clock();
    for (int i = 0; i < 2000; ++i)
        canvas.fill(QRectF(i * 2 % 2272, i * 397 % 680, 1, 600), pixel);
    EXPECT_LT(std::clock() - start, CLOCKS_PER_SEC / 2);
}

TEST_F(CanvasTest, leavesOutAFillThatHasShrunkToNothing)
{
    canvas.inside(QTransform(1e-14, 0, 0, 1e-14, 5.5, 5.5), 1).fill({0, 0, 1136, 640}, pixel);
    EXPECT_TRUE(strokes.empty());
}
