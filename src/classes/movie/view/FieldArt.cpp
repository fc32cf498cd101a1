#include "classes/movie/view/FieldArt.h"

namespace {

const Kit& kept(std::map<QString, Kit>& kits, const QString& color, Kit (*makeKit)(const QString&))
{
    if (!kits.contains(color))
        kits.emplace(color, makeKit(color));
    return kits.at(color);
}

} // namespace

const Kit& FieldArt::playersKit(const QString& color)
{
    return kept(_playersKits, color, Kit::ofPlayers);
}

const Kit& FieldArt::keeperKit(const QString& color)
{
    return kept(_keeperKits, color, Kit::ofKeeper);
}
