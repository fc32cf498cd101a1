// The gift series, each with its five pieces and how many of them the user holds.
#pragma once

#include "classes/city/exchange/ExchangeCounter.h"

class CityExchangeList : public ExchangeCounter {
public:
    CityExchangeList() : ExchangeCounter("readExchangeGiftList") {}

private:
    void build(const Value& reply) override;
    void takeCounts(const Value& owned);
    void fillRow(int i, Clip& row);
    void fillPiece(Clip& row, int place, const Value& piece);
    void showCounts(int i, Clip& row);
    void loadRow(int i, Clip& row, const Handler<>& next);
    void openExchange(int i);
    void takePieces(int i, const Value& owned);
    void openCollect(const Value& piece);

    Value _series;
    QHash<qint64, qint64> _counts; // by a piece's bid
};
