// A page with goods, three at a time to swipe through. A tap on one opens the detail, which confirms the choice.
//
//     showGoods(reply()["goods"], "StadiumCard");
//
//     void StadiumPage::loadEntry(Clip& entry, const Value& goods, const Handler<>& next) { … }
//     void StadiumPage::openDetail() { show(chosen()); … }
#pragma once

#include "classes/ground/secretary/SecretaryPage.h"
#include "qn/ui/SwipePager.h"

class SecretaryCatalogue : public SecretaryPage {
protected:
    using SecretaryPage::SecretaryPage;

    void showGoods(const Value& goods, const QString& entrySymbol); // the symbol is a button, drawn around its middle
    const Value& chosen() const { return _chosen; }

    virtual void fillEntry(Clip& entry, const Value& goods) = 0;
    virtual void loadEntry(Clip& entry, const Value& goods, const Handler<>& next) = 0;
    virtual void openDetail() = 0;

private:
    void makeEntry(int i, Container* page);
    void onLoad(int i, const Handler<>& next) { loadEntry(*_pager->entry(i), _goods[i], next); }
    void choose(const Value& goods);

    const Ref<SwipePager> _pager = make<SwipePager>(&part("list"));
    QString _entrySymbol;
    Value _goods;
    Value _chosen;
};
