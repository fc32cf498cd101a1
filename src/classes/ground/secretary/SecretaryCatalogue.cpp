#include "classes/ground/secretary/SecretaryCatalogue.h"

constexpr int perPage = 3;
constexpr double entryStep = 304;

void SecretaryCatalogue::showGoods(const Value& goods, const QString& entrySymbol)
{
    _entrySymbol = entrySymbol;
    _goods = goods.packed();
    _pager->init({.count = _goods.size(),
        .perPage = perPage,
        .onMake = {this, &SecretaryCatalogue::makeEntry},
        .loads = {.onLoad = {this, &SecretaryCatalogue::onLoad}, .pages = 0, .order = {.pause = untilNextFrame}}});
}

void SecretaryCatalogue::makeEntry(int i, Container* page)
{
    const Ref<ButtonMotion> entry = create<ButtonMotion>(_entrySymbol);
    entry->setX(entryStep * (i % perPage));
    entry->onExecute({this, [goods = _goods[i], this] { choose(goods); }}, SwipePager::tapLimit);
    fillEntry(*entry, _goods[i]);
    page->addChild(entry);
}

void SecretaryCatalogue::choose(const Value& goods)
{
    _chosen = goods;
    openDetail();
}
