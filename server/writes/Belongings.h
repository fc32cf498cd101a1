// The skill cards, abilities and drinks that the user owns, in `world/belongings`.
//
//     const Value prize = giveCard(request, 17);
//     giveDrink(request, 6, 10);
//
//     Value ability = findAbility(request, request.args["nid"].integer());
//     ability.set("name", request.args["name"]);
//     storeAbility(request, ability);
//
// A player's `skills`, `abilities` and `drinks` hold copies of what is worn, each with the `no` of its slot, 1 to 3.
// Change belongings through these functions only: they keep the copies up to date.
#pragma once

#include "server/Request.h"

constexpr int slotCount = 3; // of each kind

// `bid` names the kind in `cast/cards` or `cast/abilities`. These return the new one, with its `nid`.
Value giveCard(Request& request, qint64 bid);
Value giveAbility(Request& request, qint64 bid);

// These throw a Refusal if the user does not own it.
Value findCard(const Request& request, qint64 nid);
Value findAbility(const Request& request, qint64 nid);

// These replace the one with the same `nid`.
void storeCard(Request& request, const Value& card);
void storeAbility(Request& request, const Value& ability);

// These also empty the slots that hold it.
void removeCard(Request& request, qint64 nid);
void removeAbility(Request& request, qint64 nid);

// `holder` is 0 for the user, or the `iid` of a default player. Taking more than there are is refused. When none is
// left, the slots that hold the drink are emptied.
Value findDrink(const Request& request, qint64 bid, qint64 holder = 0); // its `count` may be 0
void giveDrink(Request& request, qint64 bid, qint64 count, qint64 holder = 0);
void takeDrink(Request& request, qint64 bid, qint64 count, qint64 holder = 0);

// A record for each slot, as replies have it: a player stores only what is worn.
Value inSlots(const Value& worn);

// The paths of one of the user's players, or of a default player of the club, who may be in two lists.
QStringList placesOfPlayer(const Request& request, qint64 iid);
