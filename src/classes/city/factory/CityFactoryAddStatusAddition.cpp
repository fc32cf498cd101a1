#include "classes/city/factory/CityFactoryAddStatusAddition.h"

#include "classes/common/bonus/Bonuses.h"
#include "classes/common/library/DataPicture.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/QueuedPicture.h"

#include <algorithm>

static const SymbolClass<CityFactoryAddStatusAddition> symbol("CityFactoryAddStatusAddition");

namespace {

constexpr double rowPitch = 151;
constexpr QSizeF abilityBox(170, 156);
constexpr QSizeF materialBox(88, 80);

bool isHeld(const Value& material)
{
    return material["count"].integer() != 0;
}

bool isUsable(const Value& recipe)
{
    return std::ranges::all_of(recipe["materials"], isHeld);
}

void showMaterial(Clip& place, const Value& material)
{
    place.part<TextField>("txt").setText(material["name"]);
    place.part<TextField>("countTxt").setText("×" + material["count"].text());
    place.part("lackMc").setVisible(!isHeld(material));
}

} // namespace

void CityFactoryAddStatusAddition::init(const Value& ability, Handler<qint64, qint64> executeAddition,
    Handler<const Value&> rename, Handler<> onReady, Handler<> onReturn)
{
    _ability = ability;
    _executeAddition = std::move(executeAddition);
    _rename = std::move(rename);
    _onReady = std::move(onReady);
    _nameTxt->setText(ability["name"]);
    showDataPicture(_abox, ability["filename"].text(), abilityBox);
    _elementsMc->show(ability);
    _changeNameBtn->onExecute({this, &CityFactoryAddStatusAddition::onTapChangeNameBtn});
    _returnBtn->onExecute(std::move(onReturn));

    call("readAbilityElementMaterialCombinationList", {{"nid", nid()}},
        {this, &CityFactoryAddStatusAddition::onSuccessRead});
}

void CityFactoryAddStatusAddition::onSuccessRead(const Value& reply)
{
    _onReady();
    for (const Value& recipe : reply["elements"]) {
        if (recipe["materials"].size() == _ability["rare"].integer())
            _recipes.push_back(recipe);
    }
    std::stable_partition(_recipes.begin(), _recipes.end(), isUsable);
    _box->init({.count = int(_recipes.size()),
        .symbol = "CityFactoryAddStatusAdditionList",
        .pitch = rowPitch,
        .onFill = {this, &CityFactoryAddStatusAddition::fillRow},
        .onLoad = {this, &CityFactoryAddStatusAddition::loadPictures}});
}

void CityFactoryAddStatusAddition::fillRow(int i, Clip& row)
{
    const Value& recipe = _recipes[i];
    showLibraryPicture(row.find("statusBox"), elementBonus(recipe).iconName());

    const Value materials = recipe["materials"].packed();
    const Parts<Clip> places(&row, "box");
    for (int k = 0; k < places.size(); ++k) {
        places[k]->setVisible(k < materials.size());
        if (k < materials.size())
            showMaterial(*places[k], materials[k]);
    }

    ButtonMotion& addBtn = row.part<ButtonMotion>("addBtn");
    showEnabled(addBtn, isUsable(recipe));
    addBtn.setTouchable(isUsable(recipe));
    addBtn.onExecute({this, [=, this] { onTapAddBtn(recipe["bid"].integer()); }}, _box->tapLimit());
}

void CityFactoryAddStatusAddition::loadPictures(int i, Clip& row, const Handler<>& next)
{
    const Value materials = _recipes[i]["materials"].packed();
    const Parts<Clip> places(&row, "box");
    std::vector<PictureToLoad> pictures;
    for (int k = 0; k < std::min(places.size(), materials.size()); ++k)
        pictures.push_back(queueDataPicture(places[k]->find("box"), materials[k]["filename"].text(), materialBox));
    loadInTurn(this, pictures, {.onCompleteAll = next});
}

void CityFactoryAddStatusAddition::onTapAddBtn(qint64 bid)
{
    ask("本当に追加しますか？", {this, [=, this] { _executeAddition(nid(), bid); }});
}

void CityFactoryAddStatusAddition::onTapChangeNameBtn()
{
    Value renamed = _ability;
    renamed.set("name", _nameTxt->text());
    ask("アビリティの名前を" + _nameTxt->text() + "に変更しますか？", {this, [=, this] { _rename(renamed); }});
}
