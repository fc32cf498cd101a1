#include "classes/common/register/RegisterSlotStep.h"

void RegisterSlotStep::start()
{
    _top->show({});
    _top->onTapSlot({this, &RegisterSlotStep::openList});
    _nextBtn->onExecute({this, [this] { next(); }});
    showNewcomer();
    ready();
}

void RegisterSlotStep::remove()
{
    Screen::remove();
    (registration().*_kind.chosen).clear();
}

int RegisterSlotStep::slotOf(const Value& item) const
{
    const qint64 nid = item["nid"].integer();
    const std::vector<Value>& held = _top->items();
    const auto found = std::ranges::find(held, nid, [](const Value& one) { return one["nid"].integer(); });
    return nid == 0 || found == held.end() ? 0 : int(found - held.begin()) + 1;
}

void RegisterSlotStep::openList(int no)
{
    SlotList& list = _list.show({.place = SubScreen::Stage}, create<SlotList>(_kind.list));
    list.init(no, {this, [=, this](const Value& item) { onChange(no, item); }}, _list.back());
    list.show(_top->items()[no - 1], {.tile = _kind.tile, .items = entriesFor(no)});
}

void RegisterSlotStep::onChange(int no, const Value& item)
{
    _top->replace(no, item);
    registration().*_kind.chosen = _top->items();
    _list.close();
    showNewcomer();
}

void RegisterSlotStep::showNewcomer()
{
    _selectedChara->init(registration().preview());
    _selectedChara->loadAvatar();
}
