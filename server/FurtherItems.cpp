#include "server/FurtherItems.h"

#include "server/ValuePath.h"

namespace {

// The functions that make items, each with the path up to the id: "user/league/tid=".
std::vector<std::pair<QString, FurtherItems::Finder>>& finders()
{
    static std::vector<std::pair<QString, FurtherItems::Finder>> all;
    return all;
}

} // namespace

FurtherItems::FurtherItems(const QString& list, const QString& key, Finder finder)
{
    finders().emplace_back(list + '/' + key + '=', finder);
}

std::optional<Value> FurtherItems::find(ReplyReader& reader, const QStringList& steps)
{
    const QString path = steps.join('/');
    for (const auto& [beginning, finder] : finders()) {
        if (!path.startsWith(beginning))
            continue;
        const QStringList rest = path.sliced(beginning.size()).split('/');
        if (const std::optional<Value> item = finder(reader, rest.first().toLongLong()))
            return findPart(*item, rest.sliced(1));
    }
    return std::nullopt;
}
