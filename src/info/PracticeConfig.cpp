#include "info/PracticeConfig.h"

void addToTally(Value& tally, const Value& bid)
{
    for (int i = 0; i < tally.size(); ++i) {
        if (tally[i]["bid"].text() == bid.text())
            return tally.edit(i).set("count", tally[i]["count"].integer() + 1);
    }
    tally.append({{"bid", bid}, {"count", 1}});
}

void PracticeConfig::init()
{
    plusStatusPoint = Value::record();
    for (const char* key :
        {"speed", "power", "stamina", "judgment", "mental", "cooperation", "strategy", "pass", "technique",
            "shoot_saving", "dribble_intuition", "heading_sense", "trap_rushout", "passcut_leadership", "tackle_pk"})
        plusStatusPoint.set(key, 0);
    plusMenuLevel = plusStatusPoint;
    plusMoney = plusStadiumZeny = treasureCount = 0;
    plusGift = plusCard = plusCardPlayer = useCard = Value::list();
    getItemLoaderAry.clear();
}
