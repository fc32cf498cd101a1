#include "classes/common/rules/RulesPanel.h"
#include "runtime/KeptPicture.h"
#include "tests/harness/StageTest.h"

#include <QScopedValueRollback>

class ScrollBoxTest : public StageTest {
protected:
    ScrollBoxTest()
    {
        for (const char* module : {"Common", "Main"})
            runtime.library.load(QDir(platform.package.filePath(module)));
        panel = create<RulesPanel>();
    }

    void show(const QString& text)
    {
        panel->part<TextField>("box.contentTxt").setText(text);
        runtime.stage->addChild(panel);
        panel->init({});
    }

    void drag(double way)
    {
        QPointF finger(400, 300);
        runtime.pointer.press(finger);
        for (int i = 0; i < 10; ++i) {
            finger.ry() += way / 10;
            runtime.pointer.move(finger);
            runFrames(1);
        }
        runtime.pointer.release(finger);
        runtime.run(1.3s);
    }
    std::pair<bool, bool> marks() const { return {panel->find("upBtn")->visible(), panel->find("downBtn")->visible()}; }

    Ref<RulesPanel> panel;
};

TEST_F(ScrollBoxTest, longTextIsReadToItsEnd)
{
    show(QString("規約\n").repeated(30));
    const TextField& text = panel->part<TextField>("box.contentTxt");
    const Container& window = panel->part<>("box");
    EXPECT_EQ(marks(), std::pair(false, true));
    drag(-200);
    EXPECT_EQ(marks(), std::pair(true, true));
    for (int i = 0; i < 6; ++i)
        drag(-250);
    EXPECT_EQ(marks(), std::pair(true, false));
    const double end = window.fromStage(text.toStage({0, text.height()})).y();
    EXPECT_NEAR(end, window.window().height() - 50, 1);
}

TEST_F(ScrollBoxTest, aTextIsPaintedAsFarAsItIsSeen)
{
    show(QString("規約").repeated(5000));
    const QScopedValueRollback nothingIsDropped(KeptPicture::budget, std::numeric_limits<qint64>::max());
    const qint64 before = KeptPicture::bytesKept();
    panel->part("box").snapshot({770, 456});
    EXPECT_GT(KeptPicture::bytesKept(), before);
    EXPECT_LT(KeptPicture::bytesKept(), before + 4'000'000) << "all of it would be 34 million";
}

TEST_F(ScrollBoxTest, aTextThatIsSeenWholeStaysWhereItIs)
{
    const TextField& text = panel->part<TextField>("box.contentTxt");
    const double height = panel->part<>("box").window().height();
    for (QString lines = "規約"; text.textHeight() * 1.1 < height; lines += "\n規約") {
        show(lines);
        const QPointF place = text.toStage({});
        drag(-200);
        EXPECT_EQ(text.toStage({}), place);
        EXPECT_EQ(marks(), std::pair(false, false));
    }
}

TEST_F(ScrollBoxTest, rowsAreDraggedByTheGapsBetweenThem)
{
    const Ref<ScrollBox> list = make<ScrollBox>();
    list->setWindow({0, 0, 500, 400});
    runtime.stage->addChild(list);
    for (const double y : {0, 350, 700}) {
        const Ref<Picture> row = make<Picture>(image(500, 100));
        row->setY(y);
        list->content->addChild(row);
    }
    list->scroll();
    drag(-600);
    EXPECT_EQ(list->content->y(), -400);

    list->content->removeChild(list->content->childAt(list->content->childCount() - 1));
    list->scroll();
    EXPECT_EQ(list->content->y(), -50) << "as far as the rest still reaches";
}
