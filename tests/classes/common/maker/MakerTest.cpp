#include "classes/common/maker/SelectAvatar.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"
#include "tests/harness/Game.h"

#include <gtest/gtest.h>

class MakerTest : public testing::Test {
protected:
    MakerTest()
    {
        game.line->sparesWarmUp = true;
        game.logIn();
    }
    ~MakerTest() override { maker->remove(); }

    void open(bool picksAtOnce = true)
    {
        maker = create<SelectAvatar>();
        maker->init(player,
            {.onReady = {game.root.get(), [this] { game.runtime.stage->addChild(maker); }},
                .onShown = {game.root.get(), [this] { ++shown; }},
                .onNext = {game.root.get(), [this] { ++handedOver; }},
                .picksAtOnce = picksAtOnce});
    }

    void tapAndRest(const QString& part)
    {
        game.tap(part);
        game.wait(1.1s);
    }

    qint64 chosen(const char* key) const { return player.avatar[key].integer(); }
    const DisplayObject* figure() const { return maker->part<>("avatarBox.box").childAt(0); }

    Game game;
    NewPlayer player;
    Ref<SelectAvatar> maker;
    int shown = 0;
    int handedOver = 0;
};

TEST_F(MakerTest, aGenderBeginsTheLookAnewWithItsOwnHair)
{
    open();
    game.settle();
    for (const char* part : {"hairBtn", "fashion2Btn", "uniformBtn", "fashion1Btn"})
        tapAndRest(part);
    EXPECT_EQ(chosen("hair"), 130);
    EXPECT_EQ(chosen("shirt"), 451);
    EXPECT_EQ(player.look["hair"]["filename_back"].text(), "_03_black");

    game.tap("femaleBtn");
    EXPECT_FALSE(game.shows("SelectAvatarFrame"));
    EXPECT_TRUE(game.shows("woman") && !game.shows("man"));
    EXPECT_EQ(chosen("hair"), 160);
    EXPECT_EQ(chosen("shirt"), 450);

    tapAndRest("hairBtn");
    game.tap("fashion1Btn");
    EXPECT_EQ(chosen("hair"), 170);

    for (const QPointF point : {game.pointOn("hairBtn"), game.pointOn("maleBtn")}) { // before either has acted
        game.runtime.pointer.press(point);
        game.runtime.pointer.release(point);
    }
    game.wait(1s);
    EXPECT_FALSE(game.shows("SelectAvatarFrame"));
}

TEST_F(MakerTest, nothingIsPickedInAPauseInATurnOrByADrag)
{
    open(false);
    game.settle();
    game.tap("hairBtn");
    game.tap("fashion1Btn");
    EXPECT_EQ(chosen("hair"), 110) << "the list has just opened";

    game.wait(1s);
    game.drag("fashion1Btn", 45, 0);
    EXPECT_EQ(chosen("hair"), 110) << "a drag";

    game.wait(1s);
    game.tap("fashion1Btn");
    game.tap("fashion2Btn");
    EXPECT_EQ(chosen("hair"), 120) << "right after a pick";

    game.wait(1s);
    game.tap("SelectAvatar.rightBtn");
    game.tap("fashion7Btn");
    EXPECT_EQ(chosen("hair"), 120) << "the page is turning";

    game.wait(1s);
    game.tap("fashion7Btn");
    EXPECT_EQ(chosen("hair"), 121);
}

TEST_F(MakerTest, aPickShowsAtOnceAndTheFigureStaysWhilePicturesAreOnTheirWay)
{
    open();
    game.settle();
    tapAndRest("hairBtn"); // its icons are the pictures that the figure wears
    const DisplayObject* before = figure();
    game.tapAt(game.pointOn("fashion3Btn"));
    EXPECT_NE(figure(), before);

    tapAndRest("skinBtn"); // a skin's icon shows only the head
    before = figure();
    game.line->slowness = 100;
    game.tap("fashion3Btn");
    EXPECT_EQ(figure(), before);
    EXPECT_GT(before->height(), 0);
}

TEST_F(MakerTest, controlsWaitForTheFirstPreview)
{
    game.line->slowness = 10;
    open();
    ASSERT_TRUE(game.waitFor([&] { return maker->onDisplay(); }, 5s));
    ASSERT_EQ(shown, 0);
    ButtonMotion& femaleBtn = maker->part<ButtonMotion>("controls.femaleBtn");
    femaleBtn.dispatch({Event::Tap, &femaleBtn});
    game.wait(15s);
    EXPECT_EQ(player.gender, NewPlayer::Man);
    EXPECT_EQ(shown, 1);
    EXPECT_FALSE(SocialInfo::instance().loadingFlag());
}

TEST_F(MakerTest, aNameIsOneToSixteenUnitsWide)
{
    const std::pair<QString, QString> names[] = {
        {"", "名前を入力してください。"},
        {"あいうえおかきくけ", "名前は半角16文字以内で入力してください。\n(18/16)"},
        {"あいうえおかきく", ""},
        {"abcdefghijklmnop", ""},
        {" 　", "名前を入力してください。"},
    };
    open();
    game.settle();
    for (const auto& [name, complaint] : names) {
        handedOver = 0;
        game.type("unameTxt", name);
        tapAndRest("nextBtn");
        EXPECT_EQ(player.uname, name);
        EXPECT_EQ(handedOver, int(complaint.isEmpty()));
        if (!complaint.isEmpty()) {
            EXPECT_EQ(game.text("AlertBox.messageTxt"), complaint);
            tapAndRest("AlertBox.button1");
        }
    }
}
