#include "classes/ground/secretary/GroundClubHouseSecretaryChangeEmblem.h"

#include "classes/common/library/DataPicture.h"
#include "classes/common/library/EnabledLook.h"
#include "info/GroundInformation.h"
#include "qn/util/LoadChain.h"

static const SymbolClass<GroundClubHouseSecretaryChangeEmblem> symbol("GroundClubHouseSecretaryChangeEmblem");

namespace {

using Page = GroundClubHouseSecretaryChangeEmblem;

constexpr double itemStep = 136;
constexpr TapLimit tapLimit{.x = 20};
constexpr QSizeF listSize(108, 96);
constexpr QSizeF detailSize(200, 200);

} // namespace

void Page::build()
{
    _goods = reply()["goods"].packed();
    _emptyMark->setVisible(_goods.size() == 0);
    makeStrip();
    loadInTurn(_goods.size(), {this, &Page::loadEmblem});
    _changeBtn->onExecute({this, &Page::onTapChangeBtn});
    showEnabled(*_changeBtn, false);
    _confirmBtn->onExecute({this, &Page::onTapConfirmBtn});
    showList();
}

void Page::makeStrip()
{
    const Ref<Container> strip = make<Container>();
    for (int i = 0; i < _goods.size(); ++i) {
        const Ref<Clip> item = _items.emplace_back(create("GroundEmblemList"));
        item->setX(itemStep * i);
        item->part<ButtonMotion>("main").onExecute({this, [=, this] { select(i); }}, tapLimit);
        strip->addChild(item);
    }
    _box->addChild(strip);
    const double extent = std::max(0.0, itemStep * double(_goods.size()) - _box->window().width());
    _scroll = make<DragScroll>(strip, QRectF(-extent, 0, extent, 0), _leftBtn, _rightBtn);
}

void Page::loadEmblem(int i, const Handler<>& next)
{
    showDataPicture(&_items[i]->part("main.box"), _goods[i]["filename"].text(), listSize, next);
}

void Page::select(int i)
{
    if (_select)
        _items[*_select]->gotoAndStop(1);
    _select = i;
    _items[i]->gotoAndStop(2);
    showEnabled(*_changeBtn, true);
}

void Page::showList()
{
    showLevel(List, "ここでは、チームエムブレムを変更する事ができます。");
}

void Page::onTapChangeBtn()
{
    if (!_select)
        return;
    showDataPicture(_currentBox, GroundInformation::instance().emblemUrl, detailSize);
    showDataPicture(_chosenBox, _goods[*_select]["filename"].text(), detailSize);
    showLevel(Detail, "こちらのエムブレムに変更してもよろしいでしょうか？", {this, &Page::showList});
}

void Page::onTapConfirmBtn()
{
    const Value& emblem = _goods[*_select];
    change("writeChangeTeamEmblem", {{"gid", emblem["gid"]}}, "エンブレムを変更しました。",
        {this, [emblem] { GroundInformation::instance().changeEmblem(emblem["filename"].text()); }});
}
