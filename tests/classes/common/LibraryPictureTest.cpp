#include "classes/common/library/LibraryPicture.h"
#include "runtime/Library.h"
#include "tests/harness/Game.h"

#include <QRegularExpression>

#include <gtest/gtest.h>

TEST(LibraryPictureTest, takesThePlaceOfTheOneBefore)
{
    Game game{Game::usedDevice()};
    const Ref<Clip> holder = make<Clip>();
    showRank(holder, 7);
    ASSERT_EQ(holder->childCount(), 1);
    showPosition(holder, 10);
    EXPECT_EQ(holder->bounds(), QRectF(0, 0, 52, 33));

    for (const char* name : {"atlantis", "", "SoccerTitle"}) {
        showPosition(holder, 0);
        showLibraryPicture(holder, name, {30, 20});
        EXPECT_EQ(holder->childCount(), 0) << name;
    }
}

// A part that juts out of a picture would shrink and shift it when it is shown at a fixed size.
TEST(LibraryPictureTest, everyFamilyIsWholeAndOfOneSize)
{
    const struct {
        const char* pattern;
        int count;
        QSize size;
    } families[]{
        {"^(nihon|camerun|burajiru|itaria|doitu)$", 5, {30, 20}},
        {"^Position\\d", 11, {104, 66}},
        {"^status_", 30, {112, 36}},
        {"^st_", 33, {84, 27}},
        {"^IconRank", 20, {60, 60}},
        {"^Section\\d", 19, {96, 96}},
        {"^CommonTeamColorBar", 7, {400, 56}},
        {"^CommonTeamColorSquare", 7, {28, 28}},
        {"^ist._", 25, {56, 56}},
        {"^irst._", 25, {68, 68}},
        {"^stat_", 25, {48, 48}},
        {"^mst._", 25, {172, 304}},
        {"^Text_", 25, {520, 110}},
        {"^Abroad_(?!wide)", 8, {290, 348}},
        {"^Abroad_wide_", 8, {990, 300}},
    };
    Game game{Game::usedDevice()};
    const Ref<Clip> holder = make<Clip>();
    for (const auto& [pattern, count, size] : families) {
        const QStringList names = game.runtime.library.symbols().filter(QRegularExpression(pattern));
        EXPECT_GE(names.size(), count) << pattern;
        for (const QString& name : names) {
            showLibraryPicture(holder, name);
            EXPECT_EQ(holder->bounds().toRect(), QRect(QPoint(), size)) << name.toStdString();
        }
    }
}
