#include "server/writes/ChampionsCup.h"

#include "base/MatchProgress.h"

#include <algorithm>

namespace {

using Match = ChampionsCup::Match;
using Standing = ChampionsCup::Standing;

constexpr qint64 firstMid = 20000;
constexpr qint64 firstGuestTid = 100000;
constexpr int daysBetweenMatches = 4;
constexpr int groupMatches = 12;
constexpr int lastRanked = 500; // where the world ranking ends
constexpr int guestLeagues[] = {2100001, 2200001, 2200002, 2300001, 2300002, 2300004, 2300005};

// The seats of the clubs of `user/league`, in its order. Those in the first seat of a group win the group and then each
// tie. When two of them meet, the lower seat wins.
constexpr int castSeats[] = {0, 1, 128, 2, 3, 4, 8, 16, 32, 64, 256, 384};
constexpr std::pair<int, int> pairings[][2] = {{{0, 1}, {2, 3}}, {{2, 0}, {3, 1}}, {{0, 3}, {1, 2}}};
constexpr std::pair<int, int> wins[] = {{1, 0}, {2, 1}, {2, 0}, {3, 1}, {3, 2}, {3, 0}, {4, 1}};
constexpr int dayOfFavouritesDraw = 1;

int castIndex(int seat)
{
    const auto found = std::ranges::find(castSeats, seat);
    return found == std::end(castSeats) ? -1 : int(found - castSeats);
}

int strengthOf(int seat)
{
    return castIndex(seat) >= 0 && seat % ChampionsCup::groupSize == 0 ? ChampionsCup::seats - seat : 0;
}

// A pseudo-random number below `count`, the same in every run.
int lotOf(qint64 id, size_t count)
{
    const quint32 mixed = quint32(id) * 2654435761U;
    return int(((mixed ^ mixed >> 15) * 2246822519U >> 12) % count);
}

void note(Standing& row, int own, int other)
{
    ++(own > other ? row.win : own < other ? row.lost : row.draw);
    row.goal += own;
    row.goaled += other;
}

std::vector<Standing> tableOf(int group, const std::vector<Match>& matches)
{
    std::vector<Standing> rows;
    for (int i = 0; i < ChampionsCup::groupSize; ++i)
        rows.push_back({group * ChampionsCup::groupSize + i});
    for (const Match& match : matches) {
        note(rows[size_t(match.home % ChampionsCup::groupSize)], match.homeGoal, match.awayGoal);
        note(rows[size_t(match.away % ChampionsCup::groupSize)], match.awayGoal, match.homeGoal);
    }
    std::ranges::stable_sort(rows, std::greater(),
        [](const Standing& row) { return std::tuple(row.points(), row.goal - row.goaled, row.goal); });
    return rows;
}

int firstDayOf(int round)
{
    return round == ChampionsCup::Groups ? 0 : ChampionsCup::groupDays + 2 * (round - 1);
}

} // namespace

void ChampionsCup::begin(const std::function<Value(const QString&)>& read)
{
    _teams = read("user/league/*team");
    _guests = read("cup/guests");
    _schedule = read("readGroundInfo/champions");
    _today = int(read("cup/stage/day").integer());

    std::vector<int> left;
    for (int group = 0; group < parts * groupsPerPart; ++group) {
        playGroup(group);
        left.push_back(tableOf(group, {_matches.end() - groupMatches, _matches.end()}).front().seat);
    }
    for (int round = 1; round <= Final; ++round) {
        for (size_t place = 0; place < left.size() / 2; ++place)
            left[place] = playTie(round, int(place), left[2 * place], left[2 * place + 1]);
        left.resize(left.size() / 2);
    }
}

void ChampionsCup::playGroup(int group)
{
    const int head = group * groupSize;
    for (int day = 0; day < groupDays; ++day) {
        for (auto [home, away] : pairings[day % std::ssize(pairings)]) {
            if (day >= std::ssize(pairings))
                std::swap(home, away);
            play(Groups, group, day, head + home, head + away);
        }
    }
}

