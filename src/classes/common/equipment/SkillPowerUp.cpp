#include "classes/common/equipment/SkillPowerUp.h"

#include "classes/common/library/CountUp.h"
#include "runtime/Tween.h"

static const SymbolClass<SkillPowerUp> symbol("SkillPowerUp");

constexpr double flashScale = 1.6; // it bursts out behind the card
constexpr double swelling = 1.12;
constexpr int countingFrames = 8; // the count ends before the next level can be bought

void SkillPowerUp::init(Handler<> onDecide, Handler<> onReturn)
{
    _decideBtn->onExecute(std::move(onDecide));
    _returnBtn->onExecute(std::move(onReturn));
}

void SkillPowerUp::show(const Value& card, qint64 skillPoint)
{
    _faceMc->show(card);
    _skillPoint = skillPoint;
    _cpointTxt->setText(skillPoint);
    _nextTxt->setText(card["next"]);

    Bonuses gains = positive(cardBonuses(card));
    for (Bonus& gain : gains)
        gain.value = card["up"];
    _upMc->show(gains);
}

void SkillPowerUp::celebrate(const Value& raised, qint64 skillPoint)
{
    const qint64 before = _skillPoint;
    show(raised, skillPoint);
    countUp(_cpointTxt, before, skillPoint, {}, countingFrames);

    const Ref<Clip> flash = create("DiceEffect");
    flash->setPosition(_faceMc->x(), _faceMc->y());
    flash->setScale(flashScale);
    flash->setTouchable(false);
    addChildAt(flash, childIndex(_faceMc));
    _faceMc->setScale(swelling);
    tween(_faceMc, 0.5s, {.scale = 1, .ease = Ease::ElasticOut});
}
