#include "social/PlayerStatus.h"

#include <algorithm>
#include <array>
#include <limits>

namespace {

// A tier's name, and the lowest value of each of its grades, from G to X. The first character is the short name.
struct Tier {
    QStringView name;
    std::array<int, 9> grades;
};

constexpr std::array<Tier, 5> tiers{{
    {u"", {std::numeric_limits<int>::min(), 500, 1000, 2000, 3000, 4000, 5000, 7000, 8000}},
    {u"銀河", {10000, 14000, 18000, 22000, 26000, 30000, 34000, 38000, 42000}},
    {u"極", {50000, 65000, 80000, 95000, 105000, 120000, 135000, 150000, 165000}},
    {u"無双", {200000, 230000, 260000, 290000, 320000, 350000, 380000, 410000, 440000}},
    {u"神", {500000, 550000, 600000, 650000, 700000, 750000, 800000, 850000, 900000}},
}};
constexpr QStringView letters = u"GFEDCBASX";

constexpr int firstNamed = tiers[1].grades[0];
constexpr int highest = 999999; // all higher values have the same name
constexpr QStringView highestName = u"空";

const Tier& tierOf(int status)
{
    return *std::find_if(tiers.rbegin(), tiers.rend(), [=](const Tier& tier) { return tier.grades[0] <= status; });
}

QChar letterOf(int status)
{
    const std::array<int, 9>& grades = tierOf(status).grades;
    return letters[std::upper_bound(grades.begin(), grades.end(), status) - grades.begin() - 1];
}

// Cuts a status to 32 bits, so that a sum of several always fits into 64.
qint64 numberOf(const Value& status)
{
    return int(status.integer());
}

// False if the status is missing or 0. The text "0" counts as a status.
bool hasStatus(const Value& status)
{
    return status.type() == Value::Type::Text ? !status.text().isEmpty() : status.truth();
}

void addBonus(Value& status, const QString& key, const Value& bonus)
{
    if (const Value& before = std::as_const(status)[key]; hasStatus(before))
        status.set(key, numberOf(before) + numberOf(bonus));
}

// The server may send a list as a record.
template <class Action>
void forEach(const Value& list, Action action)
{
    for (const Value& item : list.items())
        action(item);
    for (const Value::Entry& entry : list.entries())
        action(entry.value);
}

// Equipment is for field players (0), for goalkeepers (1) or for both (2).
bool suits(int position, const Value& isGk)
{
    const double kind = isGk.isNumeric() || isGk.type() == Value::Type::Truth ? isGk.number() : -1;
    return kind == 2 || kind == (position == goalkeeperPosition ? 1 : 0);
}

int positionOf(const Value& player, int position)
{
    return position == ownPosition ? int(player["position"].integer()) : position;
}

} // namespace

StatusSummary getPlayerStatus(const Value& player, int position)
{
    return onConvertStatus(positionOf(player, position), addItemStatus(player, position));
}

StatusSummary onConvertStatus(int position, const Value& status)
{
    const auto mean = [&](std::initializer_list<const char*> keys) {
        qint64 sum = 0;
        for (const char* key : keys)
            sum += numberOf(status[key]);
        return int(sum / qint64(keys.size()));
    };
    StatusSummary summary;
    summary.literacy = mean({"speed", "power", "stamina"});
    summary.mental = mean({"judgment", "mental", "cooperation"});
    if (position == goalkeeperPosition) {
        summary.of = mean({"pass", "trap_rushout", "passcut_leadership", "strategy"});
        summary.df = mean({"technique", "shoot_saving", "heading_sense", "dribble_intuition", "tackle_pk"});
    } else {
        summary.of = mean({"shoot_saving", "pass", "dribble_intuition", "technique", "trap_rushout"});
        summary.df = mean({"tackle_pk", "passcut_leadership", "heading_sense", "strategy"});
    }
    return summary;
}

Value addItemStatus(const Value& player, int position)
{
    position = positionOf(player, position);
    Value status = player["status"];
    const auto addBonuses = [&](const Value& item) {
        for (const auto& [key, bonus] : item["status"].entries())
            addBonus(status, key, bonus);
    };
    forEach(player["skills"], [&](const Value& card) {
        if (suits(position, card["is_gk"].integer())) // without `is_gk` a card is for field players
            addBonuses(card);
    });
    forEach(player["drinks"], [&](const Value& drink) {
        if (suits(position, drink["is_gk"]))
            addBonuses(drink);
    });
    forEach(player["abilities"], [&](const Value& ability) {
        const Value& elements = ability["elements"];
        forEach(elements.isNothing() ? ability : elements, [&](const Value& element) {
            if (suits(position, element["is_gk"]))
                addBonus(status, element["type"].text(), element["val"]);
        });
    });
    return status;
}

Value addHeadStatus(const Value& status, const Value&, int)
{
    return status;
}

QString convertStatusValue(int status)
{
    if (status < firstNamed)
        return QString::number(status);
    return (status < highest ? tierOf(status).name : highestName).toString();
}

QString convertStatusGinga(int status)
{
    return status < firstNamed || status >= highest ? QString() : QString(letterOf(status));
}

QString convertStatusRank(int status)
{
    if (status >= highest)
        return highestName.toString();
    return tierOf(status).name.left(1).toString() + letterOf(status);
}
