// Who is likely to start: the club's candidates for one position at a time, each with the chance of being picked.
#pragma once

#include "base/Value.h"
#include "chara/ChatterCharacter.h"
#include "classes/common/tabs/PositionTabs.h"
#include "qn/ui/RowList.h"
#include "social/Screen.h"

class GroundStamemProbability : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);
    void remove() override;

private:
    void read(int position, Handler<const Value&> onSuccess);
    void onSuccessFirstRead(const Value& reply);
    void onTapTab(int position);
    void showPlayers(const Value& reply);
    void fillRow(int i, Clip& row);
    void loadBust(int i, Clip& row, const Handler<>& next);

    Part<PositionTabs> _posTabs{this, "posTabs"};
    Part<RowList> _box{this, "box"};
    Part<> _emptyMc{this, "emptyMc"};
    Part<> _upBtn{this, "upBtn"};
    Part<> _downBtn{this, "downBtn"};
    Part<TextField> _formationTxt{this, "formationTxt"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Handler<> _onReady;
    std::vector<Value> _players;
};
