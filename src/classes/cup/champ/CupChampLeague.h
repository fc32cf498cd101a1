// A group league of the champions cup as a cross table, whose scores stay hidden until the user asks for them.
#pragma once

#include "classes/cup/champ/CupChampPage.h"

class CupChampLeague : public CupChampPage {
public:
    void init(const Host& host, const Value& section);

private:
    void build(const Value& reply) override;
    void showTeam(int row, const Value& side);
    void fillCell(Clip& cell, const Value& schedule, qint64 tid, qint64 opponent);
    void openDetail(const Clip& cell, const Value& meetings);
    void onTapResultListBtn();
    void onTapRankTableBtn();

    Parts<ButtonMotion> _rows{this, "list"};
    Parts<TextField> _columns{this, "nameTxt"};
    Part<ButtonMotion> _resultListBtn{this, "resultListBtn"};
    Part<ButtonMotion> _rankTableBtn{this, "rankTableBtn"};

    SubScreen _overlay{this};
    Value _section;
    QString _ownClub; // its name, when it plays here
    std::vector<Ref<Clip>> _cells;
};
