#include "qn/ui/SwipePager.h"
#include "tests/harness/StageTest.h"

#include <numeric>

using testing::ElementsAre;
using testing::IsEmpty;

// Pages of two cards, 100 wide and 200 apart, in a box that rests at x 300.
class PagerTest : public StageTest {
protected:
    PagerTest()
    {
        box->setPosition(300, 100);
        arrows[0]->setPosition(0, 600);
        arrows[1]->setPosition(1000, 600);
        runtime.stage->addChild(box);
        for (const Ref<Picture>& arrow : arrows)
            runtime.stage->addChild(arrow);
    }

    PagerSetup cards(int count, int page = 0)
    {
        return {.count = count,
            .perPage = 2,
            .onMake = {screen.get(),
                [this](int i, Container* holder) {
                    const Ref<ButtonMotion> card = make<ButtonMotion>();
                    card->addChild(make<Picture>(image(100, 100)));
                    card->setX(200 * (i % 2));
                    card->onExecute({screen.get(), [=, this] { tapped = i; }}, SwipePager::tapLimit);
                    holder->addChild(card);
                    made.push_back(i);
                }},
            .page = page};
    }

    void swipe(double way, QPointF from = {350, 150})
    {
        runtime.pointer.press(from);
        runtime.pointer.move(from + QPointF(way, 0));
        runFrames(1);
        runtime.pointer.release(from + QPointF(way, 0));
    }

    // Returns the x of each page in the box, whose first child is the touch area.
    std::vector<double> places() const
    {
        std::vector<double> all;
        for (int i = 1; i < box->childCount(); ++i)
            all.push_back(box->childAt(i)->x());
        return all;
    }
    std::pair<bool, bool> arrowsShown() const { return {arrows[0]->visible(), arrows[1]->visible()}; }

    const Ref<Container> box = make<Container>();
    const Ref<Picture> arrows[2] = {make<Picture>(image(40, 40)), make<Picture>(image(40, 40))};
    const Ref<TextField> number = make<TextField>(TextStyle(), QRectF(0, 0, 200, 40));
    const Ref<SwipePager> pager = make<SwipePager>(box, arrows[0], arrows[1], number);
    std::vector<int> made;
    int tapped = -1;
};

TEST_F(PagerTest, aNotchOfTheWheelTurnsAPage)
{
    pager->init(cards(6));
    for (const auto& [way, page] : {std::pair(90, 1), {90, 2}, {90, 2}, {-90, 1}}) {
        runtime.pointer.wheel({350, 150}, {0, double(way)});
        runtime.pointer.wheel({350, 150}, {0, double(way)}); // counts as the same movement
        runtime.run(1s);
        EXPECT_EQ(pager->page(), page);
    }
}

TEST_F(PagerTest, aPageThatScrollsDoesNotSway)
{
    PagerSetup setup = cards(6);
    setup.turningWay = setup.firmWay = 200;
    pager->init(setup);
    runtime.pointer.press({350, 150});
    for (const auto& [way, x] : {std::pair(-60, 300), {-199, 300}, {-220, 300}, {-250, 270}}) {
        runtime.pointer.move(QPointF(350 + way, 150));
        runFrames(1);
        EXPECT_EQ(box->x(), x) << way;
    }
    runtime.pointer.release({100, 150});
    runtime.run(1s);
    EXPECT_EQ(pager->page(), 1);
}

TEST_F(PagerTest, swipeTurnsThePageOrLetsItSpringBack)
{
    struct Case {
        int page;
        double way;
        int pageAfter;
        Seconds time;
    };
    for (const Case& c : {Case{0, -50, 0, 0.2s}, Case{0, -51, 1, 0.5s}, Case{1, 51, 0, 0.5s}, Case{1, 50, 1, 0.2s},
             Case{0, 51, 0, 0.5s}, Case{2, -300, 2, 0.5s}}) {
        SCOPED_TRACE(c.way);
        pager->init(cards(6, c.page));
        swipe(c.way);
        EXPECT_EQ(box->x(), 300);
        EXPECT_EQ(places().front(), c.way) << "the page stays where the finger left it";
        EXPECT_EQ(pager->page(), c.pageAfter);
        runtime.run(c.time - 0.05s);
        EXPECT_NE(places(), std::vector{0.0});
        runtime.run(0.1s);
        EXPECT_THAT(places(), ElementsAre(0));
    }
    swipe(-80, {450, 150});
    EXPECT_EQ(pager->page(), 2) << "from the gap between two cards, beyond the last page";
}

TEST_F(PagerTest, fingerDrawsThePageNoFurtherThanAllowed)
{
    PagerSetup setup = cards(6, 1);
    setup.pullLeft = 100;
    setup.pullRight = 60;
    for (const auto& [way, place] : {std::pair{-250, -100}, std::pair{250, 60}}) {
        pager->init(setup);
        swipe(way);
        EXPECT_EQ(places().front(), place);
        EXPECT_EQ(pager->page(), way < 0 ? 2 : 0);
    }
}

