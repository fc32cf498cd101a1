#include "classes/city/exchange/CityExchangeCollectList.h"

#include "chara/AvatarMini.h"
#include "classes/city/exchange/CityGiftPanel.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/LibraryPicture.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<CityExchangeCollectList> symbol("CityExchangeCollectList");

namespace {

constexpr double rowPitch = 136;
constexpr double bustScale = 0.55;
constexpr QSizeF pieceSize(150, 96);

AvatarMini* addBust(Clip& row)
{
    const Ref<AvatarMini> bust = make<AvatarMini>();
    bust->setScale(bustScale);
    row.part("charaBox").addChild(bust);
    return bust;
}

} // namespace

void CityExchangeCollectList::build(const Value& reply)
{
    _requests = reply["list"].packed();
    showRequests();
}

void CityExchangeCollectList::showRequests()
{
    showRows({.count = _requests.size(),
                 .symbol = "CityExchangeCollectUnit",
                 .pitch = rowPitch,
                 .onFill = {this, &CityExchangeCollectList::fillRow},
                 .onLoad = {this, &CityExchangeCollectList::loadRow}},
        _requests.size() == 0 ? "アイテムを募集している友達はいないみたいね。"
                              : "友達がアイテムを募集しているね。あまっていたらプレゼントしてあげてね。");
}

void CityExchangeCollectList::fillRow(int i, Clip& row)
{
    const Value& request = _requests[i];
    row.part<TextField>("nameTxt").setText(request["player"]["name"]);
    row.part<TextField>("dateTxt").setText(DateUtil::getDHM(request["gift"]["date"].text()));
    showPosition(row.find("posBox"), request["player"]["position"].integer());
    row.part<ButtonMotion>("presentBtn").onExecute({this, [=, this] { openPresent(i); }}, tapLimit());
}

void CityExchangeCollectList::loadRow(int i, Clip& row, const Handler<>& next)
{
    const Value& request = _requests[i];
    AvatarMini* const bust = addBust(row);
    const Handler<> loadBust{this, [=, this] { bust->init({this, next}, request["player"]); }};
    showDataPicture(row.find("itemBox"), request["gift"]["filename"].text(), pieceSize, loadBust);
}

void CityExchangeCollectList::openPresent(int i)
{
    const Value& gift = _requests[i]["gift"];
    const Value args{{"uid", _requests[i]["player"]["uid"]}, {"bid", gift["bid"]}};
    _panel.show(asking("このアイテムを友達にプレゼントするの？"), create<CityGiftPanel>("CityGiftPresent"))
        .init(gift, {"presentBtn", "writeGiftPresent", args, "アイテムをプレゼントしました。"}, _panel.back(),
            {this, [=, this] { onPresented(i); }});
}

void CityExchangeCollectList::onPresented(int i)
{
    _panel.back()();
    _requests.removeItem(i);
    showRequests();
    readAgain();
}
