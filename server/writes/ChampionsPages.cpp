// The pages of the champions cup. Its clubs can also be visited and compared, and its matches watched.
#include "server/FurtherItems.h"
#include "server/MatchFiles.h"
#include "server/writes/ChampionsCup.h"

#include <map>

namespace {

using Cup = ChampionsCup;

constexpr qint64 iidsPerGuest = 100; // a player's iid is the guest's tid times this, plus an index

Value phaseOf(auto& reader, const Cup& cup, const Cup::Match& match)
{
    return reader.read("cast/phases/progress=" + QString::number(cup.progressOf(match)));
}

Value sideOf(const Cup& cup, int seat)
{
    const Value team = cup.team(seat);
    return {{"team", Value{{"tid", team["tid"]}, {"name", team["name"]}, {"galaxy_id", team["galaxy_id"]}}},
        {"emblem", Value{{"filename", team["emblem_filename"]}}}, {"rank", team["world_rank"]}};
}

Value legOf(const Cup& cup, const Cup::Match& match, bool isTieOver)
{
    Value leg{{"mid", match.mid}, {"date", cup.dateOf(match)}, {"progress", cup.progressOf(match)}};
    const auto addSide = [&](const QString& number, int seat, int goal) {
        Value side{{"rank", 0}};
        if (cup.isDrawn(match))
            side = sideOf(cup, seat);
        side.set("goal", cup.isOver(match) ? goal : 0);
        side.set("win", int(isTieOver && match.winner == seat));
        leg.set("tid" + number, side["team"]["tid"].integer());
        leg.set("team" + number, side);
    };
    addSide("1", match.home, match.homeGoal);
    addSide("2", match.away, match.awayGoal);
    return leg;
}

Value legsOf(const Cup& cup, int round, int place)
{
    const std::vector<Cup::Match> matches = cup.matchesOf(round, place);
    Value legs = Value::list();
    for (const Cup::Match& match : matches)
        legs.append(legOf(cup, match, cup.isOver(matches.back())));
    return legs;
}

Value tiesOf(const Cup& cup, int round, int first, int count)
{
    Value ties = Value::list();
    for (int place = first; place < first + count; ++place)
        ties.append(legsOf(cup, round, place));
    return ties;
}

int indexOf(const Request& request, const char* argument, int first, int count)
{
    const qint64 number = request.args[argument].integer();
    if (number < first || number >= first + count)
        throw Refusal{"大会の情報が見つかりません。"};
    return int(number - first);
}

int groupOf(const Request& request)
{
    return indexOf(request, "section", 1, Cup::parts * Cup::groupsPerPart);
}

Value readNow(Request& request)
{
    const Cup cup(request);
    const Cup::Match& match = cup.current();
    const Value phase = phaseOf(request, cup, match);
    const Value stored = request.read(QString("movie/stored/%1-%2").arg(match.homeGoal).arg(match.awayGoal));
    const auto teamOf = [&](int seat, int goal, const char* firstHalf) {
        Value team = cup.team(seat);
        team.set("goal", cup.isOver(match) ? goal : phase["has_movie"].truth() ? stored[firstHalf] : 0);
        return team;
    };
    Value reply = cup.schedule();
    reply.set("is_join", 1);
    reply.set("is_tournament", int(match.round != Cup::Groups));
    reply.set("num", match.round == Cup::Groups ? match.day + 1 : match.round);
    reply.set("state", phase["state"]);
    reply.set("has_movie", phase["has_movie"]);
    reply.set("mid", match.mid);
    reply.set("my_tid", cup.team(Cup::userSeat)["tid"]);
    reply.set("teams",
        Value::list({teamOf(match.home, match.homeGoal, "home_first_goal"),
            teamOf(match.away, match.awayGoal, "away_first_goal")}));
    return reply;
}

Value readTop(Request& request)
{
    const Cup cup(request);
    return {{"my_schedule", cup.schedule()}, {"semi_finals", tiesOf(cup, Cup::SemiFinal, 0, 2)},
        {"final", tiesOf(cup, Cup::Final, 0, 1)}, {"join_part", Cup::userSeat / Cup::groupSize / Cup::groupsPerPart}};
}

Value readTournament(Request& request)
{
    const Cup cup(request);
    const int part = indexOf(request, "part", 0, Cup::parts);
    Value leagues = Value::list();
    for (int group = part * Cup::groupsPerPart; group < (part + 1) * Cup::groupsPerPart; ++group)
        leagues.append({{"section", group + 1}, {"is_join", int(group == Cup::userSeat / Cup::groupSize)}});
    Value schedule = Value::list({leagues});
    for (int round = 1; round <= Cup::QuarterFinal; ++round) {
        const int count = Cup::groupsPerPart >> round;
        schedule.append(tiesOf(cup, round, part * count, count));
    }
    return {{"my_schedule", cup.schedule()}, {"schedule", schedule}};
}

Value readLeague(Request& request)
{
    const Cup cup(request);
    const int group = groupOf(request);
    Value teams = Value::list();
    for (int i = 0; i < Cup::groupSize; ++i)
        teams.append(sideOf(cup, group * Cup::groupSize + i));
    return {{"my_schedule", cup.schedule()}, {"teams", teams}, {"schedule", legsOf(cup, Cup::Groups, group)}};
}

Value readLeagueRanking(Request& request)
{
    const Cup cup(request);
    Value ranking = Value::list();
    for (const Cup::Standing& row : cup.table(groupOf(request))) {
        const Value team = cup.team(row.seat);
        ranking.append(
            {{"rank", ranking.size() + 1}, {"name", team["name"]}, {"emblem_filename", team["emblem_filename"]},
                {"game_count", row.win + row.draw + row.lost}, {"point", row.points()}, {"win", row.win},
                {"lost", row.lost}, {"draw", row.draw}, {"total_goal", row.goal}, {"lostscore", row.goaled}});
    }
    return {{"ranking", ranking}};
}

Value readResult(Request& request)
{
    request.args.set("type", "champions");
    return makeResult(request.storedMatches(), request.read("movie/match"));
}

// The borrowed players get ids of their own, so that their cards name the guest club.
void signPlayers(Value& club)
{
    std::map<qint64, qint64> ids;
    qint64 next = club["tid"].integer() * iidsPerGuest;
    for (const Value& player : club["players"])
        ids[player["iid"].integer()] = next++;
    const auto sign = [&](Value& player) { player.set("iid", ids[player["iid"].integer()]); };
    for (const char* list : {"players", "stamem"}) {
        for (int i = 0; i < club[list].size(); ++i)
            sign(club.edit(list).edit(i));
    }
    sign(club.edit("captain"));
}

std::optional<Value> findGuest(ReplyReader& reader, qint64 tid)
{
    const int seat = Cup::seatOfGuest(tid);
    if (seat < 0)
        return std::nullopt;
    const Cup cup(reader);
    const Value team = cup.team(seat);
    Value club = reader.read("user/league/tid=" + cup.lender(seat)["tid"].text());
    club.set("tid", tid);
    club.set("name", team["name"]);
    club.set("team", team);
    club.edit("emblem").set("filename", team["emblem_filename"]);
    signPlayers(club);
    return club;
}

std::optional<Value> findGuestPlayer(ReplyReader& reader, qint64 iid)
{
    const std::optional<Value> club = findGuest(reader, iid / iidsPerGuest);
    const int index = int(iid % iidsPerGuest);
    if (!club || index >= (*club)["players"].size())
        return std::nullopt;
    Value player = (*club)["players"][index];
    player.set("team_name", (*club)["name"]);
    return player;
}

std::optional<Value> findMatch(ReplyReader& reader, qint64 mid)
{
    const Cup cup(reader);
    const auto match = std::ranges::find(cup.matches(), mid, &Cup::Match::mid);
    if (match == cup.matches().end())
        return std::nullopt;
    const Value phase = phaseOf(reader, cup, *match);
    if (!phase["has_movie"].truth())
        return std::nullopt;
    return Value{{"mid", mid}, {"home_tid", cup.team(match->home)["tid"]}, {"away_tid", cup.team(match->away)["tid"]},
        {"home_goal", match->homeGoal}, {"away_goal", match->awayGoal}, {"is_half_time", phase["is_half_time"]}};
}

const FurtherItems guests("user/league", "tid", findGuest);
const FurtherItems guestPlayers("cup/players", "iid", findGuestPlayer);
const FurtherItems movies("movie/offered/champions", "mid", findMatch);

const Command commands[] = {
    {"DOZID.readChampionsCupNow", {}, readNow},
    {"DOZID.readChampionsCupTop", {}, readTop},
    {"DOZID.readChampionsCupTournament", {"part"}, readTournament},
    {"DOZID.readChampionsCupLeague", {"section"}, readLeague},
    {"DOZID.readChampionsCupLeagueRanking", {"section"}, readLeagueRanking},
    {"DOZID.readChampionsCupResult", {"mid"}, readResult},
};

} // namespace
