#include "classes/city/factory/ElementChoice.h"

#include "classes/city/factory/PromisedRise.h"

static const SymbolClass<CityFactoryAvilityPowerUpStatusSelect> statusSymbol("CityFactoryAvilityPowerUpStatusSelect");
static const SymbolClass<CityFactoryRainbowStrength> rainbowSymbol("CityFactoryRainbowStrength");

void ElementChoice::offer(const Value& base, const Handler<qint64>& onDecide, Handler<> onReturn)
{
    _baseMc->show(base);
    _elementsMc->show(base);
    for (int i = 0; i < _elementsMc->rows.size(); ++i) {
        const qint64 num = base["elements"][i]["num"].integer();
        _elementsMc->rows[i]->part<ButtonMotion>("decideBtn").onExecute({this, [=] { onDecide(num); }});
    }
    _returnBtn->onExecute(std::move(onReturn));
}

void CityFactoryAvilityPowerUpStatusSelect::init(
    const Value& base, const std::vector<Value>& materials, const Handler<qint64>& onDecide, Handler<> onReturn)
{
    offer(base, onDecide, std::move(onReturn));
    const PromisedRise rise(materials);
    for (const Ref<Clip>& row : _elementsMc->rows)
        showWithYellowNumbers(row->part<TextField>("rangeTxt"), rise.sureText() + rise.bonusText());
}

void CityFactoryRainbowStrength::init(
    const Value& base, qint64 rainbowCount, const Handler<qint64>& onDecide, Handler<> onReturn)
{
    offer(base, onDecide, std::move(onReturn));
    _restTxt->setText(base["rest_rainbow_count"]);
    _countTxt->setText(rainbowCount);
    for (const Ref<Clip>& row : _elementsMc->rows)
        showWithYellowNumbers(row->part<TextField>("rangeTxt"), "50～300");
}
