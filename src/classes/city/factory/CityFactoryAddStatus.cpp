#include "classes/city/factory/CityFactoryAddStatus.h"

#include "classes/city/factory/CityFactoryAddStatusAddition.h"

static const SymbolClass<CityFactoryAddStatus> symbol("CityFactoryAddStatus");

constexpr ResultCard additionCard{"CityAddStatusResultBox", "val", "+"};

void CityFactoryAddStatus::onPick(const Value& ability)
{
    _addition.open<CityFactoryAddStatusAddition>(overList())
        .init(ability, {this, &CityFactoryAddStatus::executeAddition}, {this, &CityFactoryAddStatus::rename},
            _addition.ready(), _addition.back());
}

// Passes the new ability twice, as before and after, so that the result card shows the new element among the others.
void CityFactoryAddStatus::executeAddition(qint64 nid, qint64 bid)
{
    callLoading("writeAddAbilityElement", {{"nid", nid}, {"bid", bid}},
        {this, [this](const Value& ability) { showResult(additionCard, ability, ability); }});
}

void CityFactoryAddStatus::rename(const Value& ability)
{
    callKeeping("writeChangeAbilityName", {{"nid", ability["nid"]}, {"name", ability["name"]}},
        {this, [=, this] { onSuccessRename(ability); }}, {this, &CityFactoryAddStatus::readAgain});
}

void CityFactoryAddStatus::onSuccessRename(const Value& ability)
{
    updateList(ability);
    tell("アビリティの名前を変更しました。");
}
