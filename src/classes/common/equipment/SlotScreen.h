// What the screens of a player's three skill cards, abilities and drinks share: they read the slots, open a list for
// the one that is tapped, and read again when the list has changed something.
//
//     _page.open<SkillSlots>({.replaces = {_equipment}}).init(EquipmentMode::ground(), _page.ready(), _page.back());
//     _page.open<UseItem>({.place = SubScreen::Stage}).init(EquipmentMode::ground(iid), _page.ready(), _page.back());
//
// All are drawn in the stage's units. `SkillSlots` and `AbilityScreen` are a return button and a panel, from
// (340, 120) to (1124, 632): what lies left of it and above it is the host's. `UseItem` and the lists cover the whole
// stage, so a host need not hide its panels for them.
#pragma once

#include "classes/common/equipment/EquipmentList.h"
#include "classes/common/equipment/SlotBoards.h"
#include "classes/common/host/SubScreen.h"

class SlotScreen : public Screen {
public:
    void init(const EquipmentMode& mode, Handler<> onReady, Handler<> onReturn);

protected:
    SlotScreen(const char* returnButton, const char* replyKey) : _returnBtn(this, returnButton), _replyKey(replyKey) {}

    virtual EquipmentCall readCall() const = 0;
    virtual Ref<EquipmentList> makeList() const = 0;
    virtual void onBuilt() = 0;

    const EquipmentMode& mode() const { return _mode; }
    void reportSlots() const;

private:
    void read();
    void onSuccessRead(const Value& reply);
    void openList(int no);
    void onReplace(int no, const Value& item);
    void onChange(); // closes the list and reads again

    Part<> _main{this, "main"};
    Part<SlotBoard> _top{this, "main.top"};
    Part<ButtonMotion> _returnBtn;
    SubScreen _list{this};

    const char* const _replyKey;
    EquipmentMode _mode;
    Handler<> _onReady;
};
