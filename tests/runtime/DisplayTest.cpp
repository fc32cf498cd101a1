/*
 * Builds small trees of containers, pictures and drawings, changes them, and compares their order,
 * sizes and events, or the pixels they leave. For pixels, a tree either hangs on runtime.stage and
 * the fixture draws the stage over black, or one object takes a snapshot of itself without the
 * stage. Each test has a fixture, and so a Runtime, of its own. KeptPicture::budget is shared
 * beyond that, so the test that changes it has to put it back.
 */
#include "runtime/Drawing.h"
#include "runtime/FreshImage.h"
#include "runtime/Picture.h"
#include "runtime/Runtime.h"
#include "runtime/TextField.h"
#include "social/SoccerMenu.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

QImage plain(int width, int height, QColor color = Qt::red)
{
    QImage image(width, height, QImage::Format_ARGB32_Premultiplied);
    image.fill(color);
    return image;
}

Ref<Picture> picture(int width, int height, QColor color = Qt::red)
{
    return make<Picture>(plain(width, height, color));
}

std::shared_ptr<const Art> art(const char* elements)
{
    return std::make_shared<Art>(
        "<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\">" + QByteArray(elements) + "</g></svg>");
}

class DisplayTest : public testing::Test {
protected:
    // Draws the upper left corner of the stage.
    QImage drawn()
    {
        // A new QImage holds undefined pixels. Filling it with black also makes translucent
        // results predictable, as what is half clear comes out half as bright. Drawn with 1, a
        // unit of the stage is one pixel.
        QImage image(200, 100, QImage::Format_RGB32);
        image.fill(Qt::black);
        runtime.draw(image, 1);
        return image;
    }
    QColor at(int x, int y) { return drawn().pixelColor(x, y); }

    Runtime runtime;
    struct Screen : Object {};
    const Ref<Object> screen = make<Screen>();
};

TEST_F(DisplayTest, keepsTheOrderOfChildren)
{
    const Ref<Container> box = make<Container>();
    const Ref<Container> other = make<Container>();
    const Ref<Picture> a = picture(1, 1), b = picture(1, 1), c = picture(1, 1);
    const auto order = [&] {
        QString names;
        for (int i = 0; i < box->childCount(); ++i)
            names += box->childAt(i) == a ? 'a' : box->childAt(i) == b ? 'b' : 'c';
        return names;
    };
    box->addChild(a);
    box->addChild(b);
    box->addChildAt(c, 0);
    EXPECT_EQ(order(), "cab");
    // A child that is added again moves instead of appearing twice. The index counts after the
    // child has been taken out: a put at 1 in "bc" gives "bac". An index past the end, such as 99,
    // means the end.
    box->addChild(c);
    EXPECT_EQ(order(), "abc");
    box->addChildAt(a, 1);
    EXPECT_EQ(order(), "bac");
    box->addChildAt(b, 99);
    EXPECT_EQ(order(), "acb");
    EXPECT_EQ(box->childAt(3), nullptr);
    EXPECT_EQ(box->childIndex(other), -1);

    a->setPosition(5, 6);
    other->setPosition(100, 100);
    // Adding a child to a second container takes it out of the first. Its x stays 5 as a number
    // and is not corrected for the new parent's offset of 100.
    other->addChild(a);
    EXPECT_EQ(order(), "cb");
    EXPECT_EQ(a->x(), 5);
    // Now a is a grandchild of box, and contains must still find it. The opposite addition has to
    // be refused, or a walk through the tree would never end.
    box->addChild(other);
    EXPECT_TRUE(box->contains(a));
    other->addChild(box); // it would make a cycle
    EXPECT_EQ(box->parent(), nullptr);
}

TEST_F(DisplayTest, tellsAWholeTreeWhetherItIsOnTheDisplay)
{
    const Ref<Container> outer = make<Container>(), inner = make<Container>();
    const Ref<Picture> leaf = picture(1, 1);
    QStringList log;
    outer->setName("outer");
    inner->setName("inner");
    leaf->setName("leaf");
    for (DisplayObject* object : std::initializer_list<DisplayObject*>{outer, inner, leaf}) {
        for (const Event::Type type : {Event::Added, Event::Removed}) {
            object->on(type, {screen.get(), [&log, type](const Event& event) {
                                  log.append((type == Event::Added ? "+" : "-") + event.current->name());
                              }});
        }
    }
    // Joining objects off the stage notifies nobody. Once outer reaches the stage, the whole tree
    // hears of it, parents before children, and later only the part that leaves is told.
    inner->addChild(leaf);
    outer->addChild(inner);
    EXPECT_TRUE(log.isEmpty());
    runtime.stage->addChild(outer);
    runtime.stage->addChild(outer); // only raised
    outer->removeChild(inner);
    EXPECT_EQ(log, QStringList({"+outer", "+inner", "+leaf", "-inner", "-leaf"}));

    // A handler may remove the tree while its objects are being notified.
    inner->on(Event::Added, {screen.get(), [&] { runtime.stage->removeChildren(); }});
    // The handler of inner empties the stage before the notifying is over. The walk must cope with
    // that, and no object may be left believing that it is on the display.
    outer->addChild(inner);
    EXPECT_FALSE(outer->onDisplay() || inner->onDisplay() || leaf->onDisplay());
}

