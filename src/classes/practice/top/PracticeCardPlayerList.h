// The book of all card players. Those whom the user has not met yet are silhouettes without a name.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "qn/ui/SwipePager.h"

class PracticeCardPlayerList : public Screen {
public:
    void init(Handler<> onReady);

private:
    struct Entry {
        Value player;
        Ref<Clip> imageBox = nullptr; // once its page is made
    };

    void onSuccessRead(const Value& reply);
    void makeEntry(int i, Container* page);
    void loadImage(int i, const Handler<>& next);
    void onTapPresentBtn();

    Part<TextField> _countTxt{this, "countTxt"};
    Part<TextField> _totalTxt{this, "totalTxt"};
    Part<ButtonMotion> _presentBtn{this, "presentBtn"};
    const Ref<SwipePager> _pager = make<SwipePager>(this, &part<TextField>("pageTxt"));

    SubScreen _presents{this};
    Handler<> _onReady;
    std::vector<Entry> _entries;
    int _owned = 0;
};
