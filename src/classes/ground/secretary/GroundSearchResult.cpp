#include "classes/ground/secretary/GroundSearchResult.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/OwnMark.h"
#include "social/TeamStatus.h"

static const SymbolClass<GroundSearchTeamResult> teamSymbol("GroundSearchTeamResult");
static const SymbolClass<GroundSearchPlayerResult> playerSymbol("GroundSearchPlayerResult");

constexpr double rowPitch = 76;

void GroundSearchResult::search(const QString& command, Value args, const QString& rowSymbol, Handler<> onReady)
{
    _rowSymbol = rowSymbol;
    _onReady = std::move(onReady);
    call(command, args, {this, &GroundSearchResult::onSuccessRead});
}

void GroundSearchResult::onSuccessRead(const Value& reply)
{
    _onReady();
    _hits = reply["list"].packed();
    _emptyMc->setVisible(_hits.size() == 0);
    _box->init({.count = _hits.size(),
        .symbol = _rowSymbol,
        .pitch = rowPitch,
        .onFill = {this, &GroundSearchResult::fillRow}});
}

void GroundSearchResult::fillRow(int i, Clip& row)
{
    showHit(_hits[i], row);
    markOwn(row, isOwn(_hits[i]));
    row.part<ButtonMotion>("goBtn").onExecute({this, [=, this] { visitClub(clubOf(_hits[i])); }}, _box->tapLimit());
}

void GroundSearchTeamResult::init(Handler<> onReady, const Value& league, const Value& formation, const Value& strategy)
{
    _league = league.text().toUpper();
    search("readTeamGalaxyFormationStrategySearch", {{"gid", league}, {"fid", formation}, {"sid", strategy}},
        "GroundSearchTeamResultList", std::move(onReady));
}

void GroundSearchTeamResult::showHit(const Value& hit, const Clip& row) const
{
    row.part<TextField>("leagueTxt").setText(_league);
    row.part<TextField>("teamTxt").setText(hit["team"]["name"]);
    row.part<TextField>("countTxt").setText(hit["team"]["mem_count"]);
    row.part<TextField>("formationTxt").setText(hit["formation"]["name"]);
    row.part<TextField>("strategyTxt").setText(hit["strategy"]["name"]);
    row.part<TextField>("headTxt").setText(hit["head"]["name"]);
}

bool GroundSearchTeamResult::isOwn(const Value& hit) const
{
    return isOwnClub(clubOf(hit));
}

void GroundSearchPlayerResult::init(Handler<> onReady, const QString& playerName)
{
    search("readUserSearch", {{"word", playerName}}, "GroundSearchPlayerResultList", std::move(onReady));
}

void GroundSearchPlayerResult::showHit(const Value& hit, const Clip& row) const
{
    row.part<TextField>("leagueTxt").setText(leagueLetter(hit["galaxy_id"].integer()));
    row.part<TextField>("playerTxt").setText(hit["player"]["name"]);
    row.part<TextField>("teamTxt").setText(hit["team"]["name"]);
}

bool GroundSearchPlayerResult::isOwn(const Value& hit) const
{
    return isOwnClub(clubOf(hit)) && isOwnPlayer(hit["player"]["name"].text());
}
