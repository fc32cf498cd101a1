#include "classes/ground/card/GroundCharacterDetailStatus.h"

#include "classes/common/library/LibraryPicture.h"
#include "social/PlayerStatus.h"

static const SymbolClass<GroundCharacterDetailStatus> symbol("GroundCharacterDetailStatus");

namespace {

// The drawing has a cell of the same name for each.
constexpr const char* statusKeys[]
    = {"stamina", "speed", "power", "shoot_saving", "pass", "dribble_intuition", "technique", "trap_rushout",
        "heading_sense", "strategy", "tackle_pk", "passcut_leadership", "judgment", "mental", "cooperation"};

void showValue(const Clip& cell, int value, bool own)
{
    cell.part<TextField>("valueTxt").setText(own ? QString::number(value) : convertStatusValue(value));
    cell.part<TextField>("rankTxt").setText(own ? convertStatusRank(value) : convertStatusGinga(value));
}

} // namespace

void GroundCharacterDetailStatus::init(const Value& player, bool own, Handler<> onReturn)
{
    const Value status = addItemStatus(player);
    const QString variant = player["position"].integer() == goalkeeperPosition ? "_gk" : "";
    for (const char* key : statusKeys) {
        const Clip& cell = part(key);
        showLibraryPicture(cell.find("iconBox"), "status_" + (key + variant));
        showValue(cell, int(status[key].integer()), own);
    }
    _returnBtn->onExecute(std::move(onReturn));
}
