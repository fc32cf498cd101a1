#include "classes/city/gacha/CityGachaList.h"

#include "classes/common/library/DataPicture.h"

static const SymbolClass<CityGachaList> symbol("CityGachaList");

constexpr int perPage = 3;
constexpr double itemStep = 262;
constexpr QSizeF imageSize(186, 166);

void CityGachaList::init(const QString& command, Handler<> onReady, Handler<> onReturn)
{
    _onReady = std::move(onReady);
    _closeBtn->onExecute(std::move(onReturn));
    call(command, {}, {this, &CityGachaList::onSuccessRead});
}

void CityGachaList::onSuccessRead(const Value& reply)
{
    _prizes = reply["list"].packed();
    _onReady();
    _pager->init({.count = _prizes.size(),
        .perPage = perPage,
        .onMake = {this, &CityGachaList::makeItem},
        .loads = {.onLoad = {this, &CityGachaList::loadImage}, .pages = 0}});
}

void CityGachaList::makeItem(int i, Container* page)
{
    const Ref<Clip> item = create("CityGachaListList");
    item->setX(itemStep * (i % perPage - 1));
    item->part<TextField>("nameTxt").setText(_prizes[i]["name"]);
    page->addChild(item);
}

void CityGachaList::loadImage(int i, const Handler<>& next)
{
    showDataPicture(_pager->entry(i)->find("box"), _prizes[i]["filename"].text(), imageSize, next);
}
