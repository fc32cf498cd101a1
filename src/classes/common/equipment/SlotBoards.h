// Three slots side by side, for cards and abilities with their totals. A board only shows what it is given.
//
//     Part<SkillTop> _top{this, "top"}; // <use game:part="top" href="../Families/slots.svg#SkillTop"/>
//     _top->onTapSlot({this, &Step::openList});
//     _top->show(reply["skills"]);
#pragma once

#include "button/ButtonMotion.h"
#include "classes/common/equipment/SlotFaces.h"

class SlotBoard : public Clip {
public:
    void onTapSlot(const Handler<int>& onTap); // `onTap` takes the slot's number, 1 to 3
    void show(const Value& items); // counted from 0, or from 1 if the last slot is there; missing ones are empty

    const std::vector<Value>& items() const { return _items; }
    void replace(int no, const Value& item);

protected:
    explicit SlotBoard(const char* buttons) : _buttons(this, buttons), _items(_buttons.size()) {}

    Bonuses totals(Bonuses (*bonusesOf)(const Value&)) const;

private:
    void showItem(int no, const Value& item);
    virtual void showTotals() {}

    Parts<ButtonMotion> _buttons;
    std::vector<Value> _items;
};

class SkillTop : public SlotBoard {
public:
    SkillTop() : SlotBoard("skillBtn") {}

private:
    void showTotals() override { _totalsMc->show(positive(totals(SkillFace::bonusesOf))); }

    Part<BonusLines> _totalsMc{this, "totalsMc"};
};

class AbilityTop : public SlotBoard {
public:
    AbilityTop() : SlotBoard("btn") {}

private:
    void showTotals() override { _totalsMc->show(totals(AbilityFace::bonusesOf)); }

    Part<BonusLines> _totalsMc{this, "totalsMc"};
};

class DrinkTop : public SlotBoard {
public:
    DrinkTop() : SlotBoard("itemBtn") {}
};
