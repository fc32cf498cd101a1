// Base of the wizard's steps for skill cards and abilities: three slots, empty at first, each with its list, beside a
// preview of the newcomer with what the slots hold. It sends nothing.
#pragma once

#include "classes/common/equipment/SlotBoards.h"
#include "classes/common/equipment/SlotList.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/player/PlayerPanel.h"
#include "classes/common/register/RegisterStep.h"

class RegisterSlotStep : public RegisterStep {
public:
    void remove() override;

protected:
    struct Kind {
        const char* list; // symbols
        const char* tile;
        std::vector<Value> Registration::*chosen;
    };

    explicit RegisterSlotStep(const Kind& kind) : _kind(kind) {}

    int slotOf(const Value& item) const; // from 1; 0 if none holds it

private:
    virtual std::vector<Value> entriesFor(int no) const = 0;

    void start() override;
    void openList(int no);
    void onChange(int no, const Value& item);
    void showNewcomer();

    Part<SlotBoard> _top{this, "top"};
    Part<PlayerPanel> _selectedChara{this, "selectedChara"};
    Part<ButtonMotion> _nextBtn{this, "nextBtn"};
    SubScreen _list{this};

    const Kind _kind;
};
