// Draws the random prizes of the practice board from the lists and ranges of its reply.
//
//     const Value card = drawItem(info["card"]);
//     if (!card.isNothing())
//         addToTally(practice.plusCard, card["bid"]);
#pragma once

#include "base/Value.h"

Value drawItem(const Value& list); // nothing from an empty one

// Draws a category by its weight `prob`, then one of its items. Nothing if no category has a weight.
Value drawGift(const Value& categories);

int drawPrize(const Value& low, const Value& high); // from low to high - 1; low if that range is empty
