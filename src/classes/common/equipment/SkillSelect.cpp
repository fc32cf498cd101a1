// The user's skill cards, for one slot. The card in the slot can be levelled up from here. See EquipmentList.h.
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

    // Opens the page for levelling up. The list sends the call, so that the reply counts even if the page has closed.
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

        Value card = current(); // keeps the keys that only the list has
        for (const auto& [key, value] : reply["goods"].entries())
            card.set(key, value);
        changeCurrent(card);
        slot().onReplace(slot().no, card);
        if (_powerUp)
            _powerUp->celebrate(card, _skillPoint);
    }

    // Reads the cards again, as the server may have spent the points.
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
