// The standings of a group league, in the server's order.
#pragma once

#include "classes/cup/champ/CupChampPage.h"

class CupChampLeagueRankTable : public CupChampPage {
public:
    void init(const Value& section, const QString& ownClub, Handler<> onReady, Handler<> onReturn);

private:
    void build(const Value& reply) override;

    Parts<> _rows{this, "list"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    QString _ownClub; // its name: the standings have no ids
};
