// Finds and changes a part of a value by the steps that lead to it:
//
//     findPart(league, {"clubs", "tid=2048", "players", "0", "name"})
//
// A step is the name of an entry, the index of an item, or `key=value` for the first item with this value. A key may
// name an entry further down, such as `team.tid`. In findPart, `*key` gathers that entry of all items into one list.
#pragma once

#include "base/Value.h"

#include <QStringList>

#include <optional>

std::optional<Value> findPart(Value whole, const QStringList& steps);

// Creates missing entries on the way; throws a ServerFault for a missing item.
Value& editPart(Value& whole, const QStringList& steps);
void removePart(Value& whole, const QStringList& steps);

// The entry of an item; the key may name one further down, such as `team.tid`.
Value keyOf(const Value& item, const QString& key);

void appendAll(Value& list, const Value& more);
