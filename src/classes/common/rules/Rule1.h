// A long text that is read over another screen: the rules of the game.
//
//     _rules = create<RulesPanel>();
//     _rules->open(this);
//
// Its button takes it off again. Other panels of this kind are drawn with game:class="Rule1".
#pragma once

#include "base/Value.h"
#include "button/ButtonMotion.h"
#include "qn/ui/ScrollBox.h"

class RulesPanel : public Clip {
public:
    void open(Container* host); // with the game's rules, once the server has sent them
    void init(Container* host); // with the text that it holds
    void remove();

private:
    void onSuccessRead(const Value& reply);

    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
    Part<> _upBtn{this, "upBtn"};
    Part<> _downBtn{this, "downBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
    Weak<Container> _host;
};
