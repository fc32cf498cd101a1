#include "runtime/Canvas.h"

#include "runtime/Drawing.h"
#include "runtime/KeptPicture.h"
#include "runtime/Runtime.h"

#include <gtest/gtest.h>

#include <cmath>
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

// The land of the practice board follows its token by fractions of a pixel.
TEST(DrawingTest, aLandIsDrawnAsFarAsItIsSeenAndWithoutSeams)
{
    constexpr double scale = 1.5;
    constexpr QSize land(3000, 1500);
    constexpr QRgb west = qRgb(0, 200, 0);
    constexpr QRgb east = qRgb(0, 0, 200);
    Runtime runtime;
    const Ref<Drawing> drawing = make<Drawing>(std::make_shared<Art>(
        "<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\"><rect width=\"3000\" height=\"1500\" "
        "fill=\"#00c800\"/><rect x=\"1000\" width=\"2000\" height=\"1500\" fill=\"#0000c8\"/></g></svg>"));
    runtime.stage->addChild(drawing);
    const qint64 keptBefore = KeptPicture::bytesKept();
    runtime.picture(scale);
    EXPECT_LT(KeptPicture::bytesKept() - keptBefore, land.width() * land.height() * scale * scale * sizeof(QRgb) / 2);

    for (int i = 0; i <= 24; ++i) {
        drawing->setPosition(-15 * i, -7 * i); // every other position is half a pixel off
        const QImage picture = runtime.picture(scale);
        const double border = (drawing->x() + 1000) * scale;
        for (int y = 0; y < picture.height(); ++y)
            ASSERT_EQ(picture.pixel(0, y), west) << y << " at " << i;
        for (int x = 0; x < picture.width(); ++x) {
            if (std::abs(x - border) > 1) {
                ASSERT_EQ(picture.pixel(x, 0), x < border ? west : east) << x << " at " << i;
            }
        }
    }
}
