// The prizes of a gacha, three to a page.
#pragma once

#include "qn/ui/SwipePager.h"
#include "social/Screen.h"

class CityGachaList : public Screen {
public:
    void init(const QString& command, Handler<> onReady, Handler<> onReturn);

private:
    void onSuccessRead(const Value& reply);
    void makeItem(int i, Container* page);
    void loadImage(int i, const Handler<>& next);

    Part<ButtonMotion> _closeBtn{this, "closeBtn"};

    const Ref<SwipePager> _pager = make<SwipePager>(this);
    Handler<> _onReady;
    Value _prizes;
};
