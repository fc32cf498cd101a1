#include "classes/city/factory/CityFactoryAvilityPowerUp.h"

#include "classes/city/factory/CityFactoryAvilityPowerUpSubSelect.h"
#include "classes/city/factory/ElementChoice.h"

#include <algorithm>

static const SymbolClass<CityFactoryAvilityPowerUp> symbol("CityFactoryAvilityPowerUp");

constexpr ResultCard powerUpCard{"CityAvilityPowerUpBox", "val", "+"};
constexpr ResultCard rainbowCard{"CityAvilityRainbowBox", "max_val", "最大値:"};
constexpr int warnedRarities[] = {5, 4};

void CityFactoryAvilityPowerUp::onPick(const Value& ability)
{
    _base = ability;
    _subSelect.show<CityFactoryAvilityPowerUpSubSelect>(overList())
        .init(_base, abilities(), {this, &CityFactoryAvilityPowerUp::moveStatusSelect},
            {this, &CityFactoryAvilityPowerUp::moveRainbowStrength}, _subSelect.back());
}

void CityFactoryAvilityPowerUp::moveStatusSelect(const std::vector<Value>& materials)
{
    _materials = materials;
    const QString warning = rarityWarning();
    if (warning.isEmpty())
        return showStatusSelect();
    tell(warning, {this, &CityFactoryAvilityPowerUp::showStatusSelect});
}

void CityFactoryAvilityPowerUp::showStatusSelect()
{
    _choice.show<CityFactoryAvilityPowerUpStatusSelect>({.replaces = {_subSelect.shown()}})
        .init(_base, _materials, {this, &CityFactoryAvilityPowerUp::executePowerUp}, _choice.back());
}

QString CityFactoryAvilityPowerUp::rarityWarning() const
{
    for (const int rare : warnedRarities) {
        if (std::ranges::any_of(_materials, [=](const Value& material) { return material["rare"].integer() == rare; }))
            return QString("レア%1のアビリティが選択されています。").arg(rare);
    }
    return {};
}

void CityFactoryAvilityPowerUp::executePowerUp(qint64 num)
{
    ask(rarityWarning() + "本当に合成しますか？", {this, [=, this] { writePowerUp(num); }});
}

void CityFactoryAvilityPowerUp::writePowerUp(qint64 num)
{
    Value used = Value::list();
    for (const Value& material : _materials)
        used.append(material["nid"].integer());
    callLoading("writePowerupAbility",
        {{"powerup_nid", _base["nid"].integer()}, {"powerup_num", num}, {"used_nid", used}},
        {this, [this](const Value& ability) { showResult(powerUpCard, _base, ability); }});
}

void CityFactoryAvilityPowerUp::moveRainbowStrength()
{
    _choice.show<CityFactoryRainbowStrength>({.replaces = {_subSelect.shown()}})
        .init(_base, rainbowCount(), {this, &CityFactoryAvilityPowerUp::executeRainbowStrength}, _choice.back());
}

void CityFactoryAvilityPowerUp::executeRainbowStrength(qint64 num)
{
    callLoading("writeUseRainbow", {{"nid", _base["nid"].integer()}, {"num", num}},
        {this, [this](const Value& reply) { showResult(rainbowCard, _base, reply["ability"]); }});
}
