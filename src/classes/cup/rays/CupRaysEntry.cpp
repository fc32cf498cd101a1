#include "classes/cup/rays/CupRaysEntry.h"

#include "classes/common/equipment/SlotScreen.h"
#include "classes/common/tactics/Positioning.h"
#include "classes/common/tactics/StrategyScreen.h"

static const SymbolClass<CupRaysEntry> symbol("CupRaysEntry");

namespace {

constexpr int entrySlot = 5;

PositioningMode cupPosition(RaysCup cup, const Value& tid, qint64 mid)
{
    return {.readCommand = "readRaysStamem",
        .readArgs = cup.args({{"tid", tid}}),
        .writeCommand = "writeChangeRaysPlayerPosition",
        .writeArgs = cup.args({{"mid", mid}}),
        .owner = PositioningMode::Player,
        .ownsDefaultPlayers = false,
        .form = PositioningMode::OnePoint};
}

} // namespace

void CupRaysEntry::init(RaysCup cup, qint64 mid, Handler<> onReady)
{
    _cup = cup;
    _mid = mid;
    _onReady = std::move(onReady);
    _positionBtn->onExecute({this, &CupRaysEntry::onTapPositionBtn});
    _strategyBtn->onExecute({this, &CupRaysEntry::onTapStrategyBtn});
    _skillBtn->onExecute({this, &CupRaysEntry::onTapSkillBtn});
    _drinkBtn->onExecute({this, &CupRaysEntry::onTapDrinkBtn});
    _entryBtn->onExecute({this, &CupRaysEntry::onTapEntryBtn});
    read();
}

void CupRaysEntry::read()
{
    callLoading("readRaysSchedule", _cup.args({{"mid", _mid}}), {this, &CupRaysEntry::onSuccessRead});
}

void CupRaysEntry::onSuccessRead(const Value& reply)
{
    _tid = reply["team"]["tid"];
    _sheet->show(TeamProfile::ofCup(reply));
    std::exchange(_onReady, {})();
}

void CupRaysEntry::onTapPositionBtn()
{
    _opened.open<Positioning>({.place = SubScreen::Stage})
        .init(cupPosition(_cup, _tid, _mid), _opened.ready(), _opened.back());
}

void CupRaysEntry::onTapStrategyBtn()
{
    _opened.open<StrategyScreen>({.place = SubScreen::Dialog}).init(teamStrategy, _opened.ready(), _opened.back());
}

void CupRaysEntry::onTapSkillBtn()
{
    _opened.open({.place = SubScreen::Stage}, create<SkillSlots>("CupSkill"))
        .init(EquipmentMode::user(), _opened.ready(), _opened.back());
}

void CupRaysEntry::onTapDrinkBtn()
{
    _opened.open<UseItem>({.place = SubScreen::Stage}).init(EquipmentMode::user(), _opened.ready(), _opened.back());
}

void CupRaysEntry::onTapEntryBtn()
{
    ask("このチームにエントリーしますか？\n※一度エントリーするとキャンセルできませんので、ご注意ください。",
        {this, &CupRaysEntry::enter});
}

void CupRaysEntry::enter()
{
    callLoading(
        "writeEntryRaysPlayer", _cup.args({{"mid", _mid}, {"num", entrySlot}}), {this, &CupRaysEntry::onSuccessEntry});
}

void CupRaysEntry::onSuccessEntry()
{
    tell("エントリーが完了しました。", {this, &CupRaysEntry::read});
}
