#include "classes/city/exchange/CityGiftPresent.h"

#include "classes/common/library/DataPicture.h"

static const SymbolClass<CityGiftPresent> symbol("CityGiftPresent");

constexpr QSizeF pieceSize(268, 172);

void CityGiftPresent::init(const Value& request, const Handler<>& onReturn, Handler<> onPresented)
{
    _request = request;
    _onPresented = std::move(onPresented);
    const Value& gift = request["gift"];
    showDataPicture(_box, gift["filename"].text(), pieceSize);
    _nameTxt->setText(gift["name"]);
    _countTxt->setText(gift["count"].text() + "個");
    _presentBtn->onExecute({this, &CityGiftPresent::onTapPresentBtn});
    _closeBtn->on(Event::Tap, {this, onReturn});
}

void CityGiftPresent::onTapPresentBtn()
{
    callLoading("writeGiftPresent", {{"uid", _request["player"]["uid"]}, {"bid", _request["gift"]["bid"]}},
        {this, &CityGiftPresent::onSuccessPresent});
}

void CityGiftPresent::onSuccessPresent()
{
    tell("アイテムをプレゼントしました。", {this, _onPresented});
}
