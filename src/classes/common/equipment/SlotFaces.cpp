#include "classes/common/equipment/SlotFaces.h"

#include "classes/common/library/DataPicture.h"
#include "qn/util/LoaderUtil.h"
#include "runtime/Library.h"

namespace {

const SymbolClass<SkillFace> skillSymbol("SkillFace");
const SymbolClass<AbilityFace> abilitySymbol("AbilityFace");
const SymbolClass<DrinkFace> drinkSymbol("DrinkFace");

constexpr QSizeF cardBox(158, 217);
constexpr QSizeF abilityBox(132, 120);
constexpr QSizeF drinkBox(160, 160);
constexpr QSizeF noDrinkBox = drinkBox * 0.6;

bool isOwned(const Value& item)
{
    return item["nid"].integer() != 0;
}

} // namespace

void SlotFace::showPicture(const Value& item, QSizeF box)
{
    showDataPicture(_box, item["filename"].text(), box);
}

void SlotFace::showPlaceholder(const QString& path, QSizeF box)
{
    const Ref<LoaderUtil> picture = make<LoaderUtil>(box);
    _box->removeChildren();
    _box->addChild(picture);
    picture->loadurl("empty", path);
}

Bonuses SkillFace::bonusesOf(const Value& card)
{
    return isOwned(card) ? cardBonuses(card) : Bonuses();
}

void SkillFace::show(const Value& card)
{
    const bool isFilled = isOwned(card);
    _emptyMc->setVisible(!isFilled);
    _level->setVisible(isFilled);
    _levelTxt->setText(card["level"].text());
    _bonusMc->show(positive(bonusesOf(card)));
    if (isFilled)
        showPicture(card, cardBox);
    else
        showPlaceholder("/card_empty.png", cardBox);
}

Bonuses AbilityFace::bonusesOf(const Value& ability)
{
    return isOwned(ability) ? abilityBonuses(ability) : Bonuses();
}

void AbilityFace::show(const Value& ability)
{
    const bool isFilled = isOwned(ability);
    _emptyMc->setVisible(!isFilled);
    _nameTxt->setText(isFilled ? ability["name"].text() : "未装備");
    _bonusMc->show(bonusesOf(ability));
    if (isFilled)
        showPicture(ability, abilityBox);
    else
        showPlaceholder("/ability_empty.png", abilityBox);
}

void DrinkFace::show(const Value& drink)
{
    const QString name = drink["name"].text();
    _emptyMc->setVisible(name.isEmpty());
    _nameTxt->setText(name);
    if (name.isEmpty()) {
        _countTxt->setText("");
        _descriptionTxt->setText("");
        return showPlaceholder("/item_empty.png", noDrinkBox);
    }
    const QString label = "【所持数：";
    const QString count = drink["count"].text();
    _countTxt->setText(label + count + "】");
    _countTxt->setColor(Qt::yellow, int(label.size()), int(label.size() + count.size()));
    _descriptionTxt->setText(drink["explanation"].text());
    showPicture(drink, drinkBox);
}
