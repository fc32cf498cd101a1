// AMF3, the encoding of all data between the game and its server.
//
// A record is sent as an array that has named entries only, the form in which the server expects its arguments. An
// empty record therefore comes back as an empty list. Parts that occur twice in a value are written once and stay
// shared.
#pragma once

#include "base/Value.h"

#include <optional>

QByteArray encodeAmf3(const Value& value);                // empty when the value is nested too deep
std::optional<Value> decodeAmf3(const QByteArray& bytes); // nothing when damaged
