#include "base/Trace.h"
#include "classes/movie/controller/PlaybackPace.h"
#include "classes/movie/model/Divive.h"
#include "classes/movie/model/MovieCommentInfo.h"
#include "classes/movie/model/MovieLoader.h"
#include "classes/movie/model/MovieTeamsInfo.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

QByteArray deflated(const QByteArray& text)
{
    return qCompress(text).mid(4); // without Qt's own header
}

// Every field from `first` on holds its own index.
QByteArray numbered(int first, int count)
{
    QByteArray fields;
    for (int i = first; i < count; ++i)
        fields += ',' + QByteArray::number(i);
    return fields;
}

// Returns how many game frames one frame of the display reads, and how many of them it draws.
std::pair<int, int> runFrame(PlaybackPace& pace, Seconds sinceKickOff, int gameFrame, int speed = 1)
{
    pace.beginFrame(sinceKickOff);
    for (int read = 1, drawn = 0;; ++read) {
        const PlaybackPace::Step step = pace.stepFor(gameFrame++, speed);
        drawn += step != PlaybackPace::Step::Skip;
        if (step == PlaybackPace::Step::DrawAndWait)
            return {read, drawn};
    }
}

} // namespace

TEST(MatchFileTest, liesOnTheFirstServerAroundItsLeague)
{
    const auto server = [](int low, int high, const char* addr) {
        return Value{{"min_id", low}, {"max_id", high}, {"addr", addr}};
    };
    const Value servers = Value::list({server(2300001, 2400000, "c.example:81"), server(2100000, 3400001, "[::1]")});
    const std::pair<Match, const char*> cases[] = {
        {Match::league(2300002, 812), "http://c.example:81/ptf/data/galaxy/c/812_2.zip"},
        {Match::league(2300001, 812), "http://[::1]/ptf/data/galaxy/c/812_2.zip"},
        {Match::league(3399999, 1), "http://[::1]/ptf/data/galaxy/m/1_2.zip"},
        {Match::league(2200000, 1), "http://[::1]/ptf/data/galaxy//1_2.zip"},
        {Match::league(3400000, 1), "http://[::1]/ptf/data/galaxy//1_2.zip"},
        {Match::rays(7, 2), "http://[::1]/ptf/data/rays2/7_2.zip"},
        {Match::league(2100000, 1), ""},
        {Match::allstar(0), ""},
    };
    for (const auto& [match, address] : cases)
        EXPECT_EQ(matchFileAddress(servers, match, 2).toString().toStdString(), address);

    for (const char* addr : {"", "a/b", "user@host", "host?", "host#", "host:", "host:99999", "host\n", "%3", "a b"})
        EXPECT_TRUE(matchFileAddress(Value::list({server(0, 3000000, addr)}), Match::allstar(1), 1).isEmpty()) << addr;
}

TEST(MatchFileTest, isOneWholeStreamOfLimitedSize)
{
    const QByteArray file = deflated(QByteArray("5002,x:").repeated(30000));
    std::optional<MovieInfo> half = MovieInfo::fromFile(file);
    ASSERT_TRUE(half);
    int breaks = 0, records = 0;
    for (; half->hasData(); ++records)
        breaks += half->getData()->id() == Config::REQUEST_GAME_DISCONTINUE;
    EXPECT_EQ(breaks, 30000);
    EXPECT_EQ(records, 30001);
    EXPECT_FALSE(half->getData());

    EXPECT_FALSE(MovieInfo::fromFile({}));
    EXPECT_FALSE(MovieInfo::fromFile("<html>"));
    EXPECT_FALSE(MovieInfo::fromFile(file.chopped(1)));
    EXPECT_TRUE(MovieInfo::fromFile(deflated(QByteArray(MovieInfo::largestText, ':'))));
    EXPECT_FALSE(MovieInfo::fromFile(deflated(QByteArray(MovieInfo::largestText + 1, ':'))));
}

TEST(MatchFileTest, brokenFieldsReadAsNothing)
{
    const MovieRecord record("5001,-5.9,12x,nan,1e300,,%E8%93%AE+%zz%-1%4,4000000000");
    EXPECT_EQ(record.integer(1), -5);
    for (const int index : {-1, 2, 3, 5, 8})
        EXPECT_EQ(record.real(index), 0) << index;
    EXPECT_EQ(record.integer(4), MovieRecord::largest);
    EXPECT_EQ(record.decodedText(6), "蓮+%zz%-1%4");
    EXPECT_EQ(record.iid(7), 4000000000);
    EXPECT_EQ(PlayInfo(record).frame, 0);

    EXPECT_EQ(ActionInfo(MovieRecord("5025,shoot,0,0,21")).figure.value().slot, 10);
    EXPECT_FALSE(ActionInfo(MovieRecord("5025,shoot,0,0,22")).figure);
    EXPECT_FALSE(ActionInfo(MovieRecord("5025,shoot,0,0,-1")).figure);
    const Sides<std::vector<Kick>> kicks = readKicks(MovieRecord("5016,2 7 1 ,"));
    EXPECT_THAT(kicks[0], ElementsAre(Kick::Scored, Kick::Unmarked, Kick::Missed));
    EXPECT_THAT(kicks[1], ElementsAre());
}

