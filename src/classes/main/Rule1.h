// A long text that is read over another screen: the rules of the game.
//
//     const Ref<RulesPanel> rules = create<RulesPanel>();
//     addChild(rules);
//     rules->init(reply["content"].text());
//
// Its button takes it off again. Other panels of this kind are drawn with game:class="Rule1".
#pragma once

#include "button/ButtonMotion.h"
#include "qn/ui/ScrollBox.h"

class RulesPanel : public Clip {
public:
    void init(const QString& text = {}); // without one, it shows the text that it was drawn with
    void remove();

private:
    Part<ScrollBox> _box{this, "box"};
    Part<TextField> _contentTxt{this, "box.contentTxt"};
    Part<> _upBtn{this, "upBtn"};
    Part<> _downBtn{this, "downBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
