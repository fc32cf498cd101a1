// The result of a match, as its movie ends, and the club's games of the day.
#include "base/MatchProgress.h"
#include "server/MatchFiles.h"
#include "server/Request.h"

namespace {

using enum MatchProgress;

constexpr int sectionsPerDay = 3;

Value readResult(Request& request, const char* type)
{
    request.args.set("type", type);
    return makeResult(request.storedMatches(), request.read("movie/match"));
}

Value gameOf(const Value& fixture, qint64 section, bool isHome)
{
    const Value& own = fixture["teams"][isHome ? 0 : 1];
    const Value& other = fixture["teams"][isHome ? 1 : 0];
    const bool isOver = progressOf(fixture) == Finished;
    const qint64 lead = own["goal"].integer() - other["goal"].integer();
    return {{"mid", fixture["mid"]}, {"section_id", section}, {"date", fixture["date"]},
        {"progress", fixture["progress"]}, {"has_movie", fixture["has_movie"]}, {"is_home", int(isHome)},
        {"vs_team", Value{{"tid", other["tid"]}, {"name", other["name"]}}},
        {"score", Value::list({own["goal"], other["goal"]})}, {"win", isOver && lead > 0}, {"lost", isOver && lead < 0},
        {"draw", isOver && lead == 0}};
}

// The games on the day of the club's next match, as the league's board has them.
Value readToday(Request& request)
{
    const Value tid = request.read("world/players/main/tid");
    const qint64 first = request.read("cast/table/section_id").integer() / sectionsPerDay * sectionsPerDay + 1;
    Value games = Value::list();
    for (qint64 section = first; section < first + sectionsPerDay; ++section) {
        request.args.set("section_id", section);
        const Value board = *Command::find("DOZID.readGalaxyLeagueContents")->run(request);
        for (const Value& fixture : board["list"]) {
            const bool isHome = fixture["teams"][0]["tid"] == tid;
            if (isHome || fixture["teams"][1]["tid"] == tid)
                games.append(gameOf(fixture, section, isHome));
        }
    }
    return games;
}

const Command commands[] = {
    {"DOZID.readGalaxyLeagueResult", {"mid"}, [](Request& r) { return readResult(r, "galaxy"); }},
    {"DOZID.readAllstarResult", {"mid"}, [](Request& r) { return readResult(r, "allstar"); }},
    {"DOZID.readGalaxyToday", {}, readToday},
};

} // namespace