TEST(MatchFileTest, eachSideHasItsOwnFields)
{
    const TraceCapture dump;
    const MovieTeamsInfo info(MovieRecord("5000" + numbered(1, 475)));
    const MovieTeam& right = info.teams[1];
    EXPECT_EQ(info.teams[0].status, (StatusSummary{455, 456, 457, 458}));
    EXPECT_EQ(right.status, (StatusSummary{459, 460, 461, 462}));
    EXPECT_EQ(right.headCountryFileName, "/flag/472.gif");
    EXPECT_EQ(right.players[0].name, "225");
    EXPECT_EQ(right.players[10].spot, QPointF(428, 429));
    EXPECT_EQ(right.players[10].statuses.back(), 444);
    EXPECT_EQ(dump.lines.size(), 22 * 15);
    EXPECT_EQ(dump.lines[1], "1:11");

    const PlayInfo play(MovieRecord("5001" + numbered(1, 99)));
    EXPECT_EQ(play.players[1][0].state, 55);
    EXPECT_EQ(play.players[1][10].place, QPointF(96, 97));
    EXPECT_EQ(readPlayerNames(MovieRecord("5013" + numbered(1, 45)))[1][10], "43");
}

TEST(MatchFileTest, ratingsFollowTheGoalsHoweverManyAreClaimed)
{
    const QByteArray entries
        = QByteArray(",179 3 0 蓮 0 湊").repeated(12) + ",1 陸 10 6.5" + QByteArray(",0").repeated(20) + ",1 海 0 7.0";
    for (const QByteArray claimed : {"12", "13", "99999999999"}) {
        const ResultInfo result(MovieRecord("5010" + numbered(1, 22) + ',' + claimed + entries));
        ASSERT_EQ(result.goals.size(), 12u);
        EXPECT_EQ(result.goals[11].team, 1);
        EXPECT_EQ(result.goals[11].assistant, "湊");
        EXPECT_EQ(result.teams[0].ratings[0].name, "陸");
        EXPECT_FALSE(result.teams[1].ratings[9].played);
        EXPECT_EQ(result.teams[1].ratings[10].value, "7.0");
        EXPECT_EQ(result.teams[1].total(), 3 + 5);
    }
    EXPECT_TRUE(ResultInfo(MovieRecord("5010" + numbered(1, 22) + ",-4" + entries)).goals.empty());
}

TEST(MatchFileTest, leaguesHaveNamesAndKeepersStandOut)
{
    const std::pair<int, const char*> names[]
        = {{2100005, "リーグA"}, {2200007, "リーグB7"}, {3300012, "リーグM12"}, {1100000, ""}, {3400001, ""}};
    for (const auto& [id, name] : names)
        EXPECT_EQ(Divive::getName(id), name);
    EXPECT_THAT(Divive::getGKColor("red", "red"), ElementsAre("yellow", "grey"));
    EXPECT_THAT(Divive::getGKColor("blue", "black"), ElementsAre("yellow", "purple"));
    EXPECT_THAT(Divive::getGKColor("black", "yellow"), ElementsAre("purple", "purple"));
}

TEST(MatchFileTest, commentsWaitUntilTheirFrameHasPassed)
{
    const Value msgs = Value::list({{{"frame", 40}}, {{"frame", 99}}, {{"frame", 100}}, {{"frame", 50}}});
    const Ref<MovieCommentInfo> comments = make<MovieCommentInfo>(Value{{"msgs", msgs}});
    EXPECT_EQ(comments->getData(100).size(), 2u);
    EXPECT_EQ(comments->getData(100).size(), 0u);
    EXPECT_EQ(comments->getData(101).size(), 2u);
}

TEST(PlaybackPaceTest, takesBackHalfOfItsLagInTheFirstHalf)
{
    PlaybackPace pace;
    EXPECT_EQ(runFrame(pace, 0s, 0), std::pair(1, 1));
    EXPECT_EQ(runFrame(pace, 4.2s, 30), std::pair(1, 1));
    EXPECT_EQ(runFrame(pace, 6s, 60), std::pair(15, 15));
    EXPECT_EQ(runFrame(pace, 6s, 300, 2), std::pair(1, 1));
    EXPECT_EQ(runFrame(pace, 6s, 301, 2), std::pair(2, 1));

    PlaybackPace ofSecondHalf;
    EXPECT_EQ(runFrame(ofSecondHalf, 0s, 2700), std::pair(1, 1));
    EXPECT_EQ(runFrame(ofSecondHalf, 20s, 2760), std::pair(1, 1));
}
