#include "classes/city/gacha/GachaKind.h"

const GachaKind::Machine skill{GachaKind::Skill, "Ticket_skill", "スキルがちゃチケット", "スキルがちゃ",
    "「スキル」は、選手に装備させると、能力が上がるよ。", "readGachaSkillInfo"};
const GachaKind::Machine normal{GachaKind::Normal, "Ticket_gacha", "がちゃチケット", "ノーマルがちゃ",
    "ノーマルがちゃでは、いろいろなアイテムが獲得できるよ。毎日ログインするとチケット１枚もらえるよ。",
    "readGachaNormalInfo", "readGachaNormalList"};
const GachaKind::Machine premium{GachaKind::Premium, "Ticket_gacha_gold", "プレミアムチケット", "プレミアムがちゃ",
    "プレミアムがちゃでは、レアアイテムが獲得できるよ。リーグ戦で優秀な成績を収めると獲得できるよ。",
    "readGachaPremiumInfo", "readGachaPremiunList"};
const GachaKind::Machine avility{GachaKind::Avility, "Ticket_ability", "アビリティがちゃチケット", "アビリティがちゃ",
    "「アビリティ」は、能力項目をカスタマイズできる装備品だよ。", "readGachaAbilityInfo"};
const GachaKind::Machine material{GachaKind::Material, "Ticket_material", "素材がちゃチケット", "アビリティ素材がちゃ",
    "「アビリティ素材」は、「アビリティ」を強化するために必要な素材だよ。", "readGachaAbilityMaterialInfo"};

const std::array<GachaKind, 7> gachaKinds{{
    {"qnSkillGachaBtn", skill, "money", {"writeExecGachaSkillC", "gachaa"}, {"writeExecGachaSkillC10", "gachaa10"}},
    {"tkSkillGachaBtn", skill, "ticket_min", {"writeExecTicketGachaSkillC"}, {"writeExecTicketGachaSkillC10"}},
    {"normalGachaBtn", normal, "gacha", {"writeExecGachaNormal"}, {"writeExecGachaNormal10"}},
    {"premiumGachaBtn", premium, "gachas", {"writeExecGachaPremium"}, {"writeExecGachaPremium10"}},
    {"qnAvilityGachaBtn", avility, "money", {"writeExecGachaAbility", "gacha"}, {"writeExecGachaAbility10", "gacha10"}},
    {"tkAvilityGachaBtn", avility, "ticket", {"writeExecTicketGachaAbility"}, {"writeExecTicketGachaAbility10"}},
    {"materialGachaBtn", material, "ticket", {"writeExecTicketGachaAbilityMaterial"},
        {"writeExecTicketGachaAbilityMaterial10"}},
}};
