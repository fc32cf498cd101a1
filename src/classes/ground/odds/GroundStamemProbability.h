// The odds of starting: the candidates for one position at a time, each with the probability of being picked.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/tabs/PositionTabs.h"
#include "qn/ui/RowList.h"

class GroundStamemProbability : public Screen {
public:
    void init(const QString& emblem, Handler<> onReady, Handler<> onReturn);

private:
    void read(int position, Handler<const Value&> onSuccess);
    void onSuccessFirstRead(const Value& reply);
    void onTapTab(int position);
    void showPlayers(const Value& reply);
    void fillRow(int i, Clip& row);
    void loadBust(int i, Clip& row, const Handler<>& next);
    void openCard(qint64 iid);

    Part<PositionTabs> _posTabs{this, "posTabs"};
    Part<RowList> _box{this, "box"};
    Part<TextField> _formationTxt{this, "formationTxt"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    SubScreen _card{this};
    QString _emblem; // of the club, for the card
    Handler<> _onReady;
    Value _players;
};
