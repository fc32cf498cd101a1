#include "classes/ground/secretary/GroundSearchResult.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/OwnMark.h"
#include "social/LeagueName.h"

static const SymbolClass<GroundSearchResult> symbol("GroundSearchResult");

namespace {

constexpr double rowPitch = 76;

void showClub(const Clip& row, const Value& hit, const Value& args)
{
    row.part<TextField>("leagueTxt").setText(args["gid"].text().toUpper());
    row.part<TextField>("teamTxt").setText(hit["team"]["name"]);
    row.part<TextField>("countTxt").setText(hit["team"]["mem_count"]);
    row.part<TextField>("formationTxt").setText(hit["formation"]["name"]);
    row.part<TextField>("strategyTxt").setText(hit["strategy"]["name"]);
    row.part<TextField>("headTxt").setText(hit["head"]["name"]);
    markOwn(row, isOwnClub(hit["team"]["tid"]));
}

void showPlayer(const Clip& row, const Value& hit, const Value&)
{
    const Value& player = hit["player"];
    row.part<TextField>("leagueTxt").setText(leagueLetter(hit["galaxy_id"].integer()));
    row.part<TextField>("playerTxt").setText(player["name"]);
    row.part<TextField>("teamTxt").setText(hit["team"]["name"]);
    markOwn(row, isOwnClub(player["tid"]) && isOwnPlayer(player["name"].text()));
}

} // namespace

const SearchMode SearchMode::clubs{
    "GroundSearchTeamResult", "GroundSearchTeamResultList", "readTeamGalaxyFormationStrategySearch", showClub, "team"};
const SearchMode SearchMode::players{
    "GroundSearchPlayerResult", "GroundSearchPlayerResultList", "readUserSearch", showPlayer, "player"};

void GroundSearchResult::init(const SearchMode& mode, const Value& args, Handler<> onReady)
{
    _mode = &mode;
    _args = args;
    _onReady = std::move(onReady);
    call(mode.command, args, {this, &GroundSearchResult::onSuccessRead});
}

void GroundSearchResult::onSuccessRead(const Value& reply)
{
    _onReady();
    _hits = reply["list"].packed();
    _box->init({.count = _hits.size(),
        .symbol = _mode->rowSymbol,
        .pitch = rowPitch,
        .onFill = {this, &GroundSearchResult::fillRow}});
}

void GroundSearchResult::fillRow(int i, Clip& row)
{
    const qint64 tid = _hits[i][_mode->clubKey]["tid"].integer();
    _mode->showHit(row, _hits[i], _args);
    row.part<ButtonMotion>("goBtn").onExecute({this, [tid] { visitClub(tid); }}, _box->tapLimit());
}
