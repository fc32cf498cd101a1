// What stands in one slot, beside tiles of all that could. It only reports the choice: an EquipmentList also reads and
// equips. A list fills the stage, with a room of its own.
//
//     SlotList& list = _list.show({.place = SubScreen::Stage}, create<SlotList>("RegisterSkillSelect"));
//     list.init(no, {this, &Step::onChange}, _list.back());
//     list.show(card, {.tile = "SkillTile", .items = cardEntries(cards)});
#pragma once

#include "classes/common/equipment/TilePager.h"
#include "social/Screen.h"

// One for each tile, after the one that empties the slot. A card has as many as its `count`.
std::vector<Value> cardEntries(const Value& cards);
std::vector<Value> abilityEntries(const Value& abilities);

class SlotList : public Screen {
public:
    void init(int no, Handler<const Value&> onChange, Handler<> onReturn); // the slot's number, from 1

    void show(const Value& current, TilePager::Setup tiles); // nothing is chosen

protected:
    virtual void showCurrent(const Value& item) { _currentBox->show(item); }
    TilePager& tiles() const { return *_tiles; }

private:
    void onTapChangeBtn();

    Part<TextField> _slotTxt{this, "main.slotTxt"};
    Part<SlotFace> _currentBox{this, "main.currentBox"};
    Part<TilePager> _tiles{this, "main.tilesMc"};
    Part<> _emptyMark{this, "main.emptyMark"}; // beside the tile that empties the slot, when there is no other
    Part<ButtonMotion> _changeBtn{this, "main.changeBtn"};
    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};

    Handler<const Value&> _onChange;
};
