#include "classes/common/equipment/SlotScreen.h"

static const SymbolClass<SkillSlots> skillSymbol("SkillSlots");
static const SymbolClass<AbilityScreen> abilitySymbol("AbilityScreen");
static const SymbolClass<UseItem> itemSymbol("UseItem");

void SlotScreen::init(const EquipmentMode& mode, Handler<> onReady, Handler<> onReturn)
{
    _mode = mode;
    _onReady = std::move(onReady);
    _returnBtn->onExecute(std::move(onReturn));
    _top->onTapSlot({this, &SlotScreen::openList});
    read();
}

void SlotScreen::read()
{
    callLoading(_mode.commands().*_kind.readCommand, readArgs(), {this, &SlotScreen::onSuccessRead});
}

void SlotScreen::onSuccessRead(const Value& reply)
{
    std::exchange(_onReady, {})();
    _top->show(reply[_kind.replyKey]);
    onBuilt();
}

void SlotScreen::reportSlots() const
{
    _mode.reportChange({{_kind.replyKey, Value::list(_top->items())}});
}

void SlotScreen::openList(int no)
{
    const EquipmentList::Slot slot{.mode = _mode,
        .equipped = Value::list(_top->items()),
        .no = no,
        .onChange = {this, &SlotScreen::onChange},
        .onReplace = {this, &SlotScreen::onReplace}};
    _list.open({.place = SubScreen::Stage, .replaces = {_main}}, create<EquipmentList>(_kind.list))
        .init(slot, _list.ready(), _list.back());
}

void SlotScreen::onReplace(int no, const Value& item)
{
    _top->replace(no, item);
    reportSlots();
}

void SlotScreen::onChange()
{
    _list.close();
    read();
}

void UseItem::onBuilt()
{
    _secretary->setTouchable(false);
    _secretary->onSpeak("アイテムを使うと、選手の能力をアップできるわ。一度装備したアイテムは、"
                        "数量があるかぎり毎試合、自動消費してしまうので、必要ない時は、はずしてね。");
}
