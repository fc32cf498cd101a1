#include "classes/common/equipment/SkillSelect.h"

static const SymbolClass<SkillSelect> symbol("SkillSelect");

constexpr Deletion deletion{.symbol = "SkillDelete",
    .command = "writeRemoveUserSkillKai",
    .question = "本当にこのスキルを削除しますか？",
    .commandForAll = "writeRemoveUserSkillForRare",
    .questionForAll = "レア%1のスキルカードをすべて削除します。",
    .allDeleted = "レア%1のスキルカードをすべて削除しました。"};

SkillSelect::SkillSelect() : EquipmentList("SkillTile", &deletion)
{
    _powerUpBtn->onExecute({this, &SkillSelect::onTapPowerUpBtn});
}

EquipmentCall SkillSelect::readCall() const
{
    return {"readUserSkillList", {}};
}

EquipmentCall SkillSelect::equipCall(const Value& card) const
{
    return {slot().mode.commands().writeSkill, {{"no", slot().no}, {"nid", card["nid"]}}};
}

std::vector<Value> SkillSelect::takeItems(const Value& reply)
{
    _skillPoint = reply["point"].integer();
    return cardEntries(reply["goods"]);
}

void SkillSelect::showCurrent(const Value& card)
{
    EquipmentList::showCurrent(card);
    _powerUpBtn->setVisible(card["nid"].integer() != 0);
}

void SkillSelect::onTapPowerUpBtn()
{
    _powerUp = &showPage(create<SkillPowerUp>());
    _powerUp->init({this, &SkillSelect::levelUp}, backFromPage());
    _powerUp->show(current(), _skillPoint);
}

void SkillSelect::levelUp()
{
    if (std::exchange(_isLevellingUp, true))
        return;
    callLoading("writeLevelupUserSkill", {{"nid", current()["nid"]}}, {this, &SkillSelect::onSuccessLevelUp},
        {this, &SkillSelect::onFailLevelUp});
}

void SkillSelect::onSuccessLevelUp(const Value& reply)
{
    _isLevellingUp = false;
    _skillPoint = reply["point"].integer();

    Value card = current(); // keeps what only the list tells of it
    for (const auto& [key, value] : reply["goods"].entries())
        card.set(key, value);
    changeCurrent(card);
    slot().onReplace(slot().no, card);
    if (_powerUp)
        _powerUp->celebrate(card, _skillPoint);
}

// The points may be spent all the same.
void SkillSelect::onFailLevelUp()
{
    _isLevellingUp = false;
    read(tiles().page(), {this, &SkillSelect::onReadAgain});
}

void SkillSelect::onReadAgain()
{
    slot().onReplace(slot().no, current());
    if (_powerUp)
        _powerUp->show(current(), _skillPoint);
}
