#include "classes/main/SoundPreload.h"
#include "platform/Platform.h"
#include "social/SceneNavigator.h"
#include "social/SocialInfo.h"
#include "tests/harness/EventLoop.h"
#include "tests/harness/Game.h"

#include <QCoreApplication>

#include <gtest/gtest.h>

// The server's answers arrive when the test says so.
class PreparationTest : public testing::Test {
protected:
    void slowDown() { Platform::instance().http = line; }

    // Logs in as far as the first request for a picture.
    void logInSlowly()
    {
        info.changeAccount("local-player", {});
        info.tutorial = 0;
        slowDown();
        game.tap("SoccerTitle.titleMc");
        for (int i = 0; i < 100 && !(game.shows("Kickoff") && game.shows("AvatarLoading")); ++i)
            answerAfter(0.1s);
    }

    void answerAfter(Seconds time)
    {
        game.wait(time);
        deliver();
    }

    void deliver()
    {
        line->deliver();
        awaitThreads();
        QCoreApplication::sendPostedEvents(); // delivers the pictures
    }

    bool deviceHolds(const Value& player) const
    {
        const Ref<Avatar> avatar = make<Avatar>();
        avatar->init({}, player);
        return avatar->loadedPer() == 1;
    }

    Game game;
    SocialInfo& info = SocialInfo::instance();
    const Ref<DirectHttp> line = make<DirectHttp>(game.server);
};

TEST_F(PreparationTest, tunesAndEffectsTakeHalfTheProgressEach)
{
    QDir(Platform::instance().storage.filePath("file")).removeRecursively();
    slowDown();
    const Ref<SoundPreload> sounds = make<SoundPreload>(game.root, Handler<>{game.root.get(), [] {}});
    QStringList shown;
    for (int sound = 0; sound < 32; ++sound) {
        line->deliver();
        shown.append(game.text("AvatarLoading.txt").chopped(1));
    }
    EXPECT_EQ(shown.join(' ').toStdString(),
        "4 8 12 16 20 25 29 33 37 41 45 45 52 55 57 60 62 65 67 70 72 75 77 80 82 85 87 90 92 95 97 100");
}

TEST_F(PreparationTest, theWarmUpWaitsWhileAnswersComeAndGoesOnBehindTheGame)
{
    logInSlowly();
    for (int answer = 0; answer < 4; ++answer)
        answerAfter(3s);
    EXPECT_TRUE(game.shows("AvatarLoading")) << "a slow line that works";

    game.wait(6.5s);
    EXPECT_FALSE(game.shows("AvatarLoading"));
    EXPECT_EQ(info.scenes().currentScene(), "ground");
    const Value players = game.server.payload("DOZID.writeLogin")["players"];
    const Value last = players[players.size() - 1];
    EXPECT_FALSE(deviceHolds(last));
    for (int answer = 0; answer < players.size() * int(AvatarPart::Count); ++answer)
        deliver();
    EXPECT_TRUE(deviceHolds(last));
}
