#include "classes/common/equipment/SkillPowerUp.h"

static const SymbolClass<SkillPowerUp> symbol("SkillPowerUp");

void SkillPowerUp::init(Handler<> onDecide, Handler<> onReturn)
{
    _decideBtn->onExecute(std::move(onDecide));
    _returnBtn->onExecute(std::move(onReturn));
}

void SkillPowerUp::show(const Value& card, qint64 skillPoint)
{
    _faceMc->show(card);
    _cpointTxt->setText(skillPoint);
    _nextTxt->setText(card["next"]);

    Bonuses gains = positive(cardBonuses(card));
    for (Bonus& gain : gains)
        gain.value = card["up"];
    _upMc->show(gains);
}
