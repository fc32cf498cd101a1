// Base of the screens for a player's three skill cards, abilities or drinks: reads the slots, opens a list for the one
// that is tapped, and reads again when the list has changed something.
//
//     _page.open<SkillSlots>({.replaces = {_equipment}}).init(EquipmentMode::ground(), _page.ready(), _page.back());
//     _page.open<UseItem>({.place = SubScreen::Stage}).init(EquipmentMode::ground(iid), _page.ready(), _page.back());
//
// All are drawn in the stage's units. `SkillSlots` and `AbilityScreen` are a return button and a panel, from
// (340, 120) to (1124, 632): the space left of it and above it is the host's. `UseItem` and the lists cover the whole
// stage, so a host need not hide its panels for them.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/equipment/EquipmentList.h"
#include "classes/common/equipment/SlotBoards.h"
#include "classes/common/host/SubScreen.h"

class SlotScreen : public Screen {
public:
    void init(const EquipmentMode& mode, Handler<> onReady, Handler<> onReturn);

protected:
    struct Kind {
        const char* returnButton;
        const char* replyKey;
        const char* EquipmentMode::Commands::*readCommand;
        const char* list; // the symbol of its EquipmentList
    };
    explicit SlotScreen(const Kind& kind) : _returnBtn(this, kind.returnButton), _kind(kind) {}

    const EquipmentMode& mode() const { return _mode; }

private:
    virtual Value readArgs() const { return {}; }
    virtual void onBuilt() { reportSlots(); }
    void reportSlots() const;
    void read();
    void onSuccessRead(const Value& reply);
    void openList(int no);
    void onReplace(int no, const Value& item);
    void onChange(); // closes the list and reads again

    Part<> _main{this, "main"};
    Part<SlotBoard> _top{this, "main.top"};
    Part<ButtonMotion> _returnBtn;
    SubScreen _list{this};

    const Kind _kind;
    EquipmentMode _mode;
    Handler<> _onReady;
};

class SkillSlots : public SlotScreen {
public:
    SkillSlots() : SlotScreen({"main.returnBtn", "skills", &EquipmentMode::Commands::readSkills, "SkillSelect"}) {}
};

class AbilityScreen : public SlotScreen {
public:
    AbilityScreen()
        : SlotScreen({"main.returnBtn", "abilities", &EquipmentMode::Commands::readAbilities, "AbilitySelect"})
    {
    }
};

class UseItem : public SlotScreen {
public:
    UseItem() : SlotScreen({"main.closeBtn", "drinks", &EquipmentMode::Commands::readDrinks, "UseItemSelect"}) {}

private:
    Value readArgs() const override { return mode().drinkArgs(); }
    void onBuilt() override;

    Part<ChatterCharacter> _secretary{this, "main.secretary"};
};
