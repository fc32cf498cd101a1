#include "classes/movie/model/MovieRecords.h"

#include <algorithm>
#include <limits>

using namespace Config;

namespace {

constexpr double farthest = 10'000;

double readLength(const MovieRecord& record, int index)
{
    return std::clamp(record.real(index), -farthest, farthest);
}

int readTeam(const MovieRecord& record, int index)
{
    return record.integer(index) == TEAM_IDX_BLUE ? TEAM_IDX_BLUE : TEAM_IDX_RED;
}

std::vector<Kick> readKickList(const MovieRecord& list)
{
    const int count = list.size() - (list.text(list.size() - 1).isEmpty() ? 1 : 0);
    std::vector<Kick> kicks;
    for (int i = 0; i < count; ++i) {
        const int code = list.integer(i);
        kicks.push_back(code == int(Kick::Missed) || code == int(Kick::Scored) ? Kick(code) : Kick::Unmarked);
    }
    return kicks;
}

ResultInfo::Team readResultTeam(const MovieRecord& record, int side, int firstRating)
{
    ResultInfo::Team team{
        .firstGoals = record.integer(2 + side),
        .secondGoals = record.integer(4 + side),
        .name = record.text(6 + side),
        .emblem = record.text(8 + side),
        .possession = record.text(12 + side),
        .shots = record.text(14 + side),
        .corners = record.text(16 + side),
        .passes = record.text(18 + side),
        .cuts = record.text(20 + side),
    };
    int field = firstRating + side * PLAYER_NUM;
    for (MatchRating& rating : team.ratings) {
        const MovieRecord entry = record.items(field++);
        rating = {entry.integer(0) != 0, entry.text(1), entry.integer(2), entry.text(3)};
    }
    return team;
}

} // namespace

QPointF readPlace(const MovieRecord& record, int index)
{
    return {readLength(record, index), readLength(record, index + 1)};
}

PlayInfo::PlayInfo(const MovieRecord& record)
    : frame(frameOf(record)),
      camera(readPlace(record, 4)),
      ball(readPlace(record, 6)),
      ballHeight(readLength(record, 8)),
      ballVelocity(readPlace(record, 9))
{
    constexpr int fieldsPerPlayer = 4;
    int field = 11;
    for (Eleven<Figure>& team : players) {
        for (Figure& figure : team) {
            figure = {PlayerState(record.integer(field)), readPlace(record, field + 1)};
            field += fieldsPerPlayer;
        }
    }
}

int PlayInfo::frameOf(const MovieRecord& record)
{
    return std::max(0, record.integer(1));
}

Sides<int> readScore(const MovieRecord& record)
{
    return {std::max(0, record.integer(1)), std::max(0, record.integer(2))};
}

QString scoreText(const Sides<int>& score)
{
    return QString("%1 - %2").arg(score[TEAM_IDX_BLUE]).arg(score[TEAM_IDX_RED]);
}

Sides<Eleven<QString>> readPlayerNames(const MovieRecord& record)
{
    constexpr int fieldsPerPlayer = 2;
    Sides<Eleven<QString>> names;
    int field = 1;
    for (Eleven<QString>& team : names) {
        for (QString& name : team) {
            name = record.decodedText(field);
            field += fieldsPerPlayer;
        }
    }
    return names;
}

BallInfo::BallInfo(const MovieRecord& record)
    : name(record.text(1)),
      position(record.integer(2)),
      stamina(std::clamp(record.real(3), 0.0, 1.0)),
      iid(record.iid(5))
{
}

ActionInfo::ActionInfo(const MovieRecord& record) : type(record.text(1)), name(record.text(5)), iid(record.iid(6))
{
    const int number = record.integer(4);
    if (number >= 0 && number < TEAM_NUM * PLAYER_NUM)
        figure = {number / PLAYER_NUM, number % PLAYER_NUM};
}

StrategyInfo::StrategyInfo(const MovieRecord& record) : team(readTeam(record, 1)), strategyId(record.integer(2)) {}

Sides<std::vector<Kick>> readKicks(const MovieRecord& record)
{
    return {readKickList(record.items(1)), readKickList(record.items(2))};
}

Sides<int> ShootOutInfo::score() const
{
    const auto goalsOf = [this](size_t side) { return int(std::ranges::count(kicks[side], Kick::Scored)); };
    return {goalsOf(TEAM_IDX_BLUE), goalsOf(TEAM_IDX_RED)};
}

std::optional<int> ShootOutInfo::winner() const
{
    const auto [left, right] = score();
    if (left == right)
        return {};
    return left > right ? TEAM_IDX_BLUE : TEAM_IDX_RED;
}

CommentatorInfo::CommentatorInfo(const MovieRecord& record)
    : text(record.decodedText(1)),
      kind(record.text(2)),
      value(record.isNumber(3) ? record.real(3) : std::numeric_limits<double>::infinity())
{
}

InterludePlayer::InterludePlayer(const MovieRecord& record, int firstField)
    : team(readTeam(record, firstField)),
      iid(record.iid(firstField + 1)),
      name(record.text(firstField + 2)),
      position(record.integer(firstField + 3))
{
}

WarningPlayerInfo::WarningPlayerInfo(const MovieRecord& record)
    : red(record.id() == REQUEST_GAME_RED_CARD),
      accept(record, 1),
      foul(record, 5)
{
}

ResultInfo::ResultInfo(const MovieRecord& record) : halfTime(record.integer(1) != 0), manOfTheMatch(record.text(11))
{
    // The goal count is limited to the room that the ratings at the record's end leave.
    constexpr int firstGoal = 23;
    const int room = std::max(0, record.size() - firstGoal - TEAM_NUM * PLAYER_NUM);
    const int count = std::clamp(record.integer(22), 0, room);
    for (int i = 0; i < count; ++i) {
        const MovieRecord entry = record.items(firstGoal + i);
        goals.push_back({std::max(0, entry.integer(0)), readTeam(entry, 1), entry.text(3), entry.text(5)});
    }
    teams = {readResultTeam(record, TEAM_IDX_BLUE, firstGoal + count),
        readResultTeam(record, TEAM_IDX_RED, firstGoal + count)};
}
