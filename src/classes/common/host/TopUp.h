// Buying QN$: the payment scene, laid over the screen on show.
//
//     topUp({this, &CityShopGoods::setMoney});
#pragma once

#include "base/Handler.h"

#include <QtGlobal>

// `onBalance` takes the new balance after each purchase.
void topUp(Handler<qint64> onBalance = {});
