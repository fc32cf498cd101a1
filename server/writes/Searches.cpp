// The searches for clubs and players.
#include "server/writes/ChampionsCup.h"

namespace {

constexpr int firstClass = 21; // league A's id divided by 100000
constexpr int mostHits = 30;

// Searches ignore the difference between half-width and full-width letters, and between capital and small ones.
QString folded(const QString& text)
{
    return text.normalized(QString::NormalizationForm_KC).toCaseFolded().trimmed();
}

// The call has no session: it searches the clubs of the account that called last.
Value searchTeams(Request& request)
{
    const QString word = folded(request.args["word"].text());
    Value found = Value::list();
    for (const Value& club : request.read("user/league")) {
        if (folded(club["name"].text()).contains(word))
            found.append(club);
    }
    return found;
}

// The clubs of the user's league, then the guests of the champions cup, which play in the other leagues.
std::vector<Value> allClubs(const Request& request)
{
    const Value league = request.read("user/league");
    const ChampionsCup cup(request);
    std::vector<Value> clubs(league.begin(), league.end());
    for (int seat = 0; seat < ChampionsCup::seats; ++seat) {
        const Value team = cup.team(seat);
        if (ChampionsCup::seatOfGuest(team["tid"].integer()) < 0)
            continue;
        const auto tidOf = [](const Value& club) { return club["tid"]; };
        clubs.emplace_back(*std::ranges::find(league.items(), cup.lender(seat)["tid"], tidOf)).set("team", team);
    }
    return clubs;
}

// `gid` is the class of leagues as a lowercase letter. A negative `fid` or `sid` matches any formation or strategy.
Value searchTeamsByPlan(Request& request)
{
    const auto meets = [&](const char* wish, const Value& value) {
        return request.args[wish].integer() < 0 || request.args[wish].integer() == value.integer();
    };
    Value found = Value::list();
    for (const Value& club : allClubs(request)) {
        const QString league = QChar(char16_t('a' + club["team"]["galaxy_id"].integer() / 100000 - firstClass));
        if (found.size() < mostHits && league == request.args["gid"].text() && meets("fid", club["formation"]["fid"])
            && meets("sid", club["strategy"]["id"]))
            found.append(Value{{"team", club["team"]}, {"formation", club["formation"]}, {"strategy", club["strategy"]},
                {"head", club["head"]}});
    }
    return {{"list", found}};
}

Value searchPlayers(Request& request)
{
    const QString word = folded(request.args["word"].text()).remove(' ');
    Value found = Value::list();
    for (const Value& club : request.read("user/league")) {
        for (const Value& player : club["players"]) {
            if (player["is_npc"].truth() || !folded(player["name"].text()).remove(' ').contains(word))
                continue;
            found.append(Value{{"galaxy_id", club["team"]["galaxy_id"]}, {"team", club["team"]},
                {"player", Value{{"name", player["name"]}, {"tid", club["tid"]}}}});
        }
    }
    return {{"list", found}};
}

const Command commands[] = {
    {"DOZID.readTeamSearch", {"word"}, searchTeams, Command::Session::None},
    {"DOZID.readTeamGalaxyFormationStrategySearch", {"gid", "fid", "sid"}, searchTeamsByPlan},
    {"DOZID.readUserSearch", {"word"}, searchPlayers},
};

} // namespace
