// The paid refill of the practice count. The server takes the money, but only the device keeps the count. So the device
// stores a note from before the payment until the user has the refill. If the payment gets no answer, the balance shows
// whether the server has charged for it.
//
//     payRefill(300, {this, &PracticeTop::onEndPayRefill});
#pragma once

#include "base/Handler.h"

bool isRefillPaid();                                  // true from the payment until endRefill()
void payRefill(qint64 price, const Handler<>& onEnd); // unless one is paid already
void settleRefill(const Handler<>& onEnd); // after a login: if the last run ended while paying, finds out the result
void endRefill();                          // call it once the user has it
