// The searches for clubs and players.
#include "server/Request.h"

namespace {

constexpr int firstClass = 21; // of a league's id, in hundred thousands

// Half-width and full-width letters are the same to whoever searches, as are capital and small ones.
QString folded(const QString& text)
{
    return text.normalized(QString::NormalizationForm_KC).toCaseFolded().trimmed();
}

Value searchTeams(Request& request)
{
    const QString word = folded(request.args["word"].text());
    Value found = Value::list();
    for (const Value& club : request.read("cast/clubs")) {
        if (folded(club["name"].text()).contains(word))
            found.append(club);
    }
    return found;
}

// A class of leagues is asked for by its small letter. A wish below 0 is none.
Value searchTeamsByPlan(Request& request)
{
    const auto meets = [&](const char* wish, const Value& value) {
        return request.args[wish].integer() < 0 || request.args[wish].integer() == value.integer();
    };
    Value found = Value::list();
    for (const Value& club : request.read("user/league")) {
        const QString league = QChar(char16_t('a' + club["team"]["galaxy_id"].integer() / 100000 - firstClass));
        if (league == request.args["gid"].text() && meets("fid", club["formation"]["fid"])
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
