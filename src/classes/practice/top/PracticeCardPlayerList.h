// The book of all card players. Those whom the user has not met yet are silhouettes without a name.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "qn/ui/SwipePager.h"

class PracticeCardPlayerList : public Screen {
public:
    void init(Handler<> onReady);

private:
    void onSuccessRead(const Value& reply);
    void makeEntry(int i, Container* page);
    void loadImage(int i, const Handler<>& next);
    Clip& imageBox(int i) const { return _pager->entry(i)->part("imageBox"); }
    void onTapPresentBtn();

    Part<TextField> _countTxt{this, "countTxt"};
    Part<TextField> _totalTxt{this, "totalTxt"};
    Part<ButtonMotion> _presentBtn{this, "presentBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this, &part<TextField>("pageTxt"));

    SubScreen _presents{this};
    Handler<> _onReady;
    Value _players;
    int _owned = 0;
};
