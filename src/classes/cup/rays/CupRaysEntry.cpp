#include "classes/cup/rays/CupRaysEntry.h"

#include "classes/common/equipment/SkillSlots.h"
#include "classes/common/equipment/UseItem.h"
#include "classes/common/tactics/Positioning.h"
#include "classes/common/tactics/StrategyScreen.h"
#include "social/SocialInfo.h"

namespace {

const SymbolClass<CupRaysEntry> symbol("CupRaysEntry");

constexpr int entrySlot = 5;

PositioningMode cupPosition(RaysCup cup, const Value& tid, qint64 mid)
{
    return {.readCommand = "DOZID.readRaysStamem",
        .readArgs = cup.args({{"tid", tid}}),
        .writeCommand = "DOZID.writeChangeRaysPlayerPosition",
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
    SocialInfo::instance().startLoading();
    _cup.send({this, &CupRaysEntry::onSuccessRead}, "DOZID.readRaysSchedule", {{"mid", _mid}});
}

void CupRaysEntry::onSuccessRead(const Value& reply)
{
    SocialInfo::instance().stopLoading();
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
        .init(EquipmentMode::cup(), _opened.ready(), _opened.back());
}

void CupRaysEntry::onTapDrinkBtn()
{
    _opened.open<UseItem>({.place = SubScreen::Stage}).init(EquipmentMode::cup(), _opened.ready(), _opened.back());
}

void CupRaysEntry::onTapEntryBtn()
{
    SocialInfo::instance().alert("",
        "このチームにエントリーしますか？\n※一度エントリーするとキャンセルできませんので、ご注意ください。", "はい",
        {this, &CupRaysEntry::enter}, "いいえ");
}

void CupRaysEntry::enter()
{
    SocialInfo::instance().startLoading();
    _cup.send({this, &CupRaysEntry::onSuccessEntry}, "DOZID.writeEntryRaysPlayer", {{"mid", _mid}, {"num", entrySlot}});
}

void CupRaysEntry::onSuccessEntry()
{
    SocialInfo::instance().stopLoading();
    SocialInfo::instance().alert("", "エントリーが完了しました。", "OK", {this, &CupRaysEntry::read});
}
