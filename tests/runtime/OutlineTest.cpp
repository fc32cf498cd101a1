#include "runtime/Outline.h"

#include "runtime/Shapes.h"

#include <QPainter>

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

namespace {

constexpr QSize size(90, 70);

QImage sheet(QSize size)
{
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(qRgba(20, 40, 60, 100));
    return image;
}

int largestDifference(const QImage& a, const QImage& b)
{
    int largest = 0;
    for (int y = 0; y < a.height(); ++y) {
        for (int x = 0; x < a.width(); ++x) {
            for (int shift = 0; shift < 32; shift += 8)
                largest = std::max(
                    largest, std::abs(int(a.pixel(x, y) >> shift & 255) - int(b.pixel(x, y) >> shift & 255)));
        }
    }
    return largest;
}

// It crosses itself, so that only one fill rule fills its middle.
QPainterPath star(Qt::FillRule rule)
{
    QPainterPath path;
    path.setFillRule(rule);
    for (int i = 0; i < 5; ++i) {
        const double angle = 0.1 + i * 0.8 * std::numbers::pi;
        const QPointF point(45 + 33 * std::sin(angle), 35 - 33 * std::cos(angle));
        i == 0 ? path.moveTo(point) : path.lineTo(point);
    }
    return path;
}

QPainterPath curves()
{
    QPainterPath path;
    path.addEllipse(QRectF(3.3, 4.2, 80.5, 60.1));
    path.addRect(QRectF(30.3, 20.6, 0.4, 30)); // thinner than a pixel
    path.addRoundedRect(QRectF(-20, 30.5, 200, 3.25), 1, 1);
    return path;
}

QBrush gradient(QGradient&& gradient, QGradient::Spread spread)
{
    gradient.setStops({{0, Qt::red}, {0.4, QColor(0, 200, 80, 120)}, {1, Qt::blue}});
    gradient.setSpread(spread);
    QBrush brush(gradient);
    brush.setTransform(QTransform(1.5, 0.2, -0.3, 1.2, 4, 6));
    return brush;
}

} // namespace

TEST(OutlineTest, looksAsPaintedByQt)
{
    const struct {
        const char* name;
        QPainterPath path;
        QBrush brush;
        double opacity;
    } cases[] = {
        {"even-odd", star(Qt::OddEvenFill), Qt::white, 1},
        {"winding", star(Qt::WindingFill), QColor(200, 100, 50, 77), 0.6},
        {"curves", curves(), Qt::black, 1},
        {"along a line", curves(), gradient(QLinearGradient(10, 10, 50, 30), QGradient::PadSpread), 1},
        {"down", curves(), gradient(QLinearGradient(0, 5, 0, 30), QGradient::RepeatSpread), 0.5},
        {"in circles", curves(), gradient(QRadialGradient(30, 25, 25, 38, 30), QGradient::PadSpread), 1},
        {"and back", curves(), gradient(QRadialGradient(30, 25, 12), QGradient::ReflectSpread), 1},
    };
    for (const auto& [name, path, brush, opacity] : cases) {
        QImage expected = sheet(size);
        QPainter painter(&expected);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.setOpacity(opacity);
        painter.fillPath(path, brush);
        painter.end();
        QImage image = sheet(size);
        Outline(path, Paint(brush, opacity)).paint(image);
        EXPECT_LE(largestDifference(image, expected), 16) << name;
    }
}

// Bands must meet without a seam, and art may reach beyond its picture on every side.
TEST(OutlineTest, isTheSameInEveryPart)
{
    for (const QPainterPath& path : {star(Qt::WindingFill), star(Qt::OddEvenFill), curves()}) {
        const Outline outline(path, Paint(Qt::black, 1));
        QImage whole = sheet(size);
        outline.paint(whole);
        for (const QRect& part :
            {QRect(0, 0, 90, 33), QRect(0, 33, 90, 37), QRect(31, 17, 29, 31), QRect(60, 0, 1, 70)}) {
            QImage image = sheet(part.size());
            outline.paint(image, part.topLeft());
            EXPECT_LE(largestDifference(image, whole.copy(part)), 1) << part.x() << ' ' << part.y();
        }
    }
}

TEST(OutlineTest, linesDoNotFadeWhenTheyAreThin)
{
    const Shapes shapes([](QPainter& painter) {
        painter.setPen(QPen(Qt::black, 0.2));
        painter.drawLine(QPointF(0, 20.5), QPointF(100, 20.5));
    });
    EXPECT_EQ(qAlpha(painted(shapes.outlines({}), {40, 40}).pixel(20, 20)), 255);
    EXPECT_EQ(qAlpha(painted(shapes.outlines(QTransform::fromScale(0.5, 0.5)), {40, 40}).pixel(20, 10)), 191);
}

TEST(OutlineTest, aPenWithoutABrushDrawsNoLine) // newer versions of Qt draw shapes without a stroke like this
{
    const Shapes shapes([](QPainter& painter) {
        painter.setPen(QPen(Qt::NoBrush, 1));
        painter.setBrush(Qt::white);
        painter.drawRect(0, 0, 20, 20);
    });
    EXPECT_EQ(shapes.all().front().pen.style(), Qt::NoPen);
    EXPECT_EQ(shapes.outlines({}).size(), 1u);
    EXPECT_EQ(shapes.plainColor(), QColor(Qt::white));
}
