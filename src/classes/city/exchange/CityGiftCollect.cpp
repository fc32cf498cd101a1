#include "classes/city/exchange/CityGiftCollect.h"

#include "classes/common/library/DataPicture.h"

static const SymbolClass<CityGiftCollect> symbol("CityGiftCollect");

constexpr QSizeF pieceSize(268, 173);

void CityGiftCollect::init(const Value& piece, Handler<> onReturn)
{
    _bid = piece["bid"];
    _onReturn = std::move(onReturn);
    showDataPicture(_box, piece["filename"].text(), pieceSize);
    _nameTxt->setText(piece["name"]);
    _collectBtn->onExecute({this, &CityGiftCollect::onTapCollectBtn});
    _closeBtn->on(Event::Tap, {this, _onReturn});
}

void CityGiftCollect::onTapCollectBtn()
{
    callLoading("writeGiftCollect", {{"bid", _bid}}, {this, &CityGiftCollect::onSuccessCollect});
}

void CityGiftCollect::onSuccessCollect()
{
    tell("アイテムを募集しました。", _onReturn);
}
