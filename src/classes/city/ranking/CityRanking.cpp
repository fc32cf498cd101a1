#include "classes/city/ranking/CityRanking.h"

#include "classes/common/ranking/RankingListScreen.h"

static const SymbolClass<CityRanking> symbol("CityRanking");

namespace {

constexpr struct Door {
    const char* button;
    const RankingList& list;
    const char* leader; // in the reply; a list with tabs has none
} doors[] = {
    {"worldTeamRankingBtn", RankingCommandTable::worldTeam, "team"},
    {"worldPlayerRankingBtn", RankingCommandTable::worldPlayer, nullptr},
    {"legendRankingBtn", RankingCommandTable::legend, nullptr},
    {"practiceRankingBtn", RankingCommandTable::practice, "practice"},
    {"jankenRankingBtn", RankingCommandTable::janken, "janken"},
    {"victoryRankingBtn", RankingCommandTable::victory, "a_champion"},
    {"championRankingBtn", RankingCommandTable::champion, "a_continuous_champion"},
    {"winRankingBtn", RankingCommandTable::win, "a_continuous_win"},
    {"bestPlayerRankingBtn", RankingCommandTable::bestPlayer, nullptr},
    {"goalRankingBtn", RankingCommandTable::goal, "a_goal"},
    {"assistRankingBtn", RankingCommandTable::assist, "a_assist"},
    {"playerRankingBtn", RankingCommandTable::player, nullptr},
};

QString labelOf(const Door& door, const Value& leaders)
{
    return door.leader ? leaderName(leaders[door.leader]) : "ポジション別";
}

} // namespace

void CityRanking::build(const Value& reply)
{
    for (const Door& door : doors) {
        Clip& button = _top->part(door.button);
        button.part<TextField>("nameTxt").setText(labelOf(door, reply));
        button.on(Event::Tap, {this, [this, &door] { openList(door.list); }});
    }
}

void CityRanking::openList(const RankingList& list)
{
    _list.open({.replaces = {_top}}, create<RankingListScreen>(list.symbol)).init(list, _list.ready(), _list.back());
}
