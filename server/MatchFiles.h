// The half files of a match: a stored match of its score (matches/), with its two teams put in.
#pragma once

#include "base/Value.h"

#include <QDir>

// `match` is what replies/movie/match.json makes, `half` 1 or 2. Returns a zlib stream; throws a ServerFault.
QByteArray makeHalfFile(const QDir& storedMatches, const Value& match, int half);

// The reply of a result read: what the second half tells at its end.
Value makeResult(const QDir& storedMatches, const Value& match);
