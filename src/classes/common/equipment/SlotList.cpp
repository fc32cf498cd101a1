#include "classes/common/equipment/SlotList.h"

#include "classes/common/library/EnabledLook.h"

static const SymbolClass<SlotList> symbol("SlotList");

constexpr qint64 mostCopies = 9999; // of one card that get a tile

std::vector<Value> cardEntries(const Value& cards)
{
    std::vector<Value> entries{Value{{"nid", 0}}};
    for (const Value& card : cards)
        entries.insert(entries.end(), std::clamp<qint64>(card["count"].integer(), 0, mostCopies), card);
    return entries;
}

std::vector<Value> abilityEntries(const Value& abilities)
{
    std::vector<Value> entries{Value{{"nid", 0}}};
    entries.insert(entries.end(), abilities.begin(), abilities.end());
    return entries;
}

void SlotList::init(int no, Handler<const Value&> onChange, Handler<> onReturn)
{
    _onChange = std::move(onChange);
    _slotTxt->setText(QString("スロット%1").arg(no));
    _changeBtn->onExecute({this, &SlotList::onTapChangeBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

void SlotList::show(const Value& current, TilePager::Setup tiles)
{
    showCurrent(current);
    showEnabled(*_changeBtn, false);
    _emptyMark->setVisible(tiles.items.size() <= 1);
    tiles.onChoose = {this, [this] { showEnabled(*_changeBtn, true); }};
    _tiles->init(std::move(tiles));
}

void SlotList::onTapChangeBtn()
{
    if (const Value* const chosen = _tiles->chosen())
        _onChange(*chosen);
}