// Returns the winner. If the two legs would end level, the home side of the second wins the tie by a goal.
int ChampionsCup::playTie(int round, int place, int first, int second)
{
    const Match opening = play(round, place, firstDayOf(round), first, second);
    int lead = opening.homeGoal - opening.awayGoal;
    const int legs = round == Final ? 1 : 2;
    if (legs == 2) {
        Match& closing = play(round, place, opening.day + 1, second, first);
        if (lead == closing.homeGoal - closing.awayGoal) {
            closing.homeGoal = std::max(lead + 1, 0);
            closing.awayGoal = std::max(-lead - 1, 0);
        }
        lead += closing.awayGoal - closing.homeGoal;
    }
    const int winner = lead > 0 ? first : second;
    for (auto leg = _matches.end() - legs; leg != _matches.end(); ++leg)
        leg->winner = winner;
    return winner;
}

Match& ChampionsCup::play(int round, int place, int day, int home, int away)
{
    const qint64 mid = firstMid + qint64(_matches.size());
    int edge = strengthOf(home) - strengthOf(away);
    if (edge == 0)
        edge = lotOf(-mid, 5) - 2; // chances: two in five for either side, one for a draw
    else if (day == dayOfFavouritesDraw)
        edge = 0;
    const auto [more, fewer] = wins[lotOf(mid, std::size(wins))];
    return _matches.emplace_back(
        Match{mid, round, place, day, home, away, edge > 0 ? more : fewer, edge < 0 ? more : fewer});
}

std::vector<Match> ChampionsCup::matchesOf(int round, int place) const
{
    std::vector<Match> found;
    std::ranges::copy_if(_matches, std::back_inserter(found),
        [=](const Match& match) { return match.round == round && match.place == place; });
    return found;
}

const Match& ChampionsCup::current() const
{
    const auto found = std::ranges::find_if(_matches, [this](const Match& match) {
        return match.day == _today && (match.home == userSeat || match.away == userSeat);
    });
    if (found == _matches.end())
        throw ServerFault("the champions cup has no day " + QString::number(_today));
    return *found;
}

qint64 ChampionsCup::progressOf(const Match& match) const
{
    if (match.day == _today)
        return _schedule["progress"].integer();
    return qint64(match.day < _today ? MatchProgress::Finished : MatchProgress::Preparation);
}

bool ChampionsCup::isOver(const Match& match) const
{
    return progressOf(match) == qint64(MatchProgress::Finished);
}

bool ChampionsCup::isDrawn(const Match& match) const
{
    return firstDayOf(match.round) <= _today;
}

QString ChampionsCup::dateOf(const Match& match) const
{
    const QDateTime today = QDateTime::fromString(_schedule["first_date"].text(), timeForm);
    return today.addDays((match.day - _today) * daysBetweenMatches).toString(timeForm);
}

std::vector<Standing> ChampionsCup::table(int group) const
{
    std::vector<Match> played = matchesOf(Groups, group);
    std::erase_if(played, [this](const Match& match) { return !isOver(match); });
    return tableOf(group, played);
}

Value ChampionsCup::lender(int seat) const
{
    const int index = castIndex(seat);
    return _teams[index >= 0 ? index : 1 + seat % (_teams.size() - 1)];
}

Value ChampionsCup::team(int seat) const
{
    Value team = lender(seat);
    if (castIndex(seat) >= 0)
        return team;
    const Value& towns = _guests["towns"];
    const Value& endings = _guests["endings"];
    const int rank = int(_teams.size()) + 1 + seat * 37 % (seats + groupsPerPart * parts);
    team.set("tid", firstGuestTid + seat);
    team.set("name", towns[seat % towns.size()].text() + endings[(seat + seat / towns.size()) % endings.size()].text());
    team.set("emblem_filename", QString("/emblem/guest_%1.png").arg(seat % _guests["emblems"].integer()));
    team.set("galaxy_id", guestLeagues[lotOf(seat, std::size(guestLeagues))]);
    team.set("world_rank", rank <= lastRanked ? rank : 0);
    return team;
}

int ChampionsCup::seatOfGuest(qint64 tid)
{
    const qint64 seat = tid - firstGuestTid;
    return tid >= firstGuestTid && seat < seats && castIndex(int(seat)) < 0 ? int(seat) : -1;
}
