// What the wizard's steps of skill cards and abilities share: three slots that begin empty, each with its list, beside
// the newcomer as they would make him. Nothing is sent.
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

    int slotOf(const Value& item) const; // from 1; 0 where none holds it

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
