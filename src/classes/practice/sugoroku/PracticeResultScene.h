// What a board has brought: the statuses before and after it, the money and the gifts.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/practice/StatusChanges.h"
#include "social/Screen.h"
#include "social/StatusPanel.h"

class PracticeResultScene : public Screen {
public:
    // With the reply to the board's result, which OK hands back, and the board's kinds.
    void init(const Value& result, const QStringList& kindAry, Handler<const Value&> onReturn);
    void remove() override;

private:
    void showGifts();
    void onTapOkBtn();

    Value _result;
    Handler<const Value&> _onReturn;

    Part<StatusChanges> _changes{this, "changes"};
    Part<StatusPanel> _statusMc{this, "statusMc"};
    Part<TextField> _moneyTxt{this, "moneyTxt"};
    Part<TextField> _zenyTxt{this, "zenyTxt"};
    Parts<> _boxes{this, "box"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<ButtonMotion> _okBtn{this, "okBtn"};
};
