#include "classes/common/match/MatchViewer.h"
#include "debug/InstanceWatcher.h"
#include "platform/Platform.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"
#include "tests/harness/Game.h"
#include "tests/harness/RecordingAudio.h"

#include <gtest/gtest.h>

namespace {

// Delivers a test's files in place of the server's halves. A half that the test has not set never arrives.
class HalfFiles : public Http {
public:
    explicit HalfFiles(const Ref<Http>& rest) : _rest(rest) {}

    Ref<HttpRequest> get(const QUrl& address, Done done) override
    {
        if (!address.path().endsWith(".zip"))
            return _rest->get(address, done);
        const Ref<HttpRequest> request = make<HttpRequest>();
        if (const std::optional<HttpAnswer>& answer = address.path().endsWith("_1.zip") ? first : second)
            after(0s, {request.get(), [=] { done(*answer); }});
        return request;
    }
    Ref<HttpRequest> post(const QUrl& address, const QByteArray& type, const QByteArray& body, Done done) override
    {
        return _rest->post(address, type, body, done);
    }

    std::optional<HttpAnswer> first, second;

private:
    const Ref<Http> _rest;
};

HttpAnswer fileOf(const QByteArray& records)
{
    return {200, qCompress(records).mid(4)};
}

QByteArray plays(int first, int count)
{
    QByteArray records;
    for (int frame = first; frame < first + count; ++frame)
        records += ":5001," + QByteArray::number(frame);
    return records;
}

} // namespace

class ViewerTest : public testing::Test {
protected:
    ViewerTest() { game.logIn(); }

    void open(const Match& match = Match::league(2300003, 807))
    {
        watchMatch(match, {game.root.get(), [this] { ++revelations; }});
        game.tap("AlertBox.button1");
    }

    void open(const std::optional<HttpAnswer>& first, const std::optional<HttpAnswer>& second, bool isOver = false)
    {
        const Ref<HalfFiles> files = make<HalfFiles>(game.line);
        files->first = first;
        files->second = second;
        Platform::instance().http = files;
        game.line->change("DOZID.readMoviePreInfo", [](Value& reply) { reply.remove("players"); });
        Match match = Match::league(2300003, 807);
        match.isOver = isOver;
        open(match);
    }

    bool comes(const QString& part)
    {
        return game.waitFor([&] { return game.shows(part); }, 300s);
    }

    bool hasClosed() { return !game.shows("MovieMain") && !info.practiceFlag && game.reaches("SoccerMenu.cityBtn"); }

    // Whether the viewer closes, and reports exactly once that the user knows the result.
    bool closes(Seconds within = 1s)
    {
        game.waitFor([this] { return revelations > 0; }, within);
        return std::exchange(revelations, 0) == 1 && hasClosed();
    }

    bool givesUp(Seconds within = 1s)
    {
        if (!game.waitFor([this] { return game.shows("AlertBox"); }, within) || game.shows("MovieMain"))
            return false;
        EXPECT_EQ(game.text("AlertBox.messageTxt"), "試合ムービーをダウンロードできませんでした。");
        game.tap("AlertBox.button1");
        return revelations == 0 && hasClosed();
    }

    Game game{Game::usedDevice()};
    SocialInfo& info = SocialInfo::instance();
    int revelations = 0;
};

TEST_F(ViewerTest, saysThatItCannotGetTheFirstHalfAndRevealsNothing)
{
    const HttpAnswer good = fileOf("5000:5010");
    for (const HttpAnswer& bad : {HttpAnswer{404}, HttpAnswer{200, "<html>"}, fileOf("5001,1:5010")}) {
        open(bad, good);
        EXPECT_TRUE(givesUp());
    }
}

TEST_F(ViewerTest, letsTheOpenersTunePlayOnWhenItClosesBeforeThePlayback)
{
    const Ref<RecordingAudio> audio = make<RecordingAudio>();
    Platform::instance().audio = audio;
    SocialSound& sound = SocialSound::instance();
    sound.soundOn = true;
    sound.onStopSound();
    sound.onPlaySound("movieResult");
    open({}, {});
    game.wait(70s); // a slow line
    game.tap("loading.closeBtn");
    EXPECT_TRUE(hasClosed());
    EXPECT_EQ(revelations, 0);
    EXPECT_EQ(audio->log.filter("loop ").size(), 1);
    EXPECT_EQ(audio->log.filter("end ").size(), 0);
}

TEST_F(ViewerTest, playsTheFirstHalfAloneWhenTheSecondIsUnplayedOrLost)
{
    const HttpAnswer first = fileOf("5001,1::5000" + plays(0, 30) + ":5000:5010,1");
    open(first, HttpAnswer{404});
    ASSERT_TRUE(comes("GameResultMC"));
    EXPECT_FALSE(closes(6.5s));
    EXPECT_TRUE(closes());

    for (const auto& [second, isOver] : {std::pair(HttpAnswer{}, false), {HttpAnswer{404}, true}}) {
        open(first, second, isOver);
        ASSERT_TRUE(comes("GameResultMC"));
        EXPECT_TRUE(givesUp(7.5s));
    }
}

