#include "classes/city/factory/CityFactoryAvilityPowerUpSubSelect.h"

#include "classes/city/factory/PromisedRise.h"
#include "classes/common/library/EnabledLook.h"

static const SymbolClass<CityFactoryAvilityPowerUpSubSelect> symbol("CityFactoryAvilityPowerUpSubSelect");

constexpr double tileStep = 374;
constexpr double pageDistance = 1200;

void CityFactoryAvilityPowerUpSubSelect::init(const Value& base, std::vector<Value> abilities,
    Handler<const std::vector<Value>&> moveStatusSelect, Handler<> moveRainbowStrength, Handler<> onReturn)
{
    _moveStatusSelect = std::move(moveStatusSelect);
    _baseMc->show(base);
    std::erase_if(abilities, [&](const Value& ability) { return ability["nid"].integer() == base["nid"].integer(); });
    _tilesMc->init({.tile = "CityFactoryAvilityPowerUpSubSelectList",
        .items = std::move(abilities),
        .step = tileStep,
        .distance = pageDistance,
        .choosesSeveral = true,
        .onFill = {this, &CityFactoryAvilityPowerUpSubSelect::fillTile},
        .onChoose = {this, [this] { showEnabled(*_nextBtn, _tilesMc->chosen()); }}});
    _nextBtn->onExecute({this, &CityFactoryAvilityPowerUpSubSelect::onTapNextBtn});
    showEnabled(*_nextBtn, false);
    _rainbowBtn->onExecute(std::move(moveRainbowStrength));
    _returnBtn->onExecute(std::move(onReturn));
}

void CityFactoryAvilityPowerUpSubSelect::fillTile(const Value& material, Clip& tile)
{
    const PromisedRise rise(std::vector{material});
    showWithYellowNumbers(tile.part<TextField>("box.rangeTxt"), rise.sureText());
    showWithYellowNumbers(tile.part<TextField>("box.rangeTxt2"), rise.bonusText());
}

void CityFactoryAvilityPowerUpSubSelect::onTapNextBtn()
{
    if (const std::vector<Value> materials = _tilesMc->allChosen(); !materials.empty())
        _moveStatusSelect(materials);
}
