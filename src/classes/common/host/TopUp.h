// Lets the user buy QN$: opens the payment scene over the current screen.
//
//     _paymentBtn->onExecute({this, topUp});
//
// A screen that shows the balance is notified of each purchase by PurchaseService::onBalance.
#pragma once

void topUp();
