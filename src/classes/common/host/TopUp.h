// Buying QN$: the payment scene, laid over the screen on show.
//
//     _paymentBtn->onExecute({this, topUp});
//
// A screen that shows the balance hears of each purchase by PurchaseService::onBalance.
#pragma once

void topUp();
