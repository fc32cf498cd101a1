// A ranking: rows with a place, an emblem, a name and figures. A tap on a row visits its club.
//
//     const RankingList& list = RankingCommandTable::goal;
//     _list.open({}, create<RankingListScreen>(list.symbol)).init(list, _list.ready(), _list.back());
//
// A list is a row of RankingCommandTable and a drawing around `RankingBoard`. The rest depends on the parts of the
// drawing: with `posTabs` the screen reads one position at a time, `date1Txt` and `date2Txt` show the period, and a row
// shows the figures for which it has fields.
#pragma once

#include "classes/common/ranking/RankingCommandTable.h"
#include "qn/ui/RowList.h"
#include "qn/ui/TabRow.h"
#include "social/Screen.h"

QString leaderName(const Value& leader); // for the button that opens a ranking

class RankingListScreen : public Screen {
public:
    void init(const RankingList& list, Handler<> onReady, Handler<> onReturn);
    void initWithRows(const RankingList& list, const Value& rows, Handler<> onReturn); // reads nothing

private:
    void read(int tab);
    void onSuccessRead(int number, const Value& reply);
    void config(const Value& reply);
    void fillRow(int i, Clip& row);
    void loadEmblem(int i, Clip& row, const Handler<>& next);
    void onTapTeam(int i);

    Part<RowList> _box{this, "box"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    TabRow* const _posTabs = find<TabRow>("posTabs");
    TabRow* const _kindTabs = find<TabRow>("kindTabs");

    RankingList _list{};
    RankingKind _kind{};
    Value _listData;
    int _reads = 0; // sent so far: only the reply to the last one is shown
    Handler<> _onReady;
};
