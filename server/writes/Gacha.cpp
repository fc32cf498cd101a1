// The pulls of the town's gachas.
#include "server/writes/Prizes.h"

#include <QRandomGenerator>

#include <algorithm>

namespace {

// The relative frequency of a prize, by its `rare`.
constexpr int weights[] = {16, 10, 6, 3, 1};

Value draw(Request& request, const QString& gacha, int times)
{
    std::vector<Value> urn;
    for (const Value& prize : request.read("prizes/" + gacha))
        urn.insert(
            urn.end(), size_t(weights[std::clamp<qint64>(prize["rare"].integer(), 1, std::ssize(weights)) - 1]), prize);

    QRandomGenerator chance(quint32(request.newId())); // the same draws in every new world
    Value drawn = Value::list();
    for (int i = 0; i < times; ++i) {
        const Value& prize = urn[chance.bounded(quint32(urn.size()))];
        givePrize(request, prize);
        drawn.append({{"name", prize["name"]}, {"filename", prize["filename"]}});
    }
    return drawn;
}

Value forMoney(Request& request, const QString& gacha, int times, const QString& price)
{
    request.pay(request.read(price + "/cost").integer());
    return draw(request, gacha, times);
}

// A gacha's prizes are filed under the key of its ticket.
Value forTickets(Request& request, const QString& gacha, int times)
{
    request.useTicket(gacha, times);
    return draw(request, gacha, times);
}

const Command commands[] = {
    {"DOZID.writeExecGachaSkillC", {}, [](Request& r) { return forMoney(r, "skill", 1, "readGachaSkillInfo/gachaa"); }},
    {"DOZID.writeExecGachaSkillC10", {},
        [](Request& r) { return forMoney(r, "skill", 10, "readGachaSkillInfo/gachaa10"); }},
    {"DOZID.writeExecGachaAbility", {},
        [](Request& r) { return forMoney(r, "ability", 1, "readGachaAbilityInfo/gacha"); }},
    {"DOZID.writeExecGachaAbility10", {},
        [](Request& r) { return forMoney(r, "ability", 10, "readGachaAbilityInfo/gacha10"); }},
    {"DOZID.writeExecTicketGachaSkillC", {}, [](Request& r) { return forTickets(r, "skill", 1); }},
    {"DOZID.writeExecTicketGachaSkillC10", {}, [](Request& r) { return forTickets(r, "skill", 10); }},
    {"DOZID.writeExecGachaNormal", {}, [](Request& r) { return forTickets(r, "gacha", 1); }},
    {"DOZID.writeExecGachaNormal10", {}, [](Request& r) { return forTickets(r, "gacha", 10); }},
    {"DOZID.writeExecGachaPremium", {}, [](Request& r) { return forTickets(r, "gacha_gold", 1); }},
    {"DOZID.writeExecGachaPremium10", {}, [](Request& r) { return forTickets(r, "gacha_gold", 10); }},
    {"DOZID.writeExecTicketGachaAbility", {}, [](Request& r) { return forTickets(r, "ability", 1); }},
    {"DOZID.writeExecTicketGachaAbility10", {}, [](Request& r) { return forTickets(r, "ability", 10); }},
    {"DOZID.writeExecTicketGachaAbilityMaterial", {}, [](Request& r) { return forTickets(r, "material", 1); }},
    {"DOZID.writeExecTicketGachaAbilityMaterial10", {}, [](Request& r) { return forTickets(r, "material", 10); }},
};

} // namespace
