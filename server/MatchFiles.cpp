#include "server/MatchFiles.h"

#include "server/Json.h"
#include "social/TeamStatus.h"

#include <QFile>
#include <QHash>

#include <array>
#include <charconv>

// A stored half (tools/assets/matches/records.py) has a line for each record. A game frame's line holds only the
// differences from the frame before, in tenths. All other lines hold their record twice, "as stored|turned round", with
// placeholders such as {a.emblem} and {b3.name} for the stored teams a and b and their members.
namespace {

using Marks = QHash<QString, QString>;

constexpr int tenths = 10;
constexpr int pitchLength = 1320;
constexpr int pitchWidth = 780;
constexpr int formationWidth = 720;
constexpr int groundLength = 1500;
constexpr int groundWidth = 998;
constexpr int cameraSumX = -526; // a camera's x plus that of the camera opposite
constexpr int cameraSumY = -434;
constexpr int fastestCompression = 1;
constexpr int lengthPrefix = 4; // bytes that qCompress puts before the zlib stream

enum PlayField { LeftShare = 2, RightShare, CameraX, CameraY, BallX, BallY, BallVx = 9, BallVy, Figures };
constexpr int figureFields = 4;
constexpr int teamFields = 11 * figureFields;
using Play = std::array<int, Figures + 2 * teamFields>;

const char* const statusKeys[]
    = {"speed", "power", "stamina", "judgment", "mental", "cooperation", "strategy", "pass", "technique",
        "shoot_saving", "dribble_intuition", "heading_sense", "trap_rushout", "passcut_leadership", "tackle_pk"};

// Records have no escaping, so full-width signs replace their separators.
QString fieldOf(const Value& value)
{
    return value.text().replace(',', u'，').replace(':', u'：');
}

void markMember(Marks& marks, const QString& member, const Value& player, bool isLeft)
{
    const double x = player["posx"].number();
    const double y = player["posy"].number() * pitchWidth / formationWidth;
    const Value status = addItemStatus(player);
    marks[member + "name"] = fieldOf(player["name"]);
    marks[member + "word"] = fieldOf(player["name"]).replace(' ', u'　');
    marks[member + "encoded"] = player["name"].text().toUtf8().toPercentEncoding();
    marks[member + "iid"] = player["iid"].text();
    marks[member + "position"] = player["position"].text();
    marks[member + "x"] = QString::number(qRound(isLeft ? x : pitchLength - x));
    marks[member + "y"] = QString::number(qRound(isLeft ? y : pitchWidth - y));
    for (const char* key : statusKeys)
        marks[member + key] = QString::number(status[key].integer());
}

void markTeam(Marks& marks, const QString& team, const Value& side, const Value& color, bool isLeft)
{
    const StatusSummary status = getTotalTeamStatus(side["stamem"], side["head"], side["default_positions"]);
    const Value facts{{"name", side["team"]["name"]}, {"rank", side["team"]["galaxy_rank"]}, {"color", color},
        {"emblem", side["emblem"]["filename"]}, {"head", side["head"]["name"]}, {"portrait", side["head"]["filename"]},
        {"country", side["head"]["country"]}, {"strategy", side["strategy"]["name"]},
        {"strategy_id", side["strategy"]["id"]}, {"fid", side["formation"]["fid"]},
        {"formation", side["formation"]["filename"]}, {"basic", status.literacy}, {"offense", status.of},
        {"defense", status.df}, {"mental", status.mental}};
    for (const auto& [key, value] : facts.entries())
        marks[team + '.' + key] = fieldOf(value);
    for (int number = 0; const Value& player : side["members"])
        markMember(marks, team + QString::number(number++) + '.', player, isLeft);
}

// The away team wears its away kit if that is easier to tell from the home team's.
Value guestColor(const Value& hosts, const Value& guests)
{
    const auto clashes = [&](const char* kit) {
        static const QStringList dark{"black", "blue", "purple"};
        const QString one = hosts["home"]["color"].text();
        const QString other = guests[kit]["color"].text();
        return int(one == other) + int(dark.contains(one) && dark.contains(other));
    };
    return guests[clashes("away") < clashes("home") ? "away" : "home"]["color"];
}

Marks marksOf(const Value& match, bool isTurned)
{
    const Value& home = match["home"]["team"];
    Marks marks{{"galaxy_id", home["galaxy_id"].text()}, {"section_id", match["section_id"].text()}};
    markTeam(marks, isTurned ? "b" : "a", match["home"], home["home"]["color"], true);
    markTeam(marks, isTurned ? "a" : "b", match["away"], guestColor(home, match["away"]["team"]), false);
    return marks;
}

QByteArray filled(const QString& record, const Marks& marks)
{
    QStringList pieces = record.split('{');
    for (qsizetype i = 1; i < pieces.size(); ++i) {
        const QString mark = pieces[i].section('}', 0, 0);
        if (!marks.contains(mark))
            throw ServerFault("the match lacks " + mark);
        pieces[i].replace(0, mark.size() + 1, marks[mark]);
    }
    return pieces.join(QString()).toUtf8();
}

void advance(Play& play, const QByteArray& differences)
{
    const char* next = differences.begin();
    for (int& number : play) {
        int difference = 0;
        next = std::from_chars(next, differences.end(), difference).ptr;
        next += next != differences.end();
        number += difference;
    }
}

// The same frame, seen from the opposite stand.
Play turnedRound(Play play)
{
    const auto turn = [&](int field, int sumX, int sumY) {
        play[field] = sumX * tenths - play[field];
        play[field + 1] = sumY * tenths - play[field + 1];
    };
    std::swap(play[LeftShare], play[RightShare]);
    turn(CameraX, cameraSumX, cameraSumY);
    turn(BallX, groundLength, groundWidth);
    turn(BallVx, 0, 0);
    for (int figure = Figures; figure < int(play.size()); figure += figureFields)
        turn(figure + 1, groundLength, groundWidth);
    std::rotate(play.begin() + Figures, play.begin() + Figures + teamFields, play.end());
    return play;
}

QByteArray recordOf(const Play& play)
{
    constexpr int longestField = 13;
    char text[std::tuple_size_v<Play> * longestField];
    char* end = text;
    for (const int number : play) {
        if (number < 0)
            *end++ = '-';
        end = std::to_chars(end, std::end(text), std::abs(number) / tenths).ptr;
        if (const int fraction = std::abs(number) % tenths) {
            *end++ = '.';
            *end++ = char('0' + fraction);
        }
        *end++ = ',';
    }
    return {text, end - text - 1};
}

QByteArrayList storedLines(const QDir& storedMatches, const Value& match, int half)
{
    QFile file(storedMatches.filePath(QString("%1_%2.z").arg(match["stored"]["file"].text()).arg(half)));
    if (!file.open(QIODevice::ReadOnly))
        throw ServerFault("there is no " + file.fileName());
    return qUncompress(file.readAll()).split('\n');
}

// Indices of the fields in a result record. Fields of the teams come in pairs, the home team first. The goals follow
// their count, and the ratings follow the goals.
enum ResultField { BestPlayer = 10, Possession = 12, Shots = 14, Corners = 16, Passes = 18, Cuts = 20, GoalCount = 22 };
enum GoalWord { GoalFrame, GoalSide, Scorer, Helper = 4 };
enum RatingWord { RatedPlayer, Rating = 3 };
constexpr char resultRecord[] = "5010,";
constexpr int elevenSize = 11;
const char* const sideKeys[] = {"home", "away"};

Value playerOf(const Value& match, const QString& iid)
{
    for (const char* side : sideKeys) {
        for (const Value& player : match[side]["members"]) {
            if (player["iid"].text() == iid)
                return player;
        }
    }
    return {};
}

// A goal's frame number is its time in the match, in seconds.
Value goalOf(const Value& match, const QStringList& words)
{
    return {{"time", words[GoalFrame].toInt()}, {"tid", match[sideKeys[words[GoalSide].toInt()]]["team"]["tid"]},
        {"shoot_name", playerOf(match, words[Scorer])["name"].text()},
        {"assist_name", playerOf(match, words[Helper])["name"].text()}};
}

// The record begins with the goalkeeper, whose slot is the last.
Value ratedPlayers(const Value& match, const QStringList& ratings)
{
    Value players = Value::list();
    for (int slot = 0; slot < elevenSize; ++slot) {
        const QStringList words = ratings[(slot + 1) % elevenSize].split(' ');
        const Value player = playerOf(match, words[RatedPlayer]);
        players.append({{"name", player["name"]}, {"position", player["position"]}, {"eval", words[Rating]}});
    }
    return players;
}

Value resultTeam(const Value& match, const QStringList& fields, int side, const QString& color)
{
    const Value& club = match[sideKeys[side]];
    const auto figure = [&](ResultField field) { return fields[field + side].toInt(); };
    return {{"tid", club["team"]["tid"]}, {"name", club["team"]["name"]}, {"color", color},
        {"emblem_filename", club["emblem"]["filename"]}, {"goal", match[sideKeys[side] + QString("_goal")]},
        {"posession", fields[Possession + side]}, {"shoot", figure(Shots)}, {"ck", figure(Corners)},
        {"pass", figure(Passes)}, {"cut", figure(Cuts)}, {"default_positions", club["default_positions"]},
        {"players", ratedPlayers(match, fields.last((2 - side) * elevenSize))}};
}

} // namespace

