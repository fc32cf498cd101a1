#include "classes/common/equipment/EquipmentList.h"

static bool isSame(const Value& item, const Value& other)
{
    return item["nid"].integer() != 0 && item["nid"].integer() == other["nid"].integer();
}

void EquipmentList::init(Slot slot, Handler<> onReady, Handler<> onReturn)
{
    _slot = std::move(slot);
    _onReturn = std::move(onReturn);
    _current = _slot.equipped[_slot.no - 1];
    SlotList::init(_slot.no, {this, &EquipmentList::equip}, {this, &EquipmentList::onTapReturnBtn});
    read(0, std::move(onReady));
}

void EquipmentList::changeCurrent(const Value& item)
{
    _current = item;
    tiles().update(item);
    showCurrent(item);
}

void EquipmentList::read(int page, const Handler<>& onRead)
{
    const auto onSuccess = [=, this](const Value& reply) {
        showItems(takeItems(reply), page);
        onRead();
    };
    const auto [command, args] = readCall();
    callLoading(command, args, {this, onSuccess});
}

void EquipmentList::showItems(std::vector<Value> items, int page)
{
    if (std::ranges::none_of(items, [this](const Value& item) { return isSame(item, _deleted); }))
        emptySlots(std::exchange(_deleted, {})); // no copy is left
    const auto own = std::ranges::find_if(items, [this](const Value& item) { return isSame(item, _current); });
    if (own != items.end())
        _current = *own;
    show(_current,
        {.tile = _tile, .items = std::move(items), .page = page, .onDelete = {this, &EquipmentList::onTapDeleteBtn}});
}

void EquipmentList::equip(const Value& item)
{
    const auto [command, args] = equipCall(item);
    callLoading(command, args, {this, [=, this](const Value& reply) { onSuccessEquip(item, reply); }});
}

// Shows the item in its slot at once, not only when the slots have been read again.
void EquipmentList::onSuccessEquip(const Value& item, const Value& reply)
{
    const bool isNone = item["nid"].integer() == 0 && item["bid"].integer() == 0;
    _slot.onReplace(_slot.no, isNone ? Value() : item);
    _slot.mode.reportChange(reply);
    _slot.onChange();
}

void EquipmentList::onTapReturnBtn()
{
    if (_hasEmptiedSlot)
        _slot.onChange();
    else
        _onReturn();
}

void EquipmentList::onTapDeleteBtn(const Value& item)
{
    showPage(create<EquipmentDelete>(_deletion->symbol))
        .init({.deletion = _deletion,
            .item = item,
            .onReturn = backFromPage(),
            .onCompleteDelete = {this, &EquipmentList::onCompleteDelete},
            .onCompleteDeleteAll = {this, &EquipmentList::onCompleteDeleteAll}});
}

// Removes the item from the list at once, and from its slot if no copy is left, so that both are right even if the next
// read fails. Only that read shows how many copies of a card the server has deleted.
void EquipmentList::onCompleteDelete(const Value& item)
{
    _deleted = item;
    std::vector<Value> left = tiles().items();
    const auto gone = std::ranges::find_if(left, [&](const Value& other) { return isSame(item, other); });
    if (gone != left.end())
        left.erase(gone);
    showLeft(std::move(left), tiles().page());
}

void EquipmentList::onCompleteDeleteAll(qint64 rare)
{
    std::vector<Value> left;
    for (const Value& item : tiles().items()) {
        if (item["rare"].integer() == rare)
            emptySlots(item);
        else
            left.push_back(item);
    }
    if (!_deletion->allDeleted)
        return showLeft(std::move(left), 0);
    tell(QString(_deletion->allDeleted).arg(rare), _slot.onChange);
}

void EquipmentList::emptySlots(const Value& item)
{
    for (int no = 1; no <= _slot.equipped.size(); ++no) {
        if (!isSame(item, _slot.equipped[no - 1]))
            continue;
        _hasEmptiedSlot = true;
        _slot.onReplace(no, {});
    }
    if (isSame(item, _current))
        _current = {};
}

void EquipmentList::showLeft(std::vector<Value> items, int page)
{
    _page.close();
    showItems(std::move(items), page);
    read(page);
}
