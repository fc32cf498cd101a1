// The rewards of one gift series, each for so many complete sets of its pieces.
#pragma once

#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

constexpr int piecesOfSet = 5;

class CityGiftExchange : public Screen {
public:
    // onExchanged takes the pieces of the series that the user has left.
    void init(const Value& bid, Handler<const Value&> onExchanged, Handler<> onReady, const Handler<>& onReturn);

private:
    void onSuccessRead(const Value& reply);
    void showRewards(const Value& reply);
    void makeCell(int i, Container* page);
    void loadPreview(int i, const Handler<>& next);
    void onTapExchangeBtn(const Value& reward);
    void exchange(const Value& bid);
    void onSuccessExchange();
    void readAgain();
    void onSuccessReadAgain(const Value& reply);

    Part<TextField> _setCountTxt{this, "setCountTxt"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    const Ref<SwipePager> _pager = make<SwipePager>(this);
    Handler<const Value&> _onExchanged;
    Handler<> _onReady;
    Value _seriesBid;
    qint64 _sets = 0;
    Value _rewards;
    std::vector<Ref<Clip>> _cells;
};
