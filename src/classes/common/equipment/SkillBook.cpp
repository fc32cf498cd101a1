#include "classes/common/equipment/SkillBook.h"

#include <algorithm>

namespace {

constexpr int cardsOfPage = 4;
constexpr double cardStep = 236;
constexpr double pageDistance = 1200;
constexpr QSizeF cardBox(204, 281);

class SkillBookFace : public SlotFace {
public:
    void show(const Value& entry) override;

private:
    Part<BonusLines> _bonusMc{this, "bonusMc"};
};

void SkillBookFace::show(const Value& entry)
{
    Bonuses bonuses = positive(cardBonuses(entry["card"]));
    if (entry["is_owned"].truth()) {
        showPicture(entry["card"], cardBox);
    } else {
        showPlaceholder("/card_empty01.png", cardBox);
        for (Bonus& bonus : bonuses)
            bonus.value = "？？？";
    }
    _bonusMc->show(bonuses);
}

const SymbolClass<SkillBook> symbol("SkillBook");
const SymbolClass<SkillBookFace> faceSymbol("SkillBookFace");

} // namespace

void SkillBook::build(const Value& reply)
{
    const Value& owned = reply["user_skills"];
    std::vector<Value> entries;
    for (const Value& card : reply["skills"])
        entries.push_back({{"card", card}, {"is_owned", std::ranges::find(owned, card["bid"]) != owned.end()}});

    _pageMc->setVisible(!entries.empty());
    _tiles->init({.tile = "SkillBookTile",
        .items = std::move(entries),
        .perPage = cardsOfPage,
        .step = cardStep,
        .distance = pageDistance});
}
