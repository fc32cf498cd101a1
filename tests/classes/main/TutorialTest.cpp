#include "classes/main/Tutorial.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sqllite/DBSqlLite.h"
#include "tests/harness/Game.h"

#include <gmock/gmock.h>

class TutorialTest : public testing::Test {
protected:
    TutorialTest()
    {
        game.runtime.stage->addChild(tutorial);
        tutorial->init({game.root.get(), [this] { ++starts; }});
    }

    void turnTo(int page)
    {
        for (int i = 1; i < page; ++i) {
            game.tap("Tutorial.rightBtn");
            game.wait(0.5s);
        }
    }
    QString line()
    {
        game.wait(4s);
        return game.text("secretary.txt");
    }
    qint64 storedFlag() const
    {
        const std::optional<Value> row = SocialInfo::instance().userTable->read();
        return row ? (*row)["tutorial"].integer() : -1;
    }

    Game game;
    const Ref<Tutorial> tutorial = create<Tutorial>();
    int starts = 0;
};

TEST_F(TutorialTest, leadsThroughItsPagesAndBack)
{
    EXPECT_FALSE(game.shows("Tutorial.leftBtn"));
    EXPECT_TRUE(line().startsWith("まずは、練習をして"));

    game.tap("Tutorial.rightBtn");
    game.tap("Tutorial.rightBtn"); // while the page still slides
    game.wait(0.5s);
    EXPECT_TRUE(game.shows("Tutorial3"));
    EXPECT_FALSE(game.shows("Tutorial2"));
    EXPECT_TRUE(line().startsWith("留学やスキル"));

    game.tap("Tutorial.leftBtn");
    game.wait(0.5s);
    EXPECT_TRUE(game.shows("Tutorial2"));
    EXPECT_TRUE(line().startsWith("試合は、時間がきたら"));
}

TEST_F(TutorialTest, lastPageStartsTheGameOnceAndForGood)
{
    turnTo(5);
    EXPECT_EQ(storedFlag(), 1) << "who leaves before the end sees it again";
    game.tap("Tutorial.rightBtn");
    game.tapAt({1044, 582});
    EXPECT_EQ(starts, 1);
    EXPECT_EQ(storedFlag(), 0);
}

TEST_F(TutorialTest, startsTheGameThoughTheDeviceCannotStoreIt)
{
    turnTo(5);
    SocialInfo::instance().db->execute({}, {}, "DROP TABLE user_data");
    game.tap("Tutorial.rightBtn");
    EXPECT_EQ(starts, 1);
}
