// The user's skill cards, for one slot; the slot's own card can be raised from here. See EquipmentList.h.
#include "classes/common/equipment/EquipmentList.h"
#include "classes/common/equipment/SkillPowerUp.h"

namespace {

constexpr Deletion deletion{.symbol = "SkillDelete",
    .command = "writeRemoveUserSkillKai",
    .question = "本当にこのスキルを削除しますか？",
    .commandForAll = "writeRemoveUserSkillForRare",
    .questionForAll = "レア%1のスキルカードをすべて削除します。",
    .allDeleted = "レア%1のスキルカードをすべて削除しました。"};

class SkillSelect : public EquipmentList {
public:
    SkillSelect() : EquipmentList("SkillTile", &deletion)
    {
        _powerUpBtn->onExecute({this, &SkillSelect::onTapPowerUpBtn});
    }

private:
    EquipmentCall readCall() const override { return {"readUserSkillList", {}}; }

    EquipmentCall equipCall(const Value& card) const override
    {
        return {slot().mode.commands().writeSkill, {{"no", slot().no}, {"nid", card["nid"]}}};
    }

    std::vector<Value> takeItems(const Value& reply) override
    {
        _skillPoint = reply["point"].integer();
        return cardEntries(reply["goods"]);
    }

    void showCurrent(const Value& card) override
    {
        EquipmentList::showCurrent(card);
        _powerUpBtn->setVisible(card["nid"].integer() != 0);
    }

    // The call is the list's: its reply counts even if the user has come back here meanwhile.
    void onTapPowerUpBtn()
    {
        _powerUp = &showPage(create<SkillPowerUp>());
        _powerUp->init({this, &SkillSelect::levelUp}, backFromPage());
        _powerUp->show(current(), _skillPoint);
    }

    void levelUp()
    {
        if (std::exchange(_isLevellingUp, true))
            return;
        callLoading("writeLevelupUserSkill", {{"nid", current()["nid"]}}, {this, &SkillSelect::onSuccessLevelUp},
            {this, &SkillSelect::onFailLevelUp});
    }

    void onSuccessLevelUp(const Value& reply)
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
    void onFailLevelUp()
    {
        _isLevellingUp = false;
        read(tiles().page(), {this, &SkillSelect::onReadAgain});
    }

    void onReadAgain()
    {
        slot().onReplace(slot().no, current());
        if (_powerUp)
            _powerUp->show(current(), _skillPoint);
    }

    Part<ButtonMotion> _powerUpBtn{this, "main.powerUpBtn"};
    Weak<SkillPowerUp> _powerUp;
    qint64 _skillPoint = 0;
    bool _isLevellingUp = false;
};

const SymbolClass<SkillSelect> symbol("SkillSelect");

} // namespace
