// The way to a part of a value, in steps:
//
//     findPart(league, {"clubs", "tid=2048", "players", "0", "name"})
//
// A step is the name of an entry, the index of an item, or `key=value`: the first item whose key has this value, where
// `team.tid` is a key that lies deeper. Only for finding, `*key` gathers that entry of all items into one list.
#pragma once

#include "base/Value.h"

#include <QStringList>

#include <optional>

std::optional<Value> findPart(Value whole, const QStringList& steps);

// Makes the entries that are missing on the way; a missing item is a ServerFault.
Value& editPart(Value& whole, const QStringList& steps);
void removePart(Value& whole, const QStringList& steps);

// The entry of an item by such a key as `team.tid`; nothing when it has none.
Value keyOf(const Value& item, const QString& key);

// The items of both in one list.
void appendAll(Value& list, const Value& more);
