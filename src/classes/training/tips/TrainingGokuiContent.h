// One tip in full, with its pictures.
#pragma once

#include "classes/common/article/ArticleBox.h"
#include "social/Screen.h"

class TrainingGokuiContent : public Screen {
public:
    void init(const Value& tip, Handler<> onReady, Handler<> onReturn);

private:
    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<ArticleBox> _box{this, "box"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
