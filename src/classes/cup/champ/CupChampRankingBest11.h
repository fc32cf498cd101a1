// The champions cup's best eleven, and its best player.
#pragma once

#include "social/Screen.h"

class CupChampRankingBest11 : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);

    Part<> _eleven{this, "eleven"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Handler<> _onReady;
};
