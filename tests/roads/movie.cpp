// Opens the match viewer, as the league's screens will.
#include "classes/common/match/MatchViewer.h"
#include "tests/harness/Steps.h"

namespace {

void watch(Game& game, const Match& match)
{
    watchMatch(match, {game.root.get(), [] {}});
}

const Opener league("leagueMatch", [](Game& game) { watch(game, Match::league(2300003, 807)); });
const Opener shootOut("shootOut", [](Game& game) { watch(game, Match::champions(9001)); });

} // namespace
