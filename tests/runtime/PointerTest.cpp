#include "runtime/Drawing.h"
#include "runtime/Picture.h"
#include "runtime/Runtime.h"

#include <gmock/gmock.h>

namespace {

// A button of 100 by 60 with an icon on its face, in a panel in front of a background.
class PointerTest : public testing::Test {
protected:
    PointerTest()
    {
        place(background, runtime.stage, "background", 400, 300);
        panel->setName("panel");
        runtime.stage->addChild(panel);
        runtime.stage->setName("stage");
        button->setName("button");
        button->setPosition(100, 100);
        panel->addChild(button);
        place(face, button, "face", 100, 60);
        place(icon, button, "icon", 20, 20);
    }

    static void place(
        const Ref<Picture>& picture, const Ref<Container>& parent, const char* name, int width, int height)
    {
        picture->setImage(QImage(width, height, QImage::Format_RGB32));
        picture->setName(name);
        parent->addChild(picture);
    }

    void listen(DisplayObject* object, std::initializer_list<Event::Type> types)
    {
        for (const Event::Type type : types) {
            object->on(
                type, {screen.get(), [this](const Event& event) {
                           const char* const kinds[] = {"press", "move", "release", "tap"};
                           log.append(
                               QString("%1 %2>%3").arg(kinds[event.type], event.target->name(), event.current->name()));
                       }});
        }
    }

    void tap(QPointF from, QPointF to)
    {
        runtime.pointer.press(from);
        runtime.pointer.release(to);
    }

