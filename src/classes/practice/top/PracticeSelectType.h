// The types of practice that are open to the user, and the button to the book of card players.
#pragma once

#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

struct PracticeType;

class PracticeSelectType : public Screen {
public:
    void init(Handler<> onMoveStrengthen, Handler<> onTapBookBtn, const Value& reply);

private:
    void makeButton(int i, Container* page);
    Ref<ButtonMotion> makeTypeButton(const PracticeType* type);
    Ref<ButtonMotion> makeBookButton();
    void choose(const PracticeType* type);

    const Ref<SwipePager> _pager = make<SwipePager>(this);

    Handler<> _onMoveStrengthen;
    Handler<> _onTapBookBtn;
    Value _reply;
    std::vector<const PracticeType*> _released;
};
