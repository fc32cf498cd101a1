// Items that no reply file holds: a function makes one when a path names it by its key in a list:
//
//     const FurtherItems guests("user/league", "tid", findGuest); // answers "user/league/tid=100007/name"
#pragma once

#include "server/ReplyReader.h"

class FurtherItems {
public:
    using Finder = std::optional<Value> (*)(ReplyReader&, qint64 id);

    FurtherItems(const QString& list, const QString& key, Finder finder);

    static std::optional<Value> find(ReplyReader& reader, const QStringList& steps);
};
