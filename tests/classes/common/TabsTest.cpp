#include "classes/common/tabs/PositionTabs.h"
#include "tests/classes/common/FamilyTest.h"

using testing::ElementsAre;

class TabsTest : public FamilyTest {
protected:
    TabsTest()
    {
        tabs->setPosition(100, 100);
        runtime.stage->addChild(tabs);
    }

    Clip& tab(int index) const { return tabs->part(QString("tab%1").arg(index)); }
    void tapTabs(std::initializer_list<int> indexes)
    {
        for (const int index : indexes)
            tap(tab(index).toStage({0, -30}));
    }
    std::vector<int> marked() const
    {
        std::vector<int> indexes;
        for (int i = 0; i < 11; ++i) {
            if (tab(i).currentFrame() == 2)
                indexes.push_back(i);
        }
        return indexes;
    }

    const Ref<PositionTabs> tabs = create<PositionTabs>();
    std::vector<int> told;
    const Handler<int> onSelect{screen.get(), [this](int index) { told.push_back(index); }};
};

TEST_F(TabsTest, oneTabIsMarkedAndTheScreenHearsOfTaps)
{
    tabs->init(onSelect, 3);
    runFrames(3);
    EXPECT_THAT(marked(), ElementsAre(3));
    tapTabs({3, 10, 10, 0});
    EXPECT_THAT(std::exchange(told, {}), ElementsAre(10, 0));

    tabs->init(onSelect, 0, TabRow::SelectedTab::TellsAgain);
    tapTabs({0, 5});
    EXPECT_THAT(told, ElementsAre(0, 5));

    screen->endLife();
    tapTabs({7});
    EXPECT_THAT(marked(), ElementsAre(5));
}

TEST_F(TabsTest, slotsOfAFormationMayBeFewerOrMoreThanTheTabs)
{
    EXPECT_EQ(symbolIn(tabs, "tab10.box"), "Position10");
    tabs->setPositions({7, 7, 99});
    EXPECT_EQ(symbolIn(tabs, "tab1.box"), "Position7");
    EXPECT_EQ(symbolIn(tabs, "tab2.box"), "");
    EXPECT_FALSE(tab(3).visible());

    tabs->setPositions(std::vector(12, 4));
    EXPECT_TRUE(tab(10).visible());
    EXPECT_EQ(symbolIn(tabs, "tab10.box"), "Position4");
}