TEST_F(ViewerTest, namesTheWinnerOfAShootOutOnBothBoards)
{
    open(fileOf("5000:5010,1"), fileOf("5000:5015:5016,2,2:5016,2 1 1 ,2 2:5010,0,1,1,0,0,左,右"));
    ASSERT_TRUE(comes("GameResultMC"));
    game.wait(1s);
    EXPECT_FALSE(game.shows("shootOut"));
    ASSERT_TRUE(comes("outcomeTxt"));
    EXPECT_EQ(game.text("outcomeTxt"), "PK戦 1 - 2　右の勝利");
    ASSERT_TRUE(comes("GameEvalMC.shootOut"));
    EXPECT_EQ(game.text("shootOut.scoreTxt"), "PK 1 - 2");
    EXPECT_TRUE(game.shows("rWinner") && !game.shows("lWinner"));
}

TEST_F(ViewerTest, showsACardAtTheNextBreakAndCatchesUpInTheFirstHalf)
{
    const QByteArray cards = QByteArray(":5028:5002").repeated(3);
    const auto half = [&](int first) {
        return fileOf("5000" + plays(first, 1) + ":5028:5027" + plays(first + 1, 60) + ":5002" + cards
            + plays(first + 61, 900) + ":5010,1");
    };
    open(half(0), half(2700));
    for (const auto& [atCard, later] : {std::pair("1分", "12分"), std::pair("46分", "52分")}) {
        ASSERT_TRUE(comes("RefereeRedMov"));
        EXPECT_EQ(game.text("time_txt"), atCard);
        game.wait(26s); // 28 s since the kick-off, of which 3 may be lost
        EXPECT_EQ(game.part("shade").currentFrame(), 1);
        EXPECT_EQ(game.text("time_txt"), later);
    }
}

TEST_F(ViewerTest, keepsDoubleSpeedButNotTheTeamsPanelForTheNextMatch)
{
    const HttpAnswer half = fileOf("5000" + plays(0, 300) + ":5010,1");
    open(half, half);
    game.tap("speedMC");
    game.tap("teamBtn");
    ASSERT_TRUE(comes("GameEvalMC"));
    EXPECT_TRUE(game.shows("TeamsInfoPanel"));
    info.moveScene("ground");
    game.settle();
    EXPECT_TRUE(closes());

    open(half, half);
    ASSERT_TRUE(comes("commentator"));
    EXPECT_FALSE(game.shows("TeamsInfoPanel") || game.shows("speed2"));
    game.wait(4.5s);
    EXPECT_EQ(game.text("time_txt"), "4分");
}

TEST_F(ViewerTest, handsABegunCommentOnToTheSecondHalf)
{
    const HttpAnswer half = fileOf("5000:5024" + plays(0, 300) + ":5010,1");
    open(half, half);
    ASSERT_TRUE(comes("commentVisibilityBtn"));
    game.tap("commentVisibilityBtn");
    game.type("commentTxt", "おし");
    ASSERT_TRUE(comes("GameResultMC"));
    EXPECT_FALSE(game.shows("inputPanel"));
    ASSERT_TRUE(game.waitFor([&] { return !game.shows("commentVisibilityBtn"); }, 60s));
    ASSERT_TRUE(comes("commentVisibilityBtn"));
    game.tap("commentVisibilityBtn");
    EXPECT_EQ(game.text("commentTxt"), "おし");
}

TEST_F(ViewerTest, marksTheUserButNoNamesake)
{
    open();
    EXPECT_TRUE(comes("usersMark"));
    game.tap("PageGameController.closeBtn");
    game.settle();

    const HttpAnswer half = fileOf("5000,0,0,0,0,葉山 蓮" + plays(0, 30) + ":5010,1");
    open(half, half);
    ASSERT_TRUE(comes("kickoffanim"));
    EXPECT_FALSE(game.shows("usersMark"));
}

TEST_F(ViewerTest, canBeLeftAtAnyMomentAndLeavesNothingBehind)
{
    const QString tune = SocialSound::instance().soundNum();
    const auto leaveAt = [this](const QString& part, int minute) {
        game.line->firstMinute = minute;
        open();
        if (comes("PageGameController") && game.shows("speed2"))
            game.tap("speedMC");
        ASSERT_TRUE(comes(part)) << part.toStdString();
        game.wait(0.3s);
        game.tap("MovieMain.closeBtn");
        EXPECT_TRUE(closes()) << part.toStdString();
    };
    InstanceWatcher& watcher = InstanceWatcher::instance();
    const auto whatLives = [&] {
        game.wait(8s); // a tween holds its object to its end
        return watcher.getWatchString().toStdString();
    };
    watcher.startSampling();
    leaveAt("GameEvalMC", 89);
    EXPECT_EQ(SocialSound::instance().soundNum(), tune);
    const std::string afterFirst = whatLives();
    const std::pair<const char*, int> moments[] = {{"GameIntroController", 0}, {"kickoffanim", 0}, {"text_goal", 29},
        {"RefereeYellowMov", 14}, {"GameResultMC", 44}};
    for (const auto& [part, minute] : moments)
        leaveAt(part, minute);
    EXPECT_EQ(whatLives(), afterFirst);
    watcher.stopSampling();
}