    Runtime runtime;
    const Ref<Container> panel = make<Container>(), button = make<Container>();
    const Ref<Picture> background = make<Picture>(), face = make<Picture>(), icon = make<Picture>();
    QStringList log;
    struct Screen : Object {};
    const Ref<Object> screen = make<Screen>();
};

TEST_F(PointerTest, tellsAnObjectItsParentsAndTheStage)
{
    for (DisplayObject* object : std::initializer_list<DisplayObject*>{button, panel, runtime.stage})
        listen(object, {Event::Press, Event::Move, Event::Release, Event::Tap});
    runtime.pointer.press({150, 130});
    runtime.pointer.move({160, 130});
    runtime.pointer.move({170, 130});
    runtime.runFrame();
    runtime.runFrame();
    runtime.pointer.release({170, 130});
    QStringList expected;
    for (const char* kind : {"press", "move", "release", "tap"})
        expected << QString("%1 button>button").arg(kind) << QString("%1 button>panel").arg(kind)
                 << QString("%1 button>stage").arg(kind);
    EXPECT_EQ(log, expected);

    log.clear();
    runtime.pointer.move({150, 130}); // no finger is down
    runtime.runFrame();
    runtime.pointer.release({150, 130});
    EXPECT_EQ(log, QStringList());
}

TEST_F(PointerTest, aMoveThatNobodyHasHeardOfComesBeforeTheRelease)
{
    QPointF released;
    runtime.stage->on(Event::Release, {screen.get(), [&](const Event& event) { released = event.position; }});
    runtime.pointer.press({10, 10});
    runtime.pointer.move({90, 10});
    runtime.pointer.release({10, 10});
    EXPECT_EQ(released, QPointF(10, 10));
}

TEST_F(PointerTest, findsWhatCanBeTouched)
{
    const auto hit = [&] { return runtime.stage->hit({110, 110}); }; // on the icon
    DisplayObject* const stage = runtime.stage;
    EXPECT_EQ(hit(), button); // its pictures do not listen themselves
    listen(icon, {Event::Tap});
    EXPECT_EQ(hit(), icon);

    const struct {
        const char* what;
        std::function<void()> change, back;
        const DisplayObject* reached;
    } cases[] = {
        {"invisible", [&] { button->setVisible(false); }, [&] { button->setVisible(true); }, stage},
        {"clear", [&] { button->setOpacity(0); }, [&] { button->setOpacity(1); }, icon},
        {"flat", [&] { button->setScaleX(0); }, [&] { button->setScaleX(1); }, stage},
        {"untouchable", [&] { button->setTouchable(false); }, [&] { button->setTouchable(true); }, stage},
        {"without its children", [&] { button->setTouchable(true, false); }, [&] { button->setTouchable(true); },
            button},
        {"its children alone", [&] { button->setTouchable(false, true); }, [&] { button->setTouchable(true); }, icon},
        {"an untouchable icon", [&] { icon->setTouchable(false); }, [&] { icon->setTouchable(true); }, button},
        {"inside a window",
            [&] {
                panel->setWindow({0, 0, 111, 111});
            },
            [&] { panel->setWindow({}); }, icon},
        {"outside a window",
            [&] {
                panel->setWindow({0, 0, 109, 300});
            },
            [&] { panel->setWindow({}); }, stage},
        {"beside its mask", [&] { button->setMask(icon), icon->setX(50); },
            [&] { button->setMask(nullptr), icon->setX(0); }, stage},
        {"turned away", [&] { button->setRotation(90); }, [&] { button->setRotation(0); }, stage},
    };
    for (const auto& [what, change, back, reached] : cases) {
        change();
        EXPECT_EQ(hit(), reached) << what;
        back();
    }
}

TEST_F(PointerTest, artIsTouchedWhereItIsDrawn)
{
    const Ref<Drawing> ring = make<Drawing>(
        std::make_shared<Art>("<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"art\">"
                              "<circle r=\"40\" fill=\"none\" stroke=\"#000\" stroke-width=\"10\"/></g></svg>"));
    listen(ring, {Event::Tap});
    ring->setPosition(300, 200);
    runtime.stage->addChild(ring);
    EXPECT_EQ(runtime.stage->hit({340, 200}), ring);
    EXPECT_NE(runtime.stage->hit({300, 200}), ring);
    EXPECT_NE(runtime.stage->hit({335, 235}), ring);
}

TEST_F(PointerTest, tapsAButtonAlsoWhenTheFingerSlips)
{
    listen(icon, {Event::Press});
    listen(button, {Event::Tap});
    listen(runtime.stage, {Event::Tap});
    tap({110, 110}, {190, 150}); // from the icon to the face
    tap({190, 150}, {110, 110});
    EXPECT_EQ(log.filter("tap"),
        QStringList({"tap button>button", "tap button>stage", "tap button>button", "tap button>stage"}));
    log.clear();
    tap({110, 110}, {210, 110}); // off the button
    EXPECT_EQ(log.filter("tap"), QStringList());
    tap({300, 10}, {10, 250}); // the stage itself, however far
    EXPECT_EQ(log.filter("tap"), QStringList("tap stage>stage"));
}

TEST_F(PointerTest, aSecondPressReleasesTheFirst)
{
    listen(button, {Event::Press, Event::Release, Event::Tap});
    runtime.pointer.press({150, 130});
    runtime.pointer.press({150, 130});
    EXPECT_EQ(log.size(), 4);
}

TEST_F(PointerTest, theStageHearsOfAReleaseOnADialogThatCameUpMeanwhile)
{
    listen(runtime.stage, {Event::Release, Event::Tap});
    runtime.pointer.press({150, 130});
    const Ref<Picture> dialog = make<Picture>();
    place(dialog, runtime.overlay, "dialog", 400, 300);
    runtime.pointer.release({150, 130});
    EXPECT_EQ(log, QStringList("release >stage"));
}

TEST_F(PointerTest, deliversToThoseWhoListenedBefore)
{
    int taps = 0;
    const Handler<const Event&> count{screen.get(), [&] { ++taps; }};
    button->on(Event::Tap, {screen.get(), [&] {
                                runtime.stage->on(Event::Tap, count); // closes what this tap opens
                                button->on(Event::Tap, count);
                            }});
    button->on(Event::Press, count);
    button->on(Event::Press, count);
    tap({150, 130}, {150, 130});
    EXPECT_EQ(taps, 1);
    tap({150, 130}, {150, 130});
    EXPECT_EQ(taps, 4);
}

struct Page : Container {
    void remove()
    {
        endLife();
        removeFromParent();
    }
    void onTap() { ++taps; }
    int taps = 0;
};

TEST_F(PointerTest, handlersMayTakeEverythingAway)
{
    Ref<Page> page = make<Page>();
    Ref<Container> closeBtn = make<Container>();
    page->setPosition(200, 200);
    page->addChild(closeBtn);
    closeBtn->addChild(make<Picture>(QImage(50, 50, QImage::Format_RGB32)));
    runtime.stage->addChild(page);
    const Weak<Page> seen(page);
    const Ref<Page> other = make<Page>();

    closeBtn->on(Event::Tap, {page.get(), [&] {
                                  closeBtn->off(Event::Tap);
                                  page->remove();
                                  page = nullptr;
                                  closeBtn = nullptr;
                                  EXPECT_TRUE(seen); // the page lives until its handler returns
                              }});
    closeBtn->on(Event::Tap, {other.get(), &Page::onTap}); // removed before its turn
    page->on(Event::Tap, {page.get(), &Page::onTap});      // the page is already removed
    listen(runtime.stage, {Event::Tap});
    tap({210, 210}, {210, 210});
    EXPECT_FALSE(seen);
    EXPECT_EQ(other->taps, 0);
    EXPECT_EQ(log.size(), 1);
}

TEST_F(PointerTest, aTapNeedsItsObjectOnTheDisplay)
{
    listen(button, {Event::Tap});
    button->on(Event::Release, {screen.get(), [&] { button->removeFromParent(); }});
    tap({150, 130}, {150, 130});
    EXPECT_EQ(log, QStringList());
}

TEST_F(PointerTest, dragsWithinBounds)
{
    panel->setScale(2);
    panel->setPosition(-200, -200); // the button's corner stays at 0, 0 of the stage
    button->on(Event::Press, {screen.get(), [&] { button->startDrag({50, 100, 100, 0}); }});
    const auto dragTo = [&](QPointF to) {
        runtime.pointer.move(to);
        runtime.runFrame();
        return QPointF(button->x(), button->y());
    };
    runtime.pointer.press({40, 40});
    EXPECT_EQ(dragTo({60, 70}), QPointF(110, 100));
    EXPECT_EQ(dragTo({900, 0}), QPointF(150, 100));
    EXPECT_EQ(dragTo({-900, 0}), QPointF(50, 100));
    background->startDrag({0, 0, 500, 500}); // ends the drag of the button
    EXPECT_EQ(dragTo({40, 40}), QPointF(50, 100));
    EXPECT_EQ(background->x(), 500);
    runtime.pointer.release({40, 40});

    runtime.pointer.press({-60, 40});
    runtime.pointer.release({-40, 40}); // the last step counts too
    EXPECT_EQ(button->x(), 60);
    runtime.pointer.press({300, 200});
    EXPECT_EQ(dragTo({350, 200}), QPointF(60, 100));
}

} // namespace

