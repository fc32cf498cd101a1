#include "classes/common/equipment/SlotFaces.h"

#include "qn/util/LoaderUtil.h"
#include "runtime/Library.h"
#include "social/SocialInfo.h"

static const SymbolClass<SkillFace> skillSymbol("SkillFace");
static const SymbolClass<AbilityFace> abilitySymbol("AbilityFace");
static const SymbolClass<DrinkFace> drinkSymbol("DrinkFace");

namespace {

constexpr QSizeF cardBox(158, 217);
constexpr QSizeF abilityBox(132, 120);
constexpr QSizeF drinkBox(160, 160);
constexpr QSizeF noDrinkBox = drinkBox * 0.6;

bool isOwned(const Value& item)
{
    return item["nid"].integer() != 0;
}

// Enlarges a picture to its box, since LoaderUtil only reduces.
void enlarge(LoaderUtil& picture, QSizeF box)
{
    const double scale = std::min(box.width() / picture.width(), box.height() / picture.height());
    if (scale <= 1)
        return;
    picture.setScale(scale);
    picture.setPosition(-picture.width() / 2, -picture.height() / 2);
}

} // namespace

void SlotFace::loadPicture(const Handler<>& onComplete)
{
    const auto onLoaded = [=, this](LoaderUtil* loaded) {
        if (_source.fillsBox)
            enlarge(*loaded, _source.box);
        onComplete();
    };
    const Ref<LoaderUtil> picture = make<LoaderUtil>(_source.box);
    _box->removeChildren();
    _box->addChild(picture);
    picture->loadurl(_source.baseUrl, _source.path, {this, onLoaded});
}

void SlotFace::showPicture(const Value& item, QSizeF box, bool fillsBox)
{
    setPicture({SocialInfo::instance().dataUrl(), item["filename"].text(), box, fillsBox});
}

void SlotFace::showPlaceholder(const QString& path, QSizeF box)
{
    setPicture({"empty", path, box});
}

void SlotFace::setPicture(Source source)
{
    _source = std::move(source);
    if (!_defersPicture)
        loadPicture();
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
    _levelTxt->setText(card["level"]);
    _bonusMc->show(positive(bonusesOf(card)));
    if (isFilled)
        showPicture(card, cardBox, true);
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
    _nameTxt->setText(isFilled ? ability["name"].text() : "");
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
        return showPlaceholder(noDrinkPicture, noDrinkBox);
    }
    const QString label = "【所持数：";
    const QString count = drink["count"].text();
    _countTxt->setText(label + count + "】");
    _countTxt->setColor(Qt::yellow, int(label.size()), int(label.size() + count.size()));
    _descriptionTxt->setText(drink["explanation"]);
    if (drink["filename"].text() == noDrinkPicture)
        showPlaceholder(noDrinkPicture, noDrinkBox);
    else
        showPicture(drink, drinkBox);
}
