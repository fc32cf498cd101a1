/*
 * Fetches recorded match halves from the server, unpacks them into MovieRecords and checks that
 * they agree with the fixtures and with the information sent before a match. fetch() and
 * recordsOf() turn a file into records, follow() replays the score through a half, and
 * countWavering() runs the client's choice of animation over it. Most tests ask LocalServer
 * directly, while one goes through HTTP to prove the address in the reply.
 */
#include "base/SourcePath.h"
#include "classes/movie/model/MovieRecords.h"
#include "classes/movie/view/PlayerAnimation.h"
#include "server/HttpServer.h"

#include <QLineF>
#include <QSet>

#include <gtest/gtest.h>
#include <httplib.h>

using namespace Config;

namespace {

using Half = std::vector<MovieRecord>;

Half recordsOf(const QByteArray& file)
{
    Half records;
    // qUncompress() wants four bytes of length before the zlib data, which the file lacks. Zero
    // will do, because Qt takes that length as a first guess for its buffer and enlarges it as
    // needed. Records are separated by colons.
    for (const QByteArray& text : qUncompress(QByteArray(4, 0) + file).split(':'))
        records.emplace_back(text);
    return records;
}

Half fetch(LocalServer& server, const QString& folder, qint64 mid, int half)
{
    return recordsOf(server.answer(QString("/ptf/data/%1/%2_%3.zip").arg(folder).arg(mid).arg(half)).body);
}

Value preInfo(LocalServer& server, qint64 mid, const char* type = "galaxy")
{
    return server.perform("DOZID.readMoviePreInfo", {{"mid", mid}, {"type", type}}).payload;
}

// Checks that every goal is a ball in the right net and every named player has an avatar. Returns the final score.
Sides<int> follow(const Half& half, const Value& players)
{
    QSet<qint64> iids;
    for (const Value& player : players)
        iids += player["iid"].integer();
    // The first record holds the score at the start, so a second half counts on from the first.
    Sides<int> score = readScore(half.front());
    for (size_t i = 1; i < half.size(); ++i) {
        const MovieRecord& record = half[i];
        if (record.id() == REQUEST_GAME_GOAL) {
            // A goal record doesn't hold the ball's place here, so it is read from the record just
            // before, which must be a play record. The loop starts at 1, so there is always one
            // before.
            const PlayInfo play(half[i - 1]);
            EXPECT_GT(std::abs(play.ball.x() - 750), FIELD_WIDTH / 2);
            EXPECT_LT(std::abs(play.ball.y() - 499), 80);
            // The field's centre is at (750, 499). A ball beyond the right end is a goal for blue,
            // and the keeper near it, in slot 0, belongs to the other side, 1 - scorers.
            const int scorers = play.ball.x() > 750 ? TEAM_IDX_BLUE : TEAM_IDX_RED;
            EXPECT_LT(QLineF(play.ball, play.players[1 - scorers][0].place).length(), 200);
            ++score[scorers];
            EXPECT_EQ(readScore(record), score);
        } else if (record.id() == REQUEST_GAME_BALL) {
            EXPECT_TRUE(iids.contains(BallInfo(record).iid));
        }
    }
    return score;
}

// Counts how often a figure turns round and back within five frames.
int countWavering(const Half& half)
{
    struct Figure {
        QPointF place;
        Facing facing = FacingLeft;
        int turned = 0; // in which frame
    };
    Sides<Eleven<Figure>> figures;
    int count = 0;
    for (const MovieRecord& record : half) {
        if (record.id() != REQUEST_GAME_PLAY)
            continue;
        const PlayInfo play(record);
        for (const int side : {TEAM_IDX_BLUE, TEAM_IDX_RED}) {
            for (size_t slot = 0; slot < PLAYER_NUM; ++slot) {
                const auto& [state, place] = play.players[side][slot];
                Figure& figure = figures[side][slot];
                // The movement is the step from the place in the previous play record, which
                // std::exchange() hands out while storing the new one. In the first record it is
                // measured from (0, 0).
                const PlayerMoment moment{state, side == TEAM_IDX_BLUE ? FacingRight : FacingLeft, place,
                    place - std::exchange(figure.place, place), play.ball.x(), play.ballVelocity.y()};
                const auto choice = slot == 0 ? getGKAnimType(moment) : getPlayerAnimType(moment);
                // Without a choice the last facing stays. A turn counts if the one before was at
                // most five frames ago: turning in frame 100 and back in 104 counts, back in 110
                // doesn't.
                if (choice && std::exchange(figure.facing, choice->facing) != choice->facing)
                    count += play.frame - std::exchange(figure.turned, play.frame) <= 5;
            }
        }
    }
    return count;
}

} // namespace

