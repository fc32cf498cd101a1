// The help of the all-star match: the server's text in a window that scrolls.
#pragma once

#include "base/Value.h"
#include "button/ButtonMotion.h"
#include "qn/ui/ScrollBox.h"
#include "social/Screen.h"

class AllstarHelp : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
    Part<> _upBtn{this, "upBtn"};
    Part<> _downBtn{this, "downBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Handler<> _onReady;
};
