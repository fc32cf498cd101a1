// Base of the lists of skill cards, abilities and drinks: shows what one slot holds beside everything that it could
// hold, and equips what the user chooses. The first tile empties the slot. A list fills the stage, background included.
//
//     _list.open<SkillSelect>({.place = SubScreen::Stage})
//         .init({_mode, reply["skills"], i + 1, {this, &Slots::onChange}, {this, &Slots::onReplace}}, _list.ready(),
//         _list.back());
#pragma once

#include "classes/common/equipment/EquipmentDelete.h"
#include "classes/common/equipment/EquipmentMode.h"
#include "classes/common/equipment/SlotList.h"
#include "classes/common/host/SubScreen.h"

class EquipmentList : public SlotList {
public:
    struct Slot {
        EquipmentMode mode;
        Value equipped; // in all three slots
        int no = 1;     // the number of this slot, from 1

        // The slots have changed: close the list and read them again.
        Handler<> onChange = {};
        Handler<int, const Value&> onReplace = {}; // takes a slot's number and new item; the list stays open
    };

    void init(Slot slot, Handler<> onReady, Handler<> onReturn);

protected:
    // Without `deletion`, the tiles have no button to delete them.
    explicit EquipmentList(const char* tile, const Deletion* deletion = nullptr) : _tile(tile), _deletion(deletion) {}

    virtual EquipmentCall readCall() const = 0;
    virtual EquipmentCall equipCall(const Value& item) const = 0;
    virtual std::vector<Value> takeItems(const Value& reply) = 0; // returns one for each tile

    const Slot& slot() const { return _slot; }
    const Value& current() const { return _current; } // nothing where the slot is empty
    void changeCurrent(const Value& item);
    void read(int page, const Handler<>& onRead = {});

    // Shows a screen in place of the list's controls.
    template <class T>
    T& showPage(const Ref<T>& screen)
    {
        return _page.show({.replaces = {_main}}, screen);
    }
    Handler<> backFromPage() const { return _page.back(); }

private:
    void showItems(std::vector<Value> items, int page);
    void equip(const Value& item);
    void onSuccessEquip(const Value& item, const Value& reply);
    void onTapReturnBtn();

    void onTapDeleteBtn(const Value& item);
    void onCompleteDelete(const Value& item);
    void onCompleteDeleteAll(qint64 rare);
    void emptySlots(const Value& item);
    void showLeft(std::vector<Value> items, int page);

    Part<> _main{this, "main"};
    SubScreen _page{this};

    const char* const _tile;
    const Deletion* const _deletion;
    Slot _slot;
    Value _current;
    Value _deleted;               // the item deleted last, until no copy of it is left
    bool _hasEmptiedSlot = false; // by a deletion
    Handler<> _onReturn;
};
