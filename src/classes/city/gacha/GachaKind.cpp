#include "classes/city/gacha/GachaKind.h"

namespace {

const GachaKind::Machine skill{
    GachaKind::Skill, "スキルがちゃ", "「スキル」は、選手に装備させると、能力が上がるよ。", "DOZID.readGachaSkillInfo"};
const GachaKind::Machine normal{GachaKind::Normal, "ノーマルがちゃ",
    "ノーマルがちゃでは、いろいろなアイテムが獲得できるよ。毎日ログインするとチケット１枚もらえるよ。",
    "DOZID.readGachaNormalInfo", "DOZID.readGachaNormalList"};
const GachaKind::Machine premium{GachaKind::Premium, "プレミアムがちゃ",
    "プレミアムがちゃでは、レアアイテムが獲得できるよ。リーグ戦で優秀な成績を収めると獲得できるよ。",
    "DOZID.readGachaPremiumInfo", "DOZID.readGachaPremiunList"};
const GachaKind::Machine avility{GachaKind::Avility, "アビリティがちゃ",
    "「アビリティ」は、能力項目をカスタマイズできる装備品だよ。", "DOZID.readGachaAbilityInfo"};
const GachaKind::Machine material{GachaKind::Material, "アビリティ素材がちゃ",
    "「アビリティ素材」は、「アビリティ」を強化するために必要な素材だよ。", "DOZID.readGachaAbilityMaterialInfo"};

const std::array<GachaKind, 7> kinds{{
    {"qnSkillGachaBtn", skill, "money", {"DOZID.writeExecGachaSkillC", "gachaa"},
        {"DOZID.writeExecGachaSkillC10", "gachaa10"}},
    {"tkSkillGachaBtn", skill, "ticket_min", {"DOZID.writeExecTicketGachaSkillC"},
        {"DOZID.writeExecTicketGachaSkillC10"}},
    {"normalGachaBtn", normal, "gacha", {"DOZID.writeExecGachaNormal"}, {"DOZID.writeExecGachaNormal10"}},
    {"premiumGachaBtn", premium, "gachas", {"DOZID.writeExecGachaPremium"}, {"DOZID.writeExecGachaPremium10"}},
    {"qnAvilityGachaBtn", avility, "money", {"DOZID.writeExecGachaAbility", "gacha"},
        {"DOZID.writeExecGachaAbility10", "gacha10"}},
    {"tkAvilityGachaBtn", avility, "ticket", {"DOZID.writeExecTicketGachaAbility"},
        {"DOZID.writeExecTicketGachaAbility10"}},
    {"materialGachaBtn", material, "ticket", {"DOZID.writeExecTicketGachaAbilityMaterial"},
        {"DOZID.writeExecTicketGachaAbilityMaterial10"}},
}};

} // namespace

const std::array<GachaKind, 7>& gachaKinds()
{
    return kinds;
}
