// An announcement in full: its pages in one column, each a picture with a text below it.
#pragma once

#include "classes/common/article/ArticleBox.h"
#include "social/Screen.h"

class GroundBannerDetail : public Screen {
public:
    void init(const Value& pages, Handler<> onReady, Handler<> onReturn); // ready once all pictures are loaded

private:
    Part<ArticleBox> _box{this, "box"};
    Part<ButtonMotion> _closeBtn{this, "closeBtn"};
};
