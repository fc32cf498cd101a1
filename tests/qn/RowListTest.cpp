#include "qn/ui/RowList.h"
#include "tests/harness/StageTest.h"

using testing::ElementsAre;
using testing::IsEmpty;

class RowListTest : public StageTest {
protected:
    RowListTest()
    {
        list->setWindow({0, 0, 500, 400});
        list->setMarks(up, down);
        runtime.stage->addChild(list);
    }

    RowSetup rows(int count, double pitch = 100)
    {
        return {.count = count,
            .pitch = pitch,
            .onFill = {screen.get(), [this](int i, Clip& row) { fill(i, row); }},
            .onTap = {screen.get(), [this](int i) { tapped.push_back(i); }}};
    }
    void fill(int i, Clip& row)
    {
        EXPECT_EQ(i, filled++);
        row.addChild(make<Picture>(image(500, i < 6 ? 90 : 190)));
    }

    // Drags the list without letting it glide. The first move only takes hold of it.
    void pull(double way)
    {
        runtime.pointer.press({250, 200});
        for (const double y : {260.0, 260 + way / 2, 260 + way, 260 + way}) {
            runtime.pointer.move({250, y});
            runFrames(1);
        }
    }
    void drag(double way)
    {
        pull(way);
        runtime.pointer.release({250, 260 + way});
        runtime.run(1.3s);
    }
    std::pair<bool, bool> marks() const { return {up->visible(), down->visible()}; }

    const Ref<RowList> list = make<RowList>();
    const Ref<Picture> up = make<Picture>();
    const Ref<Picture> down = make<Picture>();
    int filled = 0;
    std::vector<int> tapped;
};

TEST_F(RowListTest, centersARowAsFarAsItReaches)
{
    const struct {
        int count, index, place;
    } cases[]{{20, 0, 0}, {20, 5, -300}, {20, 18, -1600}, {20, 19, -1600}, {3, 2, 0}};
    for (const auto& [count, index, place] : cases) {
        filled = 0;
        list->init(rows(count));
        list->center(index);
        EXPECT_EQ(list->content->y(), place) << index;
        EXPECT_TRUE(list->row(index)->onDisplay()) << index;
    }
}

TEST_F(RowListTest, makesAndShowsOnlyTheRowsNearItsWindow)
{
    list->init(rows(1000));
    EXPECT_EQ(filled, 5);
    EXPECT_EQ(marks(), std::pair(false, true));
    const Ref<Clip> first = list->row(0);

    drag(-2000);
    EXPECT_EQ(filled, 25);
    for (int i = 0; i < filled; ++i)
        EXPECT_EQ(list->row(i)->onDisplay(), i >= 19) << i;
    tap({250, 150});
    EXPECT_THAT(tapped, ElementsAre(21));

    drag(5000);
    EXPECT_TRUE(first->onDisplay()) << "the same row comes back";
    EXPECT_EQ(filled, 25);
}

TEST_F(RowListTest, reachesItsEndAndNoFurther)
{
    for (const auto& [count, end] : {std::pair(0, 0), {4, 0}, {5, -100}, {30, -2600}}) {
        filled = 0;
        list->init(rows(count));
        EXPECT_EQ(list->content->y(), 0);
        drag(-9000);
        EXPECT_EQ(list->content->y(), end);
        EXPECT_EQ(marks(), std::pair(end < 0, false));
    }
}

TEST_F(RowListTest, rowsThatTurnOutHigherAreReachedInOneDrag)
{
    RowSetup setup = rows(12, 0);
    setup.gap = 10;
    list->init(setup);
    drag(-9000);
    EXPECT_EQ(list->row(7)->y(), 6 * 100 + 200);
    EXPECT_LT(list->content->y(), 400 - 12 * 100) << "further than the first rows let expect";
    drag(-9000);
    EXPECT_EQ(list->content->y(), 400 - (6 * 100 + 6 * 200));
}

TEST_F(RowListTest, loadsTheRowsOnShowOneAtATime)
{
    std::vector<int> loaded;
    Handler<> goOn;
    const auto load = [&](int i, Clip&, const Handler<>& next) {
        loaded.push_back(i);
        goOn = next;
    };
    RowSetup setup = rows(100);
    setup.onLoad = {screen.get(), load};
    list->init(setup);
    goOn();
    drag(-2000);
    EXPECT_THAT(loaded, ElementsAre(0, 1));
    goOn();
    EXPECT_THAT(loaded, ElementsAre(0, 1, 19)) << "rows that flew by wait until they are back";

    const Handler<> late = goOn;
    loaded.clear();
    filled = 0;
    list->init(setup);
    late();
    EXPECT_THAT(loaded, ElementsAre(0));
}

TEST_F(RowListTest, tapIsNeitherADragNorForAButton)
{
    list->init(rows(4));
    for (const double way : {19, 20, -20}) {
        runtime.pointer.press({250, 150});
        runtime.pointer.release({400, 150 + way});
    }
    EXPECT_THAT(std::exchange(tapped, {}), ElementsAre(1));

    const Ref<ButtonMotion> button = make<ButtonMotion>();
    button->addChild(make<Picture>(image(60, 60)));
    button->onExecute({screen.get(), [this] { tapped.push_back(-1); }}, list->tapLimit());
    list->row(0)->addChild(button);
    tap({30, 30});
    runtime.run(0.2s);
    EXPECT_THAT(tapped, ElementsAre(-1));
}

TEST_F(RowListTest, scrollsWhileItIsOnTheDisplayWhateverOthersDo)
{
    list->init(rows(100));
    const Ref<ScrollBox> message = make<ScrollBox>();
    runtime.stage->addChild(message);
    message->scroll();
    message->removeFromParent();

    pull(-300);
    list->removeFromParent();
    runtime.pointer.release({250, -500});
    runtime.run(1.3s);
    EXPECT_EQ(list->content->y(), -300);
    EXPECT_FALSE(list->content->listensTo(Event::Frame));

    runtime.stage->addChild(list);
    drag(-100);
    EXPECT_EQ(list->content->y(), -400);

    list->remove();
    list->remove();
    EXPECT_EQ(marks(), std::pair(false, false));
    tap({250, 150});
    EXPECT_THAT(tapped, IsEmpty());
}
