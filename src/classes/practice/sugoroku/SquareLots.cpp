#include "classes/practice/sugoroku/SquareLots.h"

#include "base/Lot.h"

#include <algorithm>
#include <limits>

namespace {

int held(qint64 number)
{
    return int(std::clamp<qint64>(number, 0, std::numeric_limits<int>::max()));
}

int weightOf(const Value& category)
{
    return held(category["prob"].integer());
}

} // namespace

Value drawItem(const Value& list)
{
    const int count = int(std::distance(list.begin(), list.end()));
    return count > 0 ? *std::next(list.begin(), drawLot(count)) : Value();
}

Value drawGift(const Value& categories)
{
    std::vector<Value> all = categories.items();
    for (const Value::Entry& entry : categories.entries())
        all.push_back(entry.value);

    qint64 total = 0;
    for (const Value& category : all)
        total += weightOf(category);
    int lot = total > 0 ? drawLot(held(total)) : 0;
    for (const Value& category : all) {
        if (lot < weightOf(category))
            return drawItem(category);
        lot -= weightOf(category);
    }
    return {};
}

int drawPrize(const Value& low, const Value& high)
{
    const int least = held(low.integer());
    const int count = held(high.integer()) - least;
    return least + (count > 0 ? drawLot(count) : 0);
}