TEST_F(PagerTest, arrowsAndNumberFollowThePage)
{
    const std::pair none(false, false);
    for (const int count : {0, 2}) {
        pager->init(cards(count));
        EXPECT_EQ(arrowsShown(), none);
    }
    pager->init(cards(5, 9));
    EXPECT_EQ(pager->page(), 2) << "the last there is";
    EXPECT_EQ(arrowsShown(), std::pair(true, false));
    EXPECT_EQ(number->text(), "3/3ページ");

    tap({10, 610});
    EXPECT_EQ(number->text(), "2/3ページ");
    EXPECT_EQ(arrowsShown(), none);
    runtime.run(0.6s);
    EXPECT_EQ(arrowsShown(), std::pair(true, true));
    EXPECT_THAT(made, ElementsAre(0, 1, 4, 2, 3)) << "no page before it is needed";
}

TEST_F(PagerTest, anEntryIsThereOnceItsPageIsMade)
{
    EXPECT_FALSE(pager->entry(0));
    pager->init(cards(3));
    EXPECT_EQ(pager->entry(1)->x(), 200);
    EXPECT_FALSE(pager->entry(2));
    pager->onTapRight();
    EXPECT_TRUE(pager->entry(2) && !pager->entry(3) && !pager->entry(4));
}

TEST_F(PagerTest, quickTurnsEndOnThePageOnShow)
{
    int turned = 0;
    PagerSetup setup = cards(8);
    setup.onTurned = {screen.get(), [&] { ++turned; }};
    pager->init(setup);
    const std::pair<std::vector<int>, int> roads[] = {{{1, 1}, 2}, {{1, -1}, 2}, {{1, 1, -1, -1, 1}, 2}};
    for (const auto& [steps, page] : roads) {
        turned = 0;
        for (const int step : steps) {
            step > 0 ? pager->onTapRight() : pager->onTapLeft();
            runFrames(3);
        }
        runtime.run(0.6s);
        EXPECT_EQ(pager->page(), page);
        EXPECT_THAT(places(), ElementsAre(0));
        EXPECT_EQ(turned, 1);
    }
}

TEST_F(PagerTest, onlyAShortWayIsATap)
{
    pager->init(cards(4));
    for (const auto& [way, card] : {std::pair{20, -1}, std::pair{-60, -1}, std::pair{19, 2}}) {
        tapped = -1;
        swipe(way);
        runtime.run(0.6s);
        EXPECT_EQ(tapped, card) << way;
    }
}

TEST_F(PagerTest, removalEndsTheGestureAndTheSlide)
{
    pager->init(cards(4));
    runtime.pointer.press({350, 150});
    runtime.pointer.move({250, 150});
    runFrames(1);
    pager->remove();
    pager->remove();
    EXPECT_EQ(box->x(), 300);
    EXPECT_EQ(box->childCount(), 0);

    pager->init(cards(4)); // with the finger still down
    runtime.pointer.release({250, 150});
    runtime.run(0.1s);
    EXPECT_EQ(pager->page(), 0);
    EXPECT_THAT(places(), ElementsAre(0));

    pager->onTapRight();
    pager->init(cards(4));
    runtime.run(0.6s);
    EXPECT_THAT(places(), ElementsAre(0));
    EXPECT_EQ(arrowsShown(), std::pair(false, true));
}

TEST_F(PagerTest, loadsABlockOfPagesAndDropsTheOneBefore)
{
    std::vector<int> loaded;
    std::vector<int> unloaded;
    PagerSetup setup = cards(25, 7);
    setup.loads = {.onLoad = {screen.get(),
                       [&](int i, const Handler<>& next) {
                           loaded.push_back(i);
                           next();
                       }},
        .onUnload = {screen.get(), [&](int i) { unloaded.push_back(i); }},
        .pages = 5};
    const auto entries = [](int first, int end) {
        std::vector<int> all(size_t(end - first));
        std::iota(all.begin(), all.end(), first);
        return all;
    };
    const auto turn = [&](int step) {
        loaded.clear();
        unloaded.clear();
        step > 0 ? pager->onTapRight() : pager->onTapLeft();
    };

    pager->init(setup);
    EXPECT_EQ(loaded, entries(10, 20));
    EXPECT_EQ(made.size(), 10) << "a card is there before its picture";
    turn(1);
    turn(1);
    EXPECT_THAT(loaded, IsEmpty());
    EXPECT_THAT(unloaded, IsEmpty());
    turn(1);
    EXPECT_EQ(unloaded, entries(10, 20));
    EXPECT_EQ(loaded, entries(20, 25));
    turn(-1);
    EXPECT_EQ(unloaded, entries(20, 25));
    EXPECT_EQ(loaded, entries(10, 20));

    setup.loads.pages = 1;
    pager->init(setup);
    turn(1);
    EXPECT_EQ(unloaded, entries(14, 16));
    EXPECT_THAT(loaded, IsEmpty()) << "not while the page moves";
    runtime.run(0.6s);
    EXPECT_EQ(loaded, entries(16, 18));
}
