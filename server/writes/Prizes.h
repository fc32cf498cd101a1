// What the gachas and the exchange office hand out.
#pragma once

#include "server/Request.h"

// `item` names a prize of this `kind`: a "card", an "ability", a part of a look ("shirt", …), or a "drink", "ticket",
// "material" or "gift", of which the user gets `amount` (one if missing).
void givePrize(Request& request, const Value& prize);