TEST_F(DisplayTest, outlivesItsParent)
{
    Ref<Container> box = make<Container>();
    const Ref<Picture> held = picture(1, 1);
    box->addChild(held);
    // This drops the last reference to the container while its child lives on. The child's parent
    // must be cleared then, or it would point to freed memory.
    box = nullptr;
    EXPECT_EQ(held->parent(), nullptr);
}

TEST_F(DisplayTest, measuresAllItsContent)
{
    const Ref<Container> box = make<Container>();
    EXPECT_EQ(box->width(), 0);
    // No scale can stretch a content width of 0 to 50, so the scale stays 1.
    box->setWidth(50);
    EXPECT_EQ(box->scaleX(), 1);

    const Ref<Picture> hidden = picture(20, 10, Qt::transparent);
    hidden->setPosition(80, 40);
    hidden->setVisible(false);
    box->addChild(picture(10, 10));
    box->addChild(hidden);
    EXPECT_EQ(QSizeF(box->width(), box->height()), QSizeF(100, 50));

    box->setScaleX(-1);
    // The width is 100 whatever the sign of the scale, so asking for 30 gives 30 / 100 with the
    // old sign kept.
    box->setWidth(box->width() * 0.3);
    EXPECT_DOUBLE_EQ(box->scaleX(), -0.3); // still mirrored
    EXPECT_DOUBLE_EQ(box->width(), 30);
    box->setHeight(0);
    EXPECT_EQ(box->height(), 0);
    // The scale comes from the content's own height, 25 / 50. The present height of 0 could not
    // bring it back.
    box->setHeight(25);
    EXPECT_DOUBLE_EQ(box->scaleY(), 0.5);

    // The angle is kept as given, but looks like 90 degrees: the sides swap, and the width is the
    // scaled height of 25.
    box->setRotation(450);
    EXPECT_EQ(box->rotation(), 450);
    EXPECT_DOUBLE_EQ(box->width(), 25); // it lies on its side
    box->setOpacity(1.5);
    EXPECT_EQ(box->opacity(), 1);
    box->setOpacity(-1);
    EXPECT_EQ(box->opacity(), 0);
}

TEST_F(DisplayTest, isDrawnWhenItLooksDifferentOnly)
{
    const Ref<Container> hidden = make<Container>();
    const Ref<Picture> inHidden = picture(5, 5), shown = picture(5, 5);
    hidden->setVisible(false);
    hidden->addChild(inHidden);
    runtime.stage->addChild(hidden);
    runtime.stage->addChild(shown);
    // Drawing first settles whatever is due, so the flag read after the frame tells of this change
    // alone. The calls below build on each other, each starting from the state the former left.
    const auto draws = [&](const std::function<void()>& change) {
        drawn();
        change();
        runtime.runFrame();
        return runtime.needsDrawing;
    };
    EXPECT_FALSE(draws([&] { inHidden->setX(inHidden->x() + 1); }));
    EXPECT_FALSE(draws([&] { shown->setX(shown->x()); }));
    EXPECT_TRUE(draws([&] { shown->setX(9); }));
    EXPECT_TRUE(draws([&] { shown->setOpacity(0); }));
    EXPECT_TRUE(draws([&] { shown->setOpacity(1); }));
    EXPECT_TRUE(draws([&] { hidden->setVisible(true); }));
    EXPECT_TRUE(draws([&] { inHidden->setImage(plain(6, 6)); }));
    EXPECT_TRUE(draws([&] { hidden->removeChildren(); }));
    EXPECT_TRUE(draws([&] { hidden->addChild(inHidden); }));
}

TEST_F(DisplayTest, putsItsChildrenAside)
{
    const Ref<Picture> screen = picture(5, 5), menu = picture(5, 5), later = picture(5, 5);
    runtime.stage->addChild(screen);
    runtime.stage->addChild(menu);
    // This hides screen, which is there already, but neither menu nor what is added afterwards.
    // Until bringBack, setVisible(true) does not show screen; what is set on later lasts beyond
    // it.
    runtime.stage->putAside(menu);
    runtime.stage->addChild(later);
    EXPECT_FALSE(screen->visible());
    screen->setVisible(true);
    EXPECT_FALSE(screen->visible());
    EXPECT_TRUE(menu->visible() && later->visible());
    later->setVisible(false);
    runtime.stage->bringBack();
    EXPECT_TRUE(screen->visible());
    EXPECT_FALSE(later->visible());
}

