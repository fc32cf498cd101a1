// Shows what one slot holds beside tiles of everything that it could hold. It only reports the user's choice: an
// EquipmentList also reads and equips. A list fills the stage, background included.
//
//     SlotList& list = _list.show({.place = SubScreen::Stage}, create<SlotList>("RegisterSkillSelect"));
//     list.init(no, {this, &Step::onChange}, _list.back());
//     list.show(card, {.tile = "SkillTile", .items = cardEntries(cards)});
#pragma once

#include "classes/common/equipment/TilePager.h"
#include "social/Screen.h"

// The items of the tiles, after one that empties the slot. A card gets as many tiles as its `count`.
std::vector<Value> cardEntries(const Value& cards);
std::vector<Value> abilityEntries(const Value& abilities);

class SlotList : public Screen {
public:
    void init(int no, Handler<const Value&> onChange, Handler<> onReturn); // `no`: the slot's number, from 1

    void show(const Value& current, TilePager::Setup tiles); // nothing is chosen yet

protected:
    virtual void showCurrent(const Value& item) { _currentBox->show(item); }
    TilePager& tiles() const { return *_tiles; }

private:
    void onTapChangeBtn();

    Part<TextField> _slotTxt{this, "main.slotTxt"};
    Part<SlotFace> _currentBox{this, "main.currentBox"};
    Part<TilePager> _tiles{this, "main.tilesMc"};
    Part<> _emptyMark{this, "main.emptyMark"}; // shown when there is no tile but the one that empties the slot
    Part<ButtonMotion> _changeBtn{this, "main.changeBtn"};
    Part<ButtonMotion> _returnBtn{this, "main.returnBtn"};

    Handler<const Value&> _onChange;
};
