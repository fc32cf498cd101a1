// "Here we are": wherever clubs or players are listed, the user's own lies on a cream ground with a golden edge. A row
// has it as its part `own`, over the ground that all have.
//
//     markOwn(row, isOwnClub(team["tid"]));
#pragma once

#include "base/Value.h"

class Clip;

bool isOwnClub(const Value& tid);
bool isOwnMember(const Value& member);                        // of a line-up, which tells ids
bool isOwnPlayer(const QString& name, const QString& emblem); // of a list without them
bool isOwnPlayerOf(const QString& club, const QString& name); // of one that tells neither ids nor emblems
bool isOwnPlayer(const QString& name);                        // of a list in which the user surely is

void markOwn(const Clip& row, bool isOwn);