TEST_F(DisplayTest, takesASnapshotInItsOwnUnits)
{
    const Ref<Container> box = make<Container>();
    const Ref<Picture> dot = picture(4, 4);
    dot->setPosition(10, 0);
    dot->setScale(2);
    box->addChild(dot);
    box->setPosition(300, 300);
    box->setRotation(30);
    box->setOpacity(0);
    // The second argument is added to positions, and the box's own position, turn and opacity do
    // not count. The dot covers 10 to 18 by 0 to 8 in the box, so it lands on 5 to 13 by 1 to 9.
    const QImage image = box->snapshot({20, 10}, {-5, 1});
    EXPECT_EQ(image.size(), QSize(20, 10));
    EXPECT_EQ(image.pixelColor(4, 4), QColor(Qt::transparent));
    EXPECT_EQ(image.pixelColor(5, 1), QColor(Qt::red));
    EXPECT_EQ(image.pixelColor(12, 8), QColor(Qt::red));
    EXPECT_EQ(image.pixelColor(12, 9), QColor(Qt::transparent));
}

TEST_F(DisplayTest, changesTheColoursOfATree)
{
    const Ref<Container> box = make<Container>();
    const Ref<Picture> first = picture(10, 10, QColor(200, 100, 0, 128)), later = picture(10, 10, Qt::white);
    box->addChild(first);
    // Three factors for red, green and blue come first, then three amounts to add. White turns
    // into 0, 127 and 255, as blue stops at full strength instead of 1.2.
    box->setColorChange({0, 0.5, 1, 0, 0, 0.2});
    runtime.stage->addChild(box);
    box->addChild(later);
    later->setX(20);
    EXPECT_EQ(at(25, 5), QColor(0, 127, 255));
    // The change applies to the colour before its opacity: green is 100 * 0.5 = 50 and blue 0.2 *
    // 255 = 51, and at 128 / 255 over black both come to about 25.
    const QColor half = at(5, 5); // over black
    EXPECT_NEAR(half.green(), 25, 1);
    EXPECT_NEAR(half.blue(), 25, 1);
    box->setColorChange({});
    EXPECT_EQ(at(25, 5), QColor(Qt::white));
}

TEST_F(DisplayTest, showsWhatLiesUnderItsMask)
{
    const Ref<Container> box = make<Container>();
    const Ref<Picture> content = picture(100, 100), mask = picture(10, 100, Qt::black);
    box->setPosition(50, 0);
    box->setScale(0.5);
    box->addChild(content);
    box->addChild(mask);
    content->setMask(mask);
    // The mask spans 20 to 60 in the box, which is 60 to 80 on the stage at half scale from 50.
    // While it serves as a mask, its own black is not drawn.
    mask->setX(20);
    mask->setWidth(40); // a gauge that fills
    runtime.stage->addChild(box);
    EXPECT_EQ(at(58, 20), QColor(Qt::black));
    EXPECT_EQ(at(62, 20), QColor(Qt::red));
    EXPECT_EQ(at(78, 20), QColor(Qt::red));
    EXPECT_EQ(at(82, 20), QColor(Qt::black));
    content->setMask(nullptr);
    EXPECT_EQ(at(98, 20), QColor(Qt::red));
    EXPECT_EQ(at(62, 20), QColor(Qt::black)); // the former mask is drawn again
}

TEST_F(DisplayTest, drawsNothingOutsideAWindow)
{
    const Ref<Container> list = make<Container>();
    list->setWindow({0, 0, 50, 20});
    list->setPosition(10, 10);
    list->addChild(picture(100, 100));
    runtime.stage->addChild(list);
    EXPECT_EQ(at(59, 29), QColor(Qt::red));
    EXPECT_EQ(at(61, 20), QColor(Qt::black));
    EXPECT_EQ(at(20, 31), QColor(Qt::black));
    EXPECT_EQ(list->height(), 100); // its content goes on below
}

TEST_F(DisplayTest, drawsArtOnceAndSharply)
{
    const std::shared_ptr<const Art> square = art("<rect width=\"20\" height=\"20\" fill=\"#0f0\"/>");
    const Ref<Drawing> drawing = make<Drawing>(square);
    drawing->setPosition(10.7, 10);
    runtime.stage->addChild(drawing);
    EXPECT_EQ(at(11, 10), QColor(Qt::green));
    EXPECT_EQ(at(30, 29), QColor(Qt::green));
    // An equal cache key means that the pixels were not painted again. Drawing at 0.7 in between
    // must not cost the picture made for 1.
    const qint64 drawn = square->picture(1).pixels.cacheKey();
    drawing->setScale(0.7); // as in a tween
    at(0, 0);
    drawing->setScale(1);
    at(0, 0);
    EXPECT_EQ(square->picture(1).pixels.cacheKey(), drawn);
}

