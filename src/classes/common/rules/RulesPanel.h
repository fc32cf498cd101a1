// A long text that is read over another screen: the rules of the game.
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
    void init(Handler<> onReady, Handler<> onReturn); // with the game's rules, once the server has sent them
    void init(const QString& command, Handler<> onReady, Handler<> onReturn); // with the `msg` of its reply
    void init(Handler<> onReturn);                                            // with the text that it holds

private:
    void show(const Value& text, const Handler<>& onReady);

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
