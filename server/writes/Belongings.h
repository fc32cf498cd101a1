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
// Change belongings through these functions only: they keep the copies true.
#pragma once

#include "server/Request.h"

constexpr int slotCount = 3; // of each kind

// Of the kind with this `bid` in `cast/cards` or `cast/abilities`. They return the new one, with its `nid`.
Value giveCard(Request& request, qint64 bid);
Value giveAbility(Request& request, qint64 bid);

// These refuse what the user does not own.
Value findCard(const Request& request, qint64 nid);
Value findAbility(const Request& request, qint64 nid);

// In place of the one with the same `nid`.
void storeCard(Request& request, const Value& card);
void storeAbility(Request& request, const Value& ability);

// These empty its slots too.
void removeCard(Request& request, qint64 nid);
void removeAbility(Request& request, qint64 nid);

// The holder is the user, 0, or a default player by its `iid`. Who has too few is refused; the last one leaves its
// slots.
Value findDrink(const Request& request, qint64 bid, qint64 holder = 0); // its `count` may be 0
void giveDrink(Request& request, qint64 bid, qint64 count, qint64 holder = 0);
void takeDrink(Request& request, qint64 bid, qint64 count, qint64 holder = 0);

// A player keeps only what is worn; a reply has a record for an empty slot too.
Value inSlots(const Value& worn);

// Where the world keeps a player of the user's, or a default player of the club: such a one may stand in two lists.
QStringList placesOfPlayer(const Request& request, qint64 iid);
