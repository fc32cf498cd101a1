// The user's wardrobe, in `world/wardrobe`.
#pragma once

#include "server/Request.h"

bool isFashion(const QString& key); // names a part of a look

// The item with this `bid` of `cast/fashion`. Who owns it already is refused.
void giveFashion(Request& request, const QString& key, qint64 bid);
