// The rewards of one gift series, each for a number of complete sets of its pieces.
#pragma once

#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

constexpr int piecesOfSet = 5;
inline constexpr QColor ownedColor(0x1b, 0x2a, 0x63);   // "ink" in style.css
inline constexpr QColor missingColor(0xd2, 0x1d, 0x38); // "red" in style.css

class CityGiftExchange : public Screen {
public:
    // `onPieces` receives the pieces of the series that the user has, now and after each exchange.
    void init(const Value& bid, Handler<const Value&> onPieces, Handler<> onReady, const Handler<>& onReturn);

private:
    void onSuccessRead(const Value& reply);
    void showRewards(const Value& reply);
    void takePieces(const Value& pieces);
    void makeCell(int i, Container* page);
    void loadPreview(int i, const Handler<>& next);
    void showWithinReach(int i);
    void onTapExchangeBtn(const Value& reward);
    void exchange(const Value& reward);
    void onSuccessExchange(qint64 sets);
    void onFailExchange();
    void readAgain();

    Part<TextField> _setCountTxt{this, "setCountTxt"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    const Ref<SwipePager> _pager = make<SwipePager>(this);
    Handler<const Value&> _onPieces;
    Handler<> _onReady;
    Value _seriesBid;
    Value _pieces;
    qint64 _sets = 0; // complete sets among the pieces
    Value _rewards;
};
