// The user's wardrobe, in `world/wardrobe`.
#pragma once

#include "server/Request.h"

bool isFashion(const QString& key); // whether the key names a part of a look

// Gives the item with this `bid` of `cast/fashion`. Refused if the user owns it already.
void giveFashion(Request& request, const QString& key, qint64 bid);
