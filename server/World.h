// All that the local server remembers. A call works on a copy, which is kept only if the call succeeds.
#pragma once

#include "base/Value.h"

#include <map>

struct World {
    // What an account has changed, by subject. Every other subject is still what its file in world/ says.
    using Record = std::map<QString, Value>;

    static const QString readyMadeAccount;

    static QString sessionOf(const QString& account);
    QString accountOf(const QString& session) const; // "" for an unknown session

    // Both throw a ServerFault. A file is written whole or not at all.
    static World load(const QString& path);
    void save(const QString& path) const;

    bool operator==(const World& other) const = default;

    std::map<QString, Record> accounts{{readyMadeAccount, {}}};
    Value shared = Value::record(); // what belongs to no account: devices, handover codes, the store's sales
};
