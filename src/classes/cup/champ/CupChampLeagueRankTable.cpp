#include "classes/cup/champ/CupChampLeagueRankTable.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"

static const SymbolClass<CupChampLeagueRankTable> symbol("CupChampLeagueRankTable");

namespace {

constexpr QSizeF emblemSize(60, 60);
constexpr std::pair<const char*, const char*> columns[]
    = {{"nameTxt", "name"}, {"gameTxt", "game_count"}, {"pointTxt", "point"}, {"winTxt", "win"}, {"loseTxt", "lost"},
        {"drawTxt", "draw"}, {"goalTxt", "total_goal"}, {"lostTxt", "lostscore"}};

void fillRow(const Clip& row, const Value& team)
{
    for (const auto& [field, key] : columns)
        row.part<TextField>(field).setText(team[key]);
    const qint64 difference = qint64(int(team["total_goal"].integer())) - int(team["lostscore"].integer());
    row.part<TextField>("diffTxt").setText((difference > 0 ? "+" : "") + QString::number(difference));
    showRank(&row.part("rankBox"), team["rank"].integer());
    showDataPicture(&row.part("box"), team["emblem_filename"].text(), emblemSize);
}

} // namespace

void CupChampLeagueRankTable::init(const Value& section, const QString& ownClub, Handler<> onReady, Handler<> onReturn)
{
    _ownClub = ownClub;
    _returnBtn->onExecute(std::move(onReturn));
    read({std::move(onReady)}, "readChampionsCupLeagueRanking", {{"section", section}});
}

void CupChampLeagueRankTable::build(const Value& reply)
{
    const Value teams = reply["ranking"].packed();
    for (int i = 0; i < _rows.size(); ++i) {
        const Value& team = teams[i];
        _rows[i]->setVisible(team.isRecord());
        if (!team.isRecord())
            continue;
        fillRow(*_rows[i], team);
        markOwn(*_rows[i], !_ownClub.isEmpty() && team["name"].text() == _ownClub);
    }
}
