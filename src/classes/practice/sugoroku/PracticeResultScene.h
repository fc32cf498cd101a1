// What one practice board has brought: the statuses before and after it, the money and the gifts.
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/practice/StatusChanges.h"
#include "social/Screen.h"
#include "social/StatusPanel.h"

class PracticeResultScene : public Screen {
public:
    // `result` is the server's reply when the board ended; the OK button passes it on to `onReturn`. `kindAry` lists
    // the kinds of status that the board trains.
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
