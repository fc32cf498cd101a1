// The rewards of one gift series, each for so many complete sets of its pieces.
#pragma once

#include "base/Value.h"
#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

constexpr int piecesOfSet = 5;

class CityGiftExchange : public Screen {
public:
    void init(const Value& bid, Handler<> onReady, const Handler<>& onReturn);
    void remove() override;

private:
    void read(const Value& bid);
    void onSuccessRead(const Value& reply);
    void makeCell(int i, Container* page);
    void loadPreview(int i, const Handler<>& next);
    void ask(const Value& reward);
    void exchange(const Value& bid);
    void onSuccessExchange();
    void readAgain();

    Part<TextField> _setCountTxt{this, "setCountTxt"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    const Ref<SwipePager> _pager = make<SwipePager>(&part("box"), &part("leftBtn"), &part("rightBtn"));
    Handler<> _onReady;
    Value _seriesBid;
    qint64 _sets = 0;
    std::vector<Value> _rewards;
    std::vector<Ref<Clip>> _cells;
};
