#include "desktop/Window.h"
#include "runtime/Drawing.h"
#include "runtime/Picture.h"
#include "runtime/StagePicture.h"
#include "runtime/TextField.h"
#include "tests/harness/EventLoop.h"
#include "tests/harness/Walker.h"

#include <QScreen>

#include <gmock/gmock.h>

#include <cstring>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int strayPixels = 3; // a slanted edge may round the other way where only a part of it is painted

// Ignores small differences: scaled pictures are sampled differently when only a part of them is painted.
int differingPixels(const QImage& a, const QImage& b)
{
    constexpr int unnoticed = 24;
    int count = 0;
    for (int y = 0; y < a.height(); ++y) {
        const uchar *const rowA = a.constScanLine(y), *const rowB = b.constScanLine(y);
        if (std::memcmp(rowA, rowB, size_t(a.bytesPerLine())) == 0)
            continue;
        for (int x = 0; x < 4 * a.width(); x += 4) {
            const auto differs
                = [&](int channel) { return std::abs(rowA[x + channel] - rowB[x + channel]) > unnoticed; };
            count += differs(0) || differs(1) || differs(2);
        }
    }
    return count;
}

// Shows the changed areas that it is given, as a window does.
class Viewer : public Object {
public:
    explicit Viewer(double scale) : _scale(scale) {}

    void refresh()
    {
        if (!Runtime::instance().needsDrawing)
            return;
        QPainter painter(&_shown);
        for (const QRect& area : _picture.update(Runtime::instance(), _shown.size(), _scale))
            painter.drawImage(area, _picture.image(), area);
    }

    int wrongPixels()
    {
        refresh();
        return differingPixels(_shown, Runtime::instance().picture(_scale));
    }

private:
    const double _scale;
    StagePicture _picture;
    QImage _shown{(QSizeF(stageWidth, stageHeight) * _scale).toSize(), QImage::Format_RGB32};
};

Ref<Picture> block(const QRect& area, const QColor& color)
{
    QImage image(area.size(), color.alpha() == 255 ? QImage::Format_RGB32 : QImage::Format_ARGB32_Premultiplied);
    image.fill(color);
    const Ref<Picture> picture = make<Picture>(image);
    picture->setPosition(area.x(), area.y());
    return picture;
}

// A tree of all kinds of objects, which changes at random in every possible way.
class Jumble {
public:
    Jumble(Runtime& runtime, unsigned seed) : _random(seed), _boxes{runtime.stage, runtime.overlay}
    {
        const auto line = std::make_shared<Art>(
            "<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\"><path d=\"M0 0H60L20 50\" stroke=\"#f80\" "
            "stroke-width=\"20\" stroke-linecap=\"round\"/></g></svg>");
        for (int i = 0; i < 6; ++i) {
            _boxes.emplace_back(add(make<Container>()));
            add(make<Drawing>(line));
            add(block({0, 0, 20 + pick(200), 20 + pick(200)}, color()));
            _texts.push_back(add(make<TextField>(TextStyle{.color = color(), .wrapped = i > 2}, QRectF(0, 0, 90, 30))));
        }
        for (int i = 0; i < 3; ++i) {
            const Ref<Container> pair = add(make<Container>());
            const Ref<Picture> content = block({0, 0, 150, 150}, color()), mask = block({-50, -50, 500, 60}, Qt::red);
            mask->setRotation(i > 0 ? 45 : 0); // right across the content, wherever it moves
            pair->addChild(content);
            pair->addChild(mask);
            content->setMask(mask);
            _masks.push_back(mask);
        }
    }

    void change()
    {
        DisplayObject& object = any(_objects);
        Container& box = any(_boxes);
        switch (pick(18)) {
        case 0: object.setPosition(pick(5000) / 10.0, pick(3000) / 10.0); break;
        case 1: object.setX(object.x() + 0.4); break;
        case 2: object.setScale(pick(2) ? 1 : 0.2 + pick(20) / 10.0); break;
        case 3: object.setScaleX(-object.scaleX()); break;
        case 4: object.setRotation(pick(2) ? 0 : pick(360)); break;
        case 5: object.setOpacity(pick(8) / 4.0); break;
        case 6: object.setVisible(pick(4) > 0); break;
        case 7: object.setColorChange(pick(2) ? ColorChange() : ColorChange{pick(3) / 2.0, 1, 0.5, 0, 0.3}); break;
        case 8: object.removeFromParent(); break;
        case 9:
        case 10: box.addChildAt(&object, pick(box.childCount() + 1)); break;
        case 11: box.addChildAt(box.childAt(pick(box.childCount() + 1)), pick(box.childCount() + 1)); break;
        case 12: box.setWindow(pick(2) ? QRectF() : QRectF(pick(99) / 2.0, pick(50), pick(700), pick(500))); break;
        case 13: box.putAside(box.childAt(0)); break;
        case 14:
        case 15: box.bringBack(); break;
        case 16: any(_texts).setText(QString("選手%1").arg(pick(100)).repeated(pick(4))); break;
        default: any(_masks).setPosition(-pick(100), -pick(100)); break;
        }
    }

private:
    int pick(int count) { return std::uniform_int_distribution(0, count - 1)(_random); }
    QColor color() { return QColor::fromHsv(pick(360), 200, 255, pick(2) ? 255 : 150); }

    template <class T>
    T& any(const std::vector<Ref<T>>& all)
    {
        return *all[size_t(pick(int(all.size())))];
    }

    template <class T>
    Ref<T> add(const Ref<T>& object)
    {
        object->setPosition(pick(400), pick(200));
        any(_boxes).addChild(object);
        _objects.emplace_back(object);
        return object;
    }

