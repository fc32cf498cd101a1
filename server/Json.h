// Values in JSON files. A list that carries named entries is written {"$items": [1, 2], "path": "/hair/"}.
#pragma once

#include "base/Value.h"

#include <stdexcept>

// Thrown when a call or one of the server's files is wrong. The call ends in a fault with this description.
struct ServerFault : std::runtime_error {
    explicit ServerFault(const QString& what) : std::runtime_error(what.toStdString()) {}
};

// Both throw a ServerFault. A file is written whole or not at all.
Value readJson(const QString& path);
void writeJson(const QString& path, const Value& value);
