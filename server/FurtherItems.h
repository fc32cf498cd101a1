// Items of a list that are in no reply file. A function creates one when a path asks for it by its key:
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
