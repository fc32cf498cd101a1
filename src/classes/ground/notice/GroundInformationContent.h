// One item of an inbox in full. A request is permitted or denied here. The header of a user's request leads to the
// sender's card, that of a user's news to the sender's club.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/ground/notice/GroundInformationRow.h"
#include "qn/ui/ScrollBox.h"

class GroundInformationContent : public Screen {
public:
    // `onReturnAndRead` runs instead of `onReturn` after an answer.
    void init(const Notice& notice, Handler<> onReturn, Handler<> onReturnAndRead);

private:
    enum class Act { Deny = 0, Permit = 1 };

    void showHeader(const Notice& notice);
    void openSendersCard();
    void onTapAnswerBtn(Act act);
    void answer(Act act);
    void onSuccessAnswer(Act act);

    Part<GroundInformationRow> _header{this, "header"};
    Part<ScrollBox> _textBox{this, "textBox"};
    Part<TextField> _contentTxt{this, "textBox.contentTxt"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Part<ButtonMotion> _permitBtn{this, "permitBtn"};
    Part<ButtonMotion> _denyBtn{this, "denyBtn"};

    SubScreen _card{this};
    Value _record;
    Handler<> _onReturnAndRead;
};
