// Marks the user's own club or player in a list, with a cream background and a golden edge. This mark is the part `own`
// of a row, over the background that all rows have.
//
//     markOwn(row, isOwnClub(team["tid"]));
#pragma once

#include "base/Value.h"

class Clip;

bool isOwnClub(const Value& tid);
bool isOwnMember(const Value& member);                        // in a line-up, which has ids
bool isOwnPlayer(const QString& name, const QString& emblem); // in a list without ids
bool isOwnPlayerOf(const QString& club, const QString& name); // in a list with neither ids nor emblems
bool isOwnPlayer(const QString& name);                        // in a list that is sure to contain the user

void markOwn(const Clip& row, bool isOwn);
