#include "classes/city/shop/CityShopGrid.h"

#include "classes/common/library/Amount.h"
#include "classes/common/library/ChosenMark.h"
#include "classes/common/library/DataPicture.h"
#include "runtime/Library.h"

static const SymbolClass<CityShopGrid> symbol("CityShopGrid");

constexpr int perPage = 3;
constexpr QPointF firstCard(258, 314);
constexpr double cardStep = 310;
constexpr QSizeF imageSize(200, 144);
const LoadOrder imageOrder{.pause = untilNextFrame, .pauseEvery = 10};

void CityShopGrid::init(const Value& goods, Handler<const Value&> onPick)
{
    endLife(); // a card that was just tapped must not act any more
    _goods = goods;
    _onPick = std::move(onPick);
    _selected.reset();
    _pager->init({.count = _goods.size(),
        .perPage = perPage,
        .onMake = {this, &CityShopGrid::makeCard},
        .pullRight = 2 * stageWidth,
        .loads = {.onLoad = {this, &CityShopGrid::loadImage}, .pages = 0, .order = imageOrder}});
}

void CityShopGrid::makeCard(int i, Container* page)
{
    const Value& goods = _goods[i];
    const Ref<ButtonMotion> card = create<ButtonMotion>("CityShopCard");
    card->setPosition(firstCard.x() + cardStep * (i % perPage), firstCard.y());
    card->part<TextField>("nameTxt").setText(goods["name"]);
    card->part<TextField>("countTxt").setText("×" + goods["count"].text());
    showAmount(&card->part<TextField>("priceTxt"), goods["price"].integer(), "QN$", Qt::black);
    card->onExecute({this, [=, this] { pick(i); }}, SwipePager::tapLimit);
    page->addChild(card);
}

void CityShopGrid::loadImage(int i, const Handler<>& next)
{
    showDataPicture(&_pager->entry(i)->part("box"), _goods[i]["filename"].text(), imageSize, next);
}

void CityShopGrid::pick(int i)
{
    if (_selected)
        markChosen(*_pager->entry(*_selected), false);
    _selected = i;
    markChosen(*_pager->entry(i), true);
    _onPick(*selected());
}
