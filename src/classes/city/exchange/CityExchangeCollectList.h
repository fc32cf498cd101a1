// The pieces that the user's friends ask for.
#pragma once

#include "classes/city/exchange/ExchangeCounter.h"

class CityExchangeCollectList : public ExchangeCounter {
public:
    CityExchangeCollectList() : ExchangeCounter("readFriendCollectGifts") {}

private:
    void build(const Value& reply) override;
    void showRequests();
    void fillRow(int i, Clip& row);
    void loadRow(int i, Clip& row, const Handler<>& next);
    void openPresent(int i);
    void onPresented(int i);

    Value _requests;
};
