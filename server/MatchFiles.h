// Makes the half files and the result of a match from a stored match with the same score (matches/), and puts the two
// teams in.
#pragma once

#include "base/Value.h"

#include <QDir>

// `match` is the value of replies/movie/match.json, `half` is 1 or 2. Returns a zlib stream; throws a ServerFault.
QByteArray makeHalfFile(const QDir& storedMatches, const Value& match, int half);

// The payload for a command that reads a result, taken from the end of the second half.
Value makeResult(const QDir& storedMatches, const Value& match);
