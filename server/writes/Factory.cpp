// The ability factory: new elements, names, power-ups, rainbow items, and the ranking of abilities.
#include "base/Lot.h"
#include "server/writes/Belongings.h"

#include <algorithm>

namespace {

constexpr int mostElements = 3;
constexpr int longestName = 10;
constexpr qint64 valuePerStar = 10; // of a new element
constexpr qint64 maximumPerStar = 100;
constexpr qint64 leastRainbowRise = 50;
constexpr qint64 mostRainbowRise = 300;
constexpr int rankedAbilities = 20;

qint64 drawBetween(qint64 least, qint64 most)
{
    return least + drawLot(int(most - least + 1));
}

Value& elementOf(Value& ability, const Value& num)
{
    for (int i = 0; i < ability["elements"].size(); ++i) {
        if (ability["elements"][i]["num"].integer() == num.integer())
            return ability.edit("elements").edit(i);
    }
    throw Refusal{"この項目はありません。"};
}

bool hasElement(const Value& ability, const Value& recipe)
{
    return std::ranges::any_of(ability["elements"],
        [&](const Value& element) { return element["type"] == recipe["type"] && element["is_gk"] == recipe["is_gk"]; });
}

std::vector<Value> recipesFor(const Request& request, const Value& ability)
{
    std::vector<Value> recipes;
    if (ability["elements"].size() >= mostElements)
        return recipes;
    const Value stock = request.read("user/materials");
    for (Value recipe : request.read("factory/recipes")) {
        if (hasElement(ability, recipe))
            continue;
        Value materials = Value::list();
        for (int i = 0; i < ability["rare"].integer(); ++i)
            materials.append(*std::ranges::find(stock, recipe["materials"][i], [](auto& one) { return one["key"]; }));
        recipe.set("materials", materials);
        recipes.push_back(recipe);
    }
    return recipes;
}

Value readRecipes(Request& request)
{
    return {{"elements", Value::list(recipesFor(request, findAbility(request, request.args["nid"].integer())))}};
}
const Command readRecipesCommand("DOZID.readAbilityElementMaterialCombinationList", {"nid"}, readRecipes);

Value addElement(Request& request)
{
    Value ability = findAbility(request, request.args["nid"].integer());
    const std::vector<Value> recipes = recipesFor(request, ability);
    const auto recipe = std::ranges::find(
        recipes, request.args["bid"].integer(), [](const Value& one) { return one["bid"].integer(); });
    if (recipe == recipes.end())
        throw Refusal{"この項目は追加できません。"};
    for (const Value& material : (*recipe)["materials"])
        request.spend("world/materials/" + material["key"].text(), 1, "素材が足りません。");

    const qint64 stars = ability["rare"].integer();
    const Value element{{"num", ability["elements"].size() + 1}, {"type", (*recipe)["type"]},
        {"val", stars * valuePerStar}, {"max_val", stars * maximumPerStar}, {"is_gk", (*recipe)["is_gk"]}};
    ability.edit("elements").append(element);
    storeAbility(request, ability);
    return ability;
}
const Command addElementCommand("DOZID.writeAddAbilityElement", {"nid", "bid"}, addElement);

void changeName(Request& request)
{
    Value ability = findAbility(request, request.args["nid"].integer());
    const QString name = request.args["name"].text().trimmed();
    if (name.isEmpty() || name.size() > longestName)
        throw Refusal{QString("名前は1～%1文字で入力してください。").arg(longestName)};
    ability.set("name", name);
    storeAbility(request, ability);
}
const Command changeNameCommand("DOZID.writeChangeAbilityName", {"nid", "name"}, changeName);

Value powerUp(Request& request)
{
    Value ability = findAbility(request, request.args["powerup_nid"].integer());
    Value& element = elementOf(ability, request.args["powerup_num"]);
    qint64 value = element["val"].integer();
    const qint64 maximum = element["max_val"].integer();
    if (value >= maximum)
        throw Refusal{"この項目はすでに最大値です。"};
    if (request.args["used_nid"].size() == 0)
        throw Refusal{"合成するアビリティを選んでください。"};

    for (const Value& nid : request.args["used_nid"]) {
        if (nid.integer() == ability["nid"].integer())
            throw Refusal{"強化するアビリティは素材にできません。"};
        const Value range = findAbility(request, nid.integer())["up_range"];
        value += drawBetween(range["min"].integer(), range["max"].integer());
        removeAbility(request, nid.integer());
    }
    element.set("val", std::min(value, maximum));
    storeAbility(request, ability);
    return ability;
}
const Command powerUpCommand("DOZID.writePowerupAbility", {"powerup_nid", "powerup_num", "used_nid"}, powerUp);

Value useRainbow(Request& request)
{
    Value ability = findAbility(request, request.args["nid"].integer());
    const qint64 rest = ability["rest_rainbow_count"].integer();
    if (rest <= 0)
        throw Refusal{"このアビリティは、これ以上レインボー強化できません。"};
    request.spend("world/belongings/rainbow_count", 1, request.read("cast/rainbow/name").text() + "が足りません。");
    ability.set("rest_rainbow_count", rest - 1);
    Value& element = elementOf(ability, request.args["num"]);
    element.set("max_val", element["max_val"].integer() + drawBetween(leastRainbowRise, mostRainbowRise));
    storeAbility(request, ability);
    return {{"ability", ability}};
}
const Command useRainbowCommand("DOZID.writeUseRainbow", {"nid", "num"}, useRainbow);

qint64 strengthOf(const Value& ability)
{
    qint64 sum = 0;
    for (const Value& element : ability["elements"])
        sum += element["val"].integer();
    return sum;
}

Value readRanking(Request& request)
{
    std::vector<Value> abilities = request.read("factory/famous").items();
    const Value owner = request.read("world/players/main");
    for (Value ability : request.read("world/belongings/abilities")) {
        ability.set("player_name", owner["name"]);
        ability.set("team_name", owner["team_name"]);
        abilities.push_back(ability);
    }
    std::ranges::stable_sort(abilities, std::greater(), strengthOf);
    abilities.resize(std::min<size_t>(abilities.size(), rankedAbilities));
    for (int i = 0; i < std::ssize(abilities); ++i)
        abilities[i].set("rank", i + 1);
    return {{"abilities", Value::list(abilities)}};
}
const Command readRankingCommand("DOZID.readAbilityRanking", {}, readRanking);

} // namespace
