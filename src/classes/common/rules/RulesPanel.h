// Shows a long text over another screen, such as the rules of the game.
//
//     _dialog.open<RulesPanel>().init(_dialog.ready(), _dialog.back());
//
// Other panels of this kind are drawn with game:class="Rule1":
//
//     _page.open({}, create<RulesPanel>("AllstarHelp")).init("readAllstarHelp", _page.ready(), _page.back());
#pragma once

#include "qn/ui/ScrollBox.h"
#include "social/Screen.h"

class RulesPanel : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn);                         // the game's rules, read from the server
    void init(const QString& command, Handler<> onReady, Handler<> onReturn); // the `msg` of the command's reply
    void init(Handler<> onReturn);                                            // the text in its drawing

private:
    void show(const Value& text, const Handler<>& onReady);

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
