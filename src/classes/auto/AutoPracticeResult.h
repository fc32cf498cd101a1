// The result of an automatic practice: the statuses before and after, and the items that tickets also bring.
#pragma once

#include "classes/auto/AutoTypeCard.h"
#include "classes/common/practice/StatusChanges.h"
#include "social/Screen.h"
#include "social/StatusPanel.h"

class AutoPracticeResult : public Screen {
public:
    void init(const Value& result, bool isTicket, Handler<> onReturn);

private:
    void onTapOkBtn();

    Part<AutoTypeCard> _card{this, "card"};
    Part<> _board{this, "board"};
    Part<StatusChanges> _changes{this, "board.changes"};
    Part<StatusPanel> _statusMc{this, "board.statusMc"};
    Part<ButtonMotion> _okBtn{this, "okBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Value _items;
};