    std::mt19937 _random;
    std::vector<Ref<Container>> _boxes;
    std::vector<Ref<DisplayObject>> _objects;
    std::vector<Ref<TextField>> _texts;
    std::vector<Ref<Picture>> _masks;
};

TEST(RedrawTest, keepsThePictureTrueOnARandomWalk)
{
    Game game;
    const Ref<Viewer> viewer = make<Viewer>(0.6);
    game.runtime.stage->on(Event::Frame, {viewer.get(), [&] { viewer->refresh(); }});
    Walker walker(game, 1);
    for (int step = 0; step < 40; ++step) {
        walker.walk(1);
        ASSERT_LE(viewer->wrongPixels(), strayPixels) << "step " << step;
    }
}

TEST(RedrawTest, keepsThePictureTrueWhateverHappensToATree)
{
    for (unsigned seed = 1; seed <= 6; ++seed) {
        Runtime runtime;
        Jumble jumble(runtime, seed);
        const Ref<Viewer> viewer = make<Viewer>(seed % 2 ? 0.5 : 0.35);
        for (int step = 0; step < 150; ++step) {
            for (int changes = 0; changes <= step % 3; ++changes)
                jumble.change();
            ASSERT_LE(viewer->wrongPixels(), strayPixels) << "seed " << seed << ", step " << step;
        }
    }
}

class ChangedAreasTest : public testing::Test {
protected:
    Ref<Picture> show(const QRect& area, const QColor& color = Qt::red)
    {
        const Ref<Picture> shown = block(area, color);
        runtime.stage->addChild(shown);
        return shown;
    }
    std::vector<QRect> painted() { return picture.update(runtime, stage.size(), 1); }

    const QRect stage{0, 0, stageWidth, stageHeight};
    Runtime runtime;
    StagePicture picture;
};

TEST_F(ChangedAreasTest, joinsNearChangesAndKeepsFarOnesApart)
{
    const Ref<Picture> left = show({10, 10, 50, 50}), right = show({1000, 500, 50, 50});
    show({500, 300, 50, 50});
    EXPECT_THAT(painted(), ElementsAre(stage));
    left->setX(15);
    right->setY(490);
    EXPECT_THAT(painted(), testing::UnorderedElementsAre(QRect(10, 10, 55, 50), QRect(1000, 490, 50, 60)));
    left->setX(15.2); // the same pixels
    EXPECT_THAT(painted(), IsEmpty());

    for (int i = 0; i < 100; ++i)
        show({i % 10 * 110, i / 10 * 70, 4, 4});
    EXPECT_LT(painted().size(), 50u);
    show({0, 0, 1100, 600});
    EXPECT_THAT(painted(), ElementsAre(stage));
}

TEST_F(ChangedAreasTest, leavesOutWhatAnOpaquePictureCovers)
{
    const Ref<Picture> below = show({10, 10, 50, 50}), cover = show(stage, Qt::blue);
    painted();
    below->setX(20);
    EXPECT_THAT(painted(), IsEmpty());

    cover->setOpacity(0.5);
    painted();
    EXPECT_NEAR(picture.image().pixelColor(30, 30).red(), 128, 2);
    cover->setOpacity(1);
    cover->setX(1);
    painted();
    EXPECT_EQ(picture.image().pixelColor(0, 0), QColor(Qt::black));
}

TEST_F(ChangedAreasTest, neitherDrawsNorPaintsWhatAPanelCoversButWhatShowsAtItsCorner)
{
    const auto drawing = [&](const QByteArray& shape) {
        const Ref<Drawing> made = make<Drawing>(
            std::make_shared<Art>("<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\">" + shape + "</g></svg>"));
        runtime.stage->addChild(made);
        return made;
    };
    const Ref<Drawing> below = drawing("<circle r=\"5\" fill=\"#f00\"/>");
    drawing("<rect x=\"100\" y=\"100\" width=\"600\" height=\"400\" rx=\"60\" fill=\"#00f\"/>");
    below->setVisible(false);
    painted();
    const qint64 kept = KeptPicture::bytesKept();
    below->setVisible(true);
    for (const QPoint covered : {QPoint(300, 130), QPoint(125, 300)}) { // between its round corners
        below->setPosition(covered.x(), covered.y());
        EXPECT_THAT(painted(), IsEmpty());
    }
    EXPECT_EQ(KeptPicture::bytesKept(), kept);

    below->setPosition(108, 108);
    painted();
    EXPECT_EQ(picture.image().pixelColor(108, 108), QColor(Qt::red));
}

TEST_F(ChangedAreasTest, aTextReachesNoFurtherThanItsLetters)
{
    TextStyle style;
    style.size = 40;
    const Ref<TextField> dash = make<TextField>(style, QRectF(0, 0, 200, 60));
    dash->setText("ー");
    runtime.stage->addChild(dash);
    painted();
    dash->setPosition(300, 300);
    for (const QRect& area : painted())
        EXPECT_LT(area.height(), 15);
}

TEST_F(ChangedAreasTest, reachTheWindow)
{
    const Ref<Picture> dot = show({100, 100, 20, 20});
    Window window(runtime);
    window.resize(stageWidth / 2 + 200, stageHeight / 2); // with a border at both sides
    window.show();
    const auto isRed = [&](int x, int y) {
        const QImage shown = window.screen()->grabWindow(window.winId(), x, y, 1, 1).toImage();
        return !shown.isNull() && shown.pixel(0, 0) == qRgb(255, 0, 0);
    };
    ASSERT_TRUE(runUntil([&] { return isRed(150, 50); }));
    dot->setX(600);
    ASSERT_TRUE(runUntil([&] { return isRed(400, 50); }));
    EXPECT_TRUE(isRed(409, 59));
    EXPECT_FALSE(isRed(150, 50) || isRed(159, 59));
}

} // namespace