TEST_F(DisplayTest, drawsLinesToTheirRoundEnds)
{
    const Ref<Drawing> line
        = make<Drawing>(art("<path d=\"M20 20H60\" stroke=\"#f00\" stroke-width=\"20\" stroke-linecap=\"round\"/>"));
    // Round ends reach half the stroke width beyond the path, so the line covers 10 to 70 and not
    // just 20 to 60.
    runtime.stage->addChild(line);
    EXPECT_EQ(at(12, 20), QColor(Qt::red));
    EXPECT_EQ(at(67, 20), QColor(Qt::red));
    EXPECT_EQ(at(8, 20), QColor(Qt::black));
}

TEST_F(DisplayTest, stretchesArtBetweenItsEdges)
{
    const Ref<Drawing> panel = make<Drawing>(std::make_shared<Art>(
        "<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\"><rect width=\"30\" height=\"30\" fill=\"#f00\"/>"
        "<rect x=\"10\" y=\"10\" width=\"10\" height=\"10\" fill=\"#00f\"/></g></svg>",
        QMargins(10, 10, 10, 10)));
    // The margins keep their 10 units and only the middle grows, so blue spans 10 to 190 by 10 to
    // 90. Plain scaling would start it at 10 * 200 / 30, about 67.
    panel->stretch({200, 100});
    runtime.stage->addChild(panel);
    EXPECT_EQ(panel->width(), 200);
    EXPECT_EQ(at(8, 50), QColor(Qt::red));
    EXPECT_EQ(at(12, 12), QColor(Qt::blue));
    EXPECT_EQ(at(188, 88), QColor(Qt::blue));
    EXPECT_EQ(at(192, 50), QColor(Qt::red));
}

TEST_F(DisplayTest, picturesInTheStoreAndBeyondItKeepTheirOwnPixels)
{
    std::map<QRgb, QImage> pictures;
    // Each picture is filled with its number as an opaque colour, which is also its key in the
    // map. If two pictures shared memory, the first or last pixel of one would be wrong.
    for (QRgb number = 1; number <= 60; ++number) {
        QImage image = clearImage(number == 40 ? QSize(3000, 3000) : QSize(100 + number * 397 % 1500, 701));
        ASSERT_EQ(image.pixel(image.rect().bottomRight()), 0u);
        image.fill(0xff000000 + number);
        pictures[0xff000000 + number] = image;
        // Giving up earlier pictures on the way, 1 at 3 and 3 at 6, frees memory between those in
        // use. A picture made later must still start out clear.
        if (number % 3 == 0)
            pictures.erase(0xff000000 + number / 2);
    }
    for (const auto& [color, image] : pictures) {
        EXPECT_EQ(image.pixel(0, 0), color);
        EXPECT_EQ(image.pixel(image.rect().bottomRight()), color);
    }
}

TEST_F(DisplayTest, forgetsArtThatNobodyShows)
{
    constexpr qint64 bytes = 100 * 100 * 4;
    // Leaves room for three more pictures, while the loop draws ten of 40000 bytes, each from an
    // art of its own. The old budget is kept to be restored at the end.
    const qint64 budget = std::exchange(KeptPicture::budget, KeptPicture::bytesKept() + 3 * bytes);
    const auto square = [] { return art("<rect width=\"100\" height=\"100\" fill-opacity=\"0.5\"/>"); };
    std::vector<std::shared_ptr<const Art>> all;
    for (int i = 0; i < 10; ++i) {
        all.push_back(square());
        const Ref<Drawing> drawing = make<Drawing>(all.back());
        runtime.stage->addChild(drawing);
        drawn();
        drawing->setVisible(false); // hidden, not removed
    }
    EXPECT_LE(KeptPicture::bytesKept(), KeptPicture::budget);

    // Art that is shown stays in the cache, however much it is.
    for (const std::shared_ptr<const Art>& art : all)
        runtime.stage->addChild(make<Drawing>(art));
    drawn();
    // All ten are shown now, far over the budget. Were the first dropped and painted again, its
    // key would differ after the next drawing.
    const qint64 first = all.front()->picture(1).pixels.cacheKey();
    for (int i = 0; i < 3; ++i) // even when snapshots are taken in between
        make<Drawing>(square())->snapshot({100, 100});
    drawn();
    EXPECT_EQ(all.front()->picture(1).pixels.cacheKey(), first);
    KeptPicture::budget = budget;
}

} // namespace