QByteArray makeHalfFile(const QDir& storedMatches, const Value& match, int half)
{
    const bool isTurned = match["stored"]["is_turned"].truth();
    const Marks marks = marksOf(match, isTurned);
    Play play{};
    QByteArrayList records;
    for (const QByteArray& line : storedLines(storedMatches, match, half)) {
        if (line.contains('|')) {
            records += filled(line.split('|').at(isTurned), marks);
        } else {
            advance(play, line);
            records += recordOf(isTurned ? turnedRound(play) : play);
        }
    }
    return qCompress(records.join(':'), fastestCompression).sliced(lengthPrefix);
}

Value makeResult(const QDir& storedMatches, const Value& match)
{
    const QByteArrayList lines = storedLines(storedMatches, match, 2);
    const auto line = std::find_if(
        lines.rbegin(), lines.rend(), [](const QByteArray& one) { return one.startsWith(resultRecord); });
    if (line == lines.rend())
        throw ServerFault("the stored match has no result");

    const bool isTurned = match["stored"]["is_turned"].truth();
    const Marks marks = marksOf(match, isTurned);
    const QStringList fields = QString(filled(line->split('|').at(isTurned), marks)).split(',');
    Value goals = Value::list();
    for (const QString& goal : fields.sliced(GoalCount + 1, fields[GoalCount].toInt()))
        goals.append(goalOf(match, goal.split(' ')));
    const Value home = resultTeam(match, fields, 0, marks[isTurned ? "b.color" : "a.color"]);
    const Value away = resultTeam(match, fields, 1, marks[isTurned ? "a.color" : "b.color"]);
    return {{"mom_name", playerOf(match, fields[BestPlayer])["name"]}, {"teams", Value::list({home, away})},
        {"goals", goals}};
}
