#include "classes/common/equipment/SlotScreen.h"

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
    const auto [command, args] = readCall();
    callLoading(command, args, {this, &SlotScreen::onSuccessRead});
}

void SlotScreen::onSuccessRead(const Value& reply)
{
    std::exchange(_onReady, {})();
    _top->show(reply[_replyKey]);
    onBuilt();
}

void SlotScreen::reportSlots() const
{
    _mode.reportChange({{_replyKey, Value::list(_top->items())}});
}

void SlotScreen::openList(int no)
{
    const EquipmentList::Slot slot{.mode = _mode,
        .equipped = Value::list(_top->items()),
        .no = no,
        .onChange = {this, &SlotScreen::onChange},
        .onReplace = {this, &SlotScreen::onReplace}};
    _list.open({.place = SubScreen::Stage, .replaces = {_main}}, makeList()).init(slot, _list.ready(), _list.back());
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