TEST(HalfFileTest, everyFinishedFixtureCanBeWatched)
{
    LocalServer server;
    for (const Value& match : readJson(sourcePath("server/replies/cast/fixtures.json"))) {
        // A fixture without home_goal has no result yet and is skipped.
        if (match.contains("home_goal")) {
            EXPECT_EQ(preInfo(server, match["mid"].integer())["players"].size(), 26) << match["mid"].integer();
        }
    }
    EXPECT_EQ(server.answer("/ptf/data/galaxy/c/866_1.zip").status, 404); // still to be played
}

TEST(HalfFileTest, hasTheTeamsAndTheScoreOfItsFixtureEitherWayRound)
{
    const struct {
        int mid;
        Sides<QString> names;
        Sides<int> score;
    } cases[] = {{807, {"青葉FC", "疾風クラブ"}, {2, 1}}, {815, {"ほむらSC", "みやこFC"}, {1, 3}}};
    LocalServer server;
    for (const auto& [mid, names, score] : cases) {
        const Value players = preInfo(server, mid)["players"];
        const Half first = fetch(server, "galaxy/c", mid, 1);
        const Half second = fetch(server, "galaxy/c", mid, 2);
        ASSERT_EQ(first.front().size(), 475);
        // follow() returns the score at the end of the first half, which the second half must
        // start with.
        EXPECT_EQ(follow(first, players), readScore(second.front()));
        EXPECT_EQ(follow(second, players), score);

        const ResultInfo result(second.back());
        // A score of 2 to 1 needs three entries in the list of goals.
        EXPECT_EQ(int(result.goals.size()), score[0] + score[1]);
        for (const int side : {TEAM_IDX_BLUE, TEAM_IDX_RED}) {
            EXPECT_EQ(first.front().text(445 + side), names[side]);
            EXPECT_EQ(result.teams[side].name, names[side]);
            EXPECT_EQ(result.teams[side].total(), score[side]);
            EXPECT_EQ(result.teams[side].ratings[0].position, 10); // a blank in a name would shift it
        }
    }
}

TEST(HalfFileTest, figuresDoNotWaverBetweenLeftAndRight)
{
    LocalServer server;
    for (const int half : {1, 2})
        EXPECT_LT(countWavering(fetch(server, "galaxy/c", 807, half)), 60) << half; // 22 figures, 90 seconds
}

TEST(HalfFileTest, comesFromTheHostThatTheReplyNames)
{
    LocalServer server;
    // Runs while the reply is asked for and the file is fetched, so the address named there can be
    // reached over a real connection.
    const HttpServer http(server);
    const QString host = preInfo(server, 9001, "champions")["movie_info"][0]["addr"].text();
    const auto answer = httplib::Client("http://" + host.toStdString()).Get("/ptf/data/champions/9001_2.zip");
    // No connection gives an empty result, which must not be dereferenced below.
    ASSERT_TRUE(answer);
    const Half half = recordsOf(QByteArray::fromStdString(answer->body));
    EXPECT_EQ(std::ranges::count(half, REQUEST_GAME_STARTPKBATTLE, &MovieRecord::id), 1);
}

TEST(HalfFileTest, aCommentStaysWithItsMatchInTheOrderOfFrames)
{
    LocalServer server;
    // Taken before the comment is written, to show at the end that another match is unaffected.
    const Value others = preInfo(server, 813)["msgs"];
    // Frame 1 should put the comment first in the list. The braces must come back as they are,
    // although reply files use them for placeholders.
    server.perform("DOZID.writeMovieComment", {{"mid", 807}, {"type", "galaxy"}, {"frame", 1}, {"msg", "{いけ}"}});
    const Value first = preInfo(server, 807)["msgs"][0];
    EXPECT_EQ(first["msg"], Value("{いけ}"));
    EXPECT_EQ(first["name"], Value("葉山 蓮"));
    EXPECT_EQ(preInfo(server, 813)["msgs"], others);
}
