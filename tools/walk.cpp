// Looks for crashes and dead screens along the roads of tests/roads, or of the scenes and roads that are named.
//
//     walk --sweep [-jPROCESSES] [ROAD]...   every road, with each call of its last step going wrong in each way
//     walk [SECONDS [SEED]] [ROAD]...        at random, from the end of one road after the other
//
// The random walk says which seed to try again, and leaves a picture of the dead screen in dead.png.
#include "base/Trace.h"
#include "tests/harness/Steps.h"
#include "tests/harness/Trials.h"
#include "tests/harness/Walker.h"
#include "tests/harness/Workers.h"

#include <QDeadlineTimer>

#include <cstdio>

namespace {

constexpr unsigned usualSeconds = 60;
constexpr int stepsOfAWalk = 100;

unsigned takeNumber(QStringList& words, unsigned otherwise)
{
    bool isNumber = false;
    const unsigned number = words.value(0).toUInt(&isNumber);
    if (isNumber)
        words.removeFirst();
    return isNumber ? number : otherwise;
}

bool sweep(QStringList words)
{
    const int processes = takeProcessCount(words);
    const std::vector<Road> roads = roadsNamed(words);
    const bool isSound = forEachRoad(roads, processes, [](const Road& road) { return sweepRoad(road, noteTrial); });
    std::printf("%zu roads swept: %s\n", roads.size(), isSound ? "all lead home." : "see above.");
    return isSound;
}

void walkFrom(const Road& road, unsigned seed)
{
    std::printf("seed %u, road %s\n", seed, qUtf8Printable(road.name));
    std::fflush(stdout);
    const TraceCapture silence;
    Game game(Game::usedDevice());
    try {
        takeSteps(game, road.steps());
        Walker(game, seed).walk(stepsOfAWalk);
    } catch (const std::exception&) {
        game.picture().save("dead.png");
        throw;
    }
}

void walk(QStringList words)
{
    const auto application = startWithoutDisplay();
    const QDeadlineTimer end(std::chrono::seconds(takeNumber(words, usualSeconds)));
    unsigned seed = takeNumber(words, std::random_device()());
    for (const std::vector<Road> roads = roadsNamed(words); !end.hasExpired(); ++seed)
        walkFrom(roads.at(seed % roads.size()), seed);
}

} // namespace

int main(int argc, char** argv)
{
    QStringList words(argv + 1, argv + argc);
    try {
        if (words.removeOne("--sweep"))
            return sweep(words) ? 0 : 1;
        walk(words);
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
