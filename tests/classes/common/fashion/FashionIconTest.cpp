#include "classes/common/fashion/FashionIcon.h"
#include "tests/harness/Game.h"

#include <QBitmap>
#include <QRegion>

#include <gtest/gtest.h>

class FashionIconTest : public testing::Test {
protected:
    FashionIconTest() { game.logIn(); }

    static FashionItem item(const QString& key, const QString& filename, int bid = 1, int position = 0)
    {
        return {
            key, "/avatar/" + key + '/', {{"bid", bid}, {"filename", filename}, {"filename_back", filename}}, position};
    }

    QImage loaded(const FashionItem& item, FashionIcon::Size size = FashionIcon::InList)
    {
        const Ref<FashionIcon> icon = make<FashionIcon>(item, size);
        int callbacks = 0;
        icon->load({game.root.get(), [&] { ++callbacks; }});
        game.wait(0.5s);
        EXPECT_EQ(callbacks, 1);
        return icon->snapshot({300, 300}, {150, 150});
    }

    static QRect drawn(const QImage& image)
    {
        return QRegion(QBitmap::fromImage(image.createAlphaMask())).boundingRect().translated(-150, -150);
    }

    Game game{Game::usedDevice()};
};

TEST_F(FashionIconTest, everyKindStandsInTheMiddleOfItsFrame)
{
    const std::pair<const char*, const char*> items[]
        = {{"skin", "01"}, {"hair", "_07_red"}, {"face", "face_05"}, {"shirt", "red"}, {"pants", "yellow"},
            {"socks", "blue"}, {"spike", "gold"}, {"acc_head", "crown"}, {"acc_face", "goggles"}, {"acc_paint", "star"},
            {"acc_chest", "_medal"}, {"acc_back", "_wings"}, {"acc_ride", "_cloud"}};
    for (const auto& [key, filename] : items) {
        SCOPED_TRACE(key);
        EXPECT_NE(loaded(item(key, filename)), loaded(item(key, "missing")));
        for (const auto& [size, most] : {std::pair{FashionIcon::InList, 104}, {FashionIcon::Alone, 220}}) {
            const QRect area = drawn(loaded(item(key, filename), size));
            EXPECT_LE(std::max(area.width(), area.height()), most + 1);
            EXPECT_GE(std::max(area.width(), area.height()), 50);
            EXPECT_LE(QRectF(area).center().manhattanLength(), 4);
        }
    }
}

TEST_F(FashionIconTest, knowsKeepersAndWhatIsNoItem)
{
    EXPECT_NE(loaded(item("shirt", "red", 1, 10)), loaded(item("shirt", "red")));
    const QImage none = loaded(item("acc_head", "crown", 0));
    EXPECT_FALSE(drawn(none).isEmpty());
    EXPECT_EQ(none, loaded(item("acc_ride", "", 0)));
    EXPECT_TRUE(drawn(loaded(item("umbrella", "red"))).isEmpty());
}

TEST_F(FashionIconTest, canBeRemovedWhileItLoads)
{
    const Ref<FashionIcon> icon = make<FashionIcon>(item("shirt", "black"));
    icon->load({game.root.get(), [] { ADD_FAILURE() << "it called back"; }});
    icon->remove();
    game.wait(1s);
    EXPECT_EQ(icon->childCount(), 0);
}