TEST_F(PointerTest, aDoubleTapDoesNotReachWhatItsFirstTapBroughtUp)
{
    const QPointF here(150, 130), beside(170, 130);
    listen(button, {Event::Tap});
    tap(here, here);
    tap(here, here);
    EXPECT_EQ(log.size(), 2);

    const Ref<Picture> question = make<Picture>();
    place(question, runtime.stage, "question", 400, 300);
    listen(question, {Event::Press, Event::Release, Event::Tap});
    tap(beside, beside);
    EXPECT_EQ(log.size(), 2);
    runtime.run(0.4s);
    tap(beside, beside);
    EXPECT_EQ(log.last(), "tap question>question");
}

TEST_F(PointerTest, whoHasMissedAButtonOrDraggedSomethingIsHeededAtOnce)
{
    const QPointF beside(95, 130), onButton(105, 130);
    listen(background, {Event::Tap});
    listen(button, {Event::Tap});
    tap(beside, beside);
    tap(onButton, onButton);
    EXPECT_EQ(log.last(), "tap button>button");
    tap(onButton, {300, 130});
    button->setVisible(false); // it has been dragged away
    tap(onButton, onButton);
    EXPECT_EQ(log.last(), "tap background>background");
    EXPECT_EQ(log.size(), 3);
}
