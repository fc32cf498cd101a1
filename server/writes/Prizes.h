// What the gachas and the exchange office hand out.
#pragma once

#include "server/Request.h"

// By its `kind`: the "card", "ability" or part of a look ("shirt", …) that `item` names; an `amount` (or one) of such a
// "drink", "ticket", "material" or "gift".
void givePrize(Request& request, const Value& prize);
