// A long text that is read over another screen: the rules of the game.
//
//     _dialog.open<RulesPanel>().init(_dialog.ready(), _dialog.back());
//
// Other panels of this kind are drawn with game:class="Rule1".
#pragma once

#include "qn/ui/ScrollBox.h"
#include "social/Screen.h"

class RulesPanel : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn); // with the game's rules, once the server has sent them
    void init(Handler<> onReturn);                    // with the text that it holds

protected:
    struct Query {
        const char* command;
        Value args;
        const char* textKey; // of its reply
    };
    void read(const Query& query, Handler<> onReady, Handler<> onReturn);

private:
    void show(const Value& text);

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};

    Handler<> _onReady;
};
