#include "classes/common/league/LeagueRecord.h"

#include "classes/common/league/BestEleven.h"
#include "classes/common/library/ChosenMark.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "qn/util/Rates.h"

#include <algorithm>

static const SymbolClass<LeagueRecord> symbol("LeagueRecord");

constexpr int mostRows = 20;
constexpr double rowPitch = 82;

constexpr LeagueRecord::Kind kinds[] = {
    {"readGalaxyLeagueRankingPlayerGoal", "goalBtn", "LeagueBackGroundGoal"},
    {"readGalaxyLeagueRankingPlayerAssist", "assistBtn", "LeagueBackGroundAssist"},
    {"readGalaxyLeagueRankingPlayerBestDF", "bdfBtn", "LeagueBackGroundDF"},
    {"readGalaxyLeagueRankingPlayerBestGK", "bgkBtn", "LeagueBackGroundDF"},
    {"readGalaxyLeagueRankingPlayerBest11", "b11Btn", nullptr},
};

void LeagueRecord::start()
{
    for (const Kind& kind : kinds)
        part<ButtonMotion>(kind.button).onExecute({this, [this, &kind] { readKind(kind); }});
    showSection(_view.section);
    readKind(kinds[0]);
}

void LeagueRecord::readKind(const Kind& kind)
{
    const Handler<const Value&> onSuccess(this, [this, &kind](const Value& reply) { onSuccessRead(kind, reply); });
    read(kind.command, onSuccess, {{"galaxy_id", _view.galaxy}});
}

void LeagueRecord::onSuccessRead(const Kind& kind, const Value& reply)
{
    for (const Kind& other : kinds)
        markChosen(part(other.button), &other == &kind);
    _players = reply["players"].packed();
    _bkBox->removeChildren();
    if (kind.background)
        showRanking(kind);
    else
        showBest11(reply["mom"].text());
}

void LeagueRecord::showRanking(const Kind& kind)
{
    _bkBox->addChild(create(kind.background));
    _box->init({.count = std::min(_players.size(), mostRows),
        .symbol = "LeagueRecordList",
        .pitch = rowPitch,
        .onFill = {this, &LeagueRecord::fillRow},
        .onLoad = {this, &LeagueRecord::loadEmblem}});
}

void LeagueRecord::fillRow(int i, Clip& row)
{
    const Value& player = _players[i];
    markOwn(row, isOwnPlayer(player["name"].text(), player["emblem_filename"].text()));
    row.part<TextField>("nameTxt").setText(player["name"]);
    row.part<TextField>("countTxt").setText(player["game_count"]);
    row.part<TextField>("valTxt").setText(player["val"]);
    row.part<TextField>("rateTxt").setText(player["rate"]);
    row.part<TextField>("evalTxt").setText(shortAverageText(player["eval"].number(), 1, 1));
    showRank(row.find("rankBox"), player["rank"].integer());
}

void LeagueRecord::loadEmblem(int i, Clip& row, const Handler<>& next)
{
    showEmblem(row.find("box"), _players[i], next);
}

void LeagueRecord::showBest11(const QString& mom)
{
    _box->remove();
    const Ref<Clip> panel = create("LeagueRecordBest11");
    showBestEleven(*panel, _players, mom);
    _bkBox->addChild(panel);
}
