// What skill cards, drinks and abilities add to the statuses, one by one and summed up.
//
//     BonusTotals totals;
//     for (const Value& card : reply["skills"])
//         totals.add(cardBonuses(card));
//     _totalsMc->show(positive(totals.bonuses()));
//
// Only the fifteen status keys count. Only an `is_gk` of 1 marks a goalkeeper's bonus.
#pragma once

#include "base/Value.h"

#include <array>
#include <optional>

struct Bonus {
    QString key; // of the status
    bool isGk = false;
    Value value; // as received

    QString iconName() const { return "status_" + key + (isGk ? "_gk" : ""); }
    QString text() const { return "+" + value.text(); }
};

using Bonuses = std::vector<Bonus>;

Bonus elementBonus(const Value& element);     // of an ability's element, or of a recipe that adds one
Bonuses cardBonuses(const Value& card);       // of a skill card or a drink, in the record's order
Bonuses abilityBonuses(const Value& ability); // of its first three elements
Bonuses positive(Bonuses bonuses);            // those that get a line on a card: 1 and more

// Goalkeepers share seven totals with field players. Their bonuses on the other eight statuses are summed separately.
class BonusTotals {
public:
    static constexpr int count = 23;

    void add(const Bonuses& bonuses);

    Bonus at(int place) const;       // in the order of display; 0 where nothing was added
    Bonuses bonuses() const;         // the totals that anything was added to, in that order
    Value raise(Value status) const; // adds all totals to a status record, those of goalkeepers and field players alike

private:
    std::array<std::optional<qint64>, count> _sums;
};
