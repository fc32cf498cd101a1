#include "classes/cup/champ/CupChampRecord.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/ranking/RankingListScreen.h"
#include "classes/cup/champ/CupChampRankingBest11.h"

static const SymbolClass<CupChampRecord> symbol("CupChampRecord");

namespace {

constexpr QSizeF emblemSize(140, 140);

constexpr struct Door {
    const char* button;
    const RankingList& list;
    const char* leader; // in the reply; the list with tabs has none
} doors[] = {
    {"rankingGoalBtn", RankingCommandTable::cupGoal, "goal"},
    {"rankingAssistBtn", RankingCommandTable::cupAssist, "assist"},
    {"rankingBestDfBtn", RankingCommandTable::cupBestDf, "bestdf"},
    {"rankingBestGkBtn", RankingCommandTable::cupBestGk, "bestgk"},
    {"rankingPositionBtn", RankingCommandTable::cupPosition, nullptr},
};

} // namespace

void CupChampRecord::build(const Value& reply)
{
    _champions = reply["champions"].packed();
    showChampions();
    for (const Door& door : doors) {
        ButtonMotion& button = _top->part<ButtonMotion>(door.button);
        button.onExecute({this, [this, &door] { openList(door.list); }});
        if (door.leader)
            button.part<TextField>("nameTxt").setText(leaderName(reply[door.leader]));
    }
    _under4Btn->onExecute({this, &CupChampRecord::onTapUnder4Btn});
    _rankingBest11Btn->onExecute({this, &CupChampRecord::onTapRankingBest11Btn});
}

void CupChampRecord::showChampions()
{
    _emptyMark->setVisible(_champions.size() == 0);
    for (int i = 0; i < _places.size(); ++i) {
        ButtonMotion& place = *_places[i];
        place.setVisible(i < _champions.size());
        if (!place.visible())
            continue;
        const Value& club = _champions[i];
        showDataPicture(&place.part("box"), club["emblem"]["filename"].text(), emblemSize);
        place.part<TextField>("nameTxt").setText(club["name"]);
        place.part<TextField>("countTxt").setText("優勝回数：" + club["count"].text());
        place.onExecute({this, [tid = club["tid"].integer()] { visitClub(tid); }});
    }
}

void CupChampRecord::openList(const RankingList& list)
{
    _page.open({.replaces = {_top}}, create<RankingListScreen>(list.symbol)).init(list, _page.ready(), _page.back());
}

void CupChampRecord::onTapUnder4Btn()
{
    const RankingList& list = RankingCommandTable::cupChamp;
    Value others = Value::list();
    for (int i = _places.size(); i < _champions.size(); ++i)
        others.append(_champions[i]);
    _page.show({.replaces = {_top}}, create<RankingListScreen>(list.symbol)).initWithRows(list, others, _page.back());
}

void CupChampRecord::onTapRankingBest11Btn()
{
    _page.open<CupChampRankingBest11>({.replaces = {_top}}).init(_page.ready(), _page.back());
}
