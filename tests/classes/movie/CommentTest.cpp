#include "classes/movie/controller/CommentController.h"
#include "classes/movie/model/Commentary.h"
#include "classes/movie/view/GameCommentSender.h"
#include "classes/movie/view/GameCommentator.h"
#include "runtime/EnterKey.h"
#include "tests/harness/Game.h"

#include <QRandomGenerator>
#include <QSet>

#include <gtest/gtest.h>

namespace {

CommentatorInfo said(const QByteArray& fields)
{
    return CommentatorInfo(MovieRecord("5018," + fields));
}

QSet<QString> sentencesOf(const QByteArray& kind, const QByteArray& value)
{
    QRandomGenerator dice(1);
    QSet<QString> sentences;
    for (int draw = 0; draw < 60; ++draw)
        sentences += remarkOn(said("蓮," + kind + ',' + value), dice).value().sentence;
    return sentences;
}

template <class T>
Ref<T> open(Game& game, const char* symbol)
{
    const Ref<T> screen = create<T>(symbol);
    game.runtime.stage->addChild(screen);
    return screen;
}

} // namespace

TEST(CommentaryTest, everyBandHasItsOwnSentence)
{
    QSet<QString> all;
    for (const char* kind : {"shoot", "post", "catch", "pk", "pass", "dribble", "cut", "player", "game"}) {
        for (const int value : {0, 1, 2, 50, 100, 1000, 2000, 3500, 5000, 7000, 9800, 9801})
            all += sentencesOf(kind, QByteArray::number(value));
    }
    EXPECT_EQ(all.size(), 80);
}

TEST(CommentaryTest, aLimitBelongsToOneBand)
{
    const struct {
        const char *kind, *value, *alike, *unlike;
    } cases[] = {{"shoot", "10", "0", "10.5"}, {"cut", "x", "9801", "9800"}, {"player", "50", "699", "49"},
        {"player", "8000", "x", "7999"}, {"game", "-1", "1", "0"}, {"game", "2.5", "9", "2"}};
    for (const auto& [kind, value, alike, unlike] : cases) {
        EXPECT_EQ(sentencesOf(kind, value), sentencesOf(kind, alike)) << kind << value;
        EXPECT_NE(sentencesOf(kind, value), sentencesOf(kind, unlike)) << kind << value;
    }
}

TEST(CommentatorTest, letsALineStandForThreeSecondsUnlessSomethingHappens)
{
    Game game(Game::usedDevice());
    game.logIn();
    const auto commentator = open<GameCommentator>(game, "GameCommentator");
    const auto speaksOf = [&](const char* name) { return game.text("comment_txt").contains(name); };

    commentator->setCommentatorComment(said("葉山,cut,500"));
    game.wait(2s);
    for (const char* dropped : {"風間,cut,500", "風間,feint,500", ",shoot,500", ",general,0"})
        commentator->setCommentatorComment(said(dropped));
    EXPECT_TRUE(speaksOf("葉山") && game.shows("speak"));

    commentator->setCommentatorComment(said("水野,shoot,500"));
    game.wait(2s);
    commentator->setCommentatorComment(said("風間,cut,500"));
    EXPECT_TRUE(speaksOf("水野") && game.shows("shout") && !game.shows("speak"));

    game.wait(1.1s);
    commentator->setCommentatorComment(said("風間,cut,500"));
    EXPECT_TRUE(speaksOf("風間"));

    commentator->setCommentatorComment(said("100%251,general,0"));
    EXPECT_EQ(game.text("comment_txt"), "100%1");
    EXPECT_FALSE(game.shows("silence") || game.shows("speak") || game.shows("shout"));
}

TEST(ViewersCommentsTest, flowFromTheirFrameUntilTheyHaveLeft)
{
    Game game(Game::usedDevice());
    game.logIn();
    const auto comments = open<CommentController>(game, "CommentController");
    const Value comment{{"frame", 100}, {"name", "ソラ"}, {"msg", "おしい！"}};
    comments->init(make<MovieCommentInfo>(Value{{"msgs", Value::list({comment})}}));
    comments->update(100);
    EXPECT_FALSE(game.shows("AnimationComment"));

    comments->update(101);
    const Ref<Clip> shown = &game.part("AnimationComment");
    EXPECT_EQ(shown->x(), 943);
    for (int frame = 102; frame < 500 && shown->parent(); ++frame)
        comments->update(frame);
    EXPECT_NEAR(shown->x() + shown->width(), -2.5, 2.5);
}

TEST(ViewersCommentsTest, theUsersOwnFlowsOnceTheServerHasIt)
{
    Game game(Game::usedDevice());
    game.logIn();
    const auto sender = open<GameCommentSender>(game, "CommentMC");
    QStringList sent;
    sender->setInitSettings(Match::league(2300003, 807), {sender.get(), [&](const QString& msg) { sent += msg; }});
    sender->setGameFrame(321);
    const auto send = [&](const QString& text) {
        game.type("commentTxt", text);
        game.tap("commentBtn");
        game.settle();
    };

    game.tap("commentVisibilityBtn");
    send(" 　");
    EXPECT_TRUE(game.server.callsOf("DOZID.writeMovieComment").empty());
    send(" いけ！");
    EXPECT_FALSE(game.shows("inputPanel"));
    EXPECT_EQ(game.server.callsOf("DOZID.writeMovieComment").at(0)["frame"], Value(321));

    game.tap("commentVisibilityBtn");
    game.part<TextField>("commentTxt").type("もう1点！");
    pressEnter(nullptr); // in whichever field has the keyboard
    game.settle();
    EXPECT_FALSE(game.shows("inputPanel"));
    EXPECT_EQ(sent, QStringList({" いけ！", "もう1点！"}));

    game.server.refuse("DOZID.writeMovieComment", "だめです。");
    game.tap("commentVisibilityBtn");
    EXPECT_EQ(game.text("commentTxt"), "");
    send("とどかない");
    EXPECT_EQ(sent.size(), 2);
    EXPECT_EQ(sender->draft(), "とどかない");
}
