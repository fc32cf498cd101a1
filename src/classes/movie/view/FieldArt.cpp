#include "classes/movie/view/FieldArt.h"

namespace {

using Kits = std::map<QString, SharedKit>;

SharedKit kept(Kits& kits, const QString& color, Kit (*makeKit)(const QString&))
{
    SharedKit& kit = kits[color];
    if (!kit)
        kit = std::make_shared<Kit>(makeKit(color));
    return kit;
}

} // namespace

SharedKit FieldArt::playersKit(const QString& color)
{
    return kept(_playersKits, color, Kit::ofPlayers);
}

SharedKit FieldArt::keeperKit(const QString& color)
{
    return kept(_keeperKits, color, Kit::ofKeeper);
}
