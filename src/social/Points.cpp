#include "social/Points.h"

#include <initializer_list>

namespace {

struct Step {
    int from; // the count from which this step applies
    int points;
};

int pointsOf(int count, std::initializer_list<Step> steps)
{
    int points = 0;
    for (const Step& step : steps) {
        if (count < step.from)
            break;
        points = step.points;
    }
    return points;
}

} // namespace

int convertFriendPoint(int friendCount)
{
    return pointsOf(friendCount,
        {{1, 20}, {20, 40}, {40, 60}, {60, 80}, {80, 100}, {100, 120}, {120, 140}, {140, 160}, {160, 180}, {180, 200}});
}

int convertPrioritydPoint(int priorityCount)
{
    return pointsOf(priorityCount, {{1, 1}, {30, 2}, {70, 3}, {100, 5}, {150, 7}, {180, 10}});
}

int convertPracticeCountPoint(int practiceCount)
{
    return pointsOf(
        practiceCount, {{50, 1}, {500, 2}, {1000, 3}, {3000, 5}, {5000, 7}, {7000, 9}, {10000, 12}, {15000, 15}});
}

int onConvertSupporterStatus(int supporterCount)
{
    return pointsOf(supporterCount,
        {{500, 100}, {1000, 200}, {2000, 300}, {3000, 400}, {4000, 500}, {5000, 600}, {6000, 700}, {7000, 800},
            {8000, 900}, {9000, 1000}, {10000, 1100}, {20000, 1200}, {30000, 1300}, {40000, 1400}, {50000, 1500},
            {60000, 1600}, {70000, 1700}, {80000, 1800}, {90000, 1900}, {100000, 2000}, {150000, 2500},
            {200000, 3000}});
}
