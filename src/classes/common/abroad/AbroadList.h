// Study abroad: lists the destinations, three to a page, and leads from one of them to the gauge game. It fills the
// stage behind the menu bar, whose return button leads back, and has its own secretary.
//
//     _page.open<AbroadList>({.menu = MenuLayout{.returnX = 119}}).init(_page.ready(), _page.back());
#pragma once

#include "chara/ChatterCharacter.h"
#include "classes/common/host/SubScreen.h"
#include "qn/ui/SwipePager.h"

class AbroadList : public Screen {
public:
    void init(Handler<> onReady, Handler<> onReturn); // onReturn runs when a trip is over

private:
    void onSuccessRead(const Value& reply);
    void makeEntry(int i, Container* page);
    void openDetail(int i);
    void start(int i);

    Part<> _pages{this, "pages"};
    Part<TextField> _countTxt{this, "countTxt"};
    Part<ChatterCharacter> _secretary{this, "secretary"};
    const Ref<SwipePager> _pager = make<SwipePager>(&part("pages"));
    SubScreen _detail{this};
    SubScreen _game{this};

    Handler<> _onReady;
    Handler<> _onReturn;
    qint64 _ticketNum = 0;
    Value _goods;
};
