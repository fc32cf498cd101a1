// A part of the champions cup: a page for each knock-out round, the first with the group leagues that lead to it.
#pragma once

#include "classes/cup/champ/CupChampPage.h"
#include "qn/ui/RowList.h"
#include "qn/ui/SwipePager.h"

class CupChampPart : public CupChampPage {
public:
    void init(const Host& host, int part, Handler<const Value&> moveLeagueScene);

private:
    struct Round {
        Value ties;
        bool revealed = false; // also for the rows that have not come into view yet
    };

    void build(const Value& reply) override;
    void makeRound(int round, Container* page);
    void fillRow(int round, int tie, Clip& row);
    void showLeague(ButtonMotion& button, int index);
    void revealRound(int round);

    Part<TextField> _partTxt{this, "partTxt"};
    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<const Value&> _moveLeagueScene;
    Value _leagues;
    std::vector<Round> _rounds;
};
