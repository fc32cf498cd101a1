#include "classes/city/exchange/CityGiftPanel.h"

#include "classes/common/library/DataPicture.h"

static const SymbolClass<CityGiftPanel> symbol("CityGiftPanel");

constexpr QSizeF pieceSize(268, 173);

void CityGiftPanel::init(const Value& piece, const Deed& deed, const Handler<>& onReturn, Handler<> onDone)
{
    _deed = deed;
    _onDone = std::move(onDone);
    showDataPicture(_box, piece["filename"].text(), pieceSize);
    _nameTxt->setText(piece["name"]);
    if (TextField* const countTxt = find<TextField>("countTxt"))
        countTxt->setText(piece["count"].text() + "個");
    part<ButtonMotion>(deed.button).onExecute({this, &CityGiftPanel::send});
    _closeBtn->on(Event::Tap, {this, onReturn});
}

void CityGiftPanel::send()
{
    callLoading(_deed.command, _deed.args, {this, [this] { tell(_deed.news, {this, _onDone}); }});
}
