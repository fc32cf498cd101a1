#include "classes/common/register/Registration.h"

#include "classes/common/equipment/SlotFaces.h"

static Value idsOf(const std::vector<Value>& slotted)
{
    Value ids = Value::list();
    for (const Value& item : slotted) {
        if (item["nid"].integer() != 0)
            ids.append(item["nid"]);
    }
    return ids;
}

Value Registration::preview() const
{
    BonusTotals gains;
    for (const Value& card : registerSkills)
        gains.add(SkillFace::bonusesOf(card));
    for (const Value& ability : registerAbilities)
        gains.add(AbilityFace::bonusesOf(ability));

    Value player = selectedData;
    player.set("status", gains.raise(selectedData["status"]));
    return player;
}

Value Registration::newcomer() const
{
    Value player = preview();
    if (!registerName.isEmpty())
        player.set("name", registerName);
    return player;
}

Value Registration::args() const
{
    return {{"out_iid", defaultData["iid"]}, {"in_iid", selectedData["iid"]}, {"skills", idsOf(registerSkills)},
        {"name", newcomer()["name"].text()}, {"abilities", idsOf(registerAbilities)}};
}
