#include "tests/harness/Trials.h"

#include "base/Trace.h"
#include "debug/InstanceWatcher.h"
#include "tests/harness/Payments.h"
#include "tests/harness/Sight.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <QScopeGuard>

namespace {

const QString idleReturn = "away:600";
constexpr Seconds untilCallsGiveUp = 31s;

using Census = QMap<QString, int>; // live objects by their type

Census censusAtTitle(Game& game)
{
    game.startOver();
    Census census;
    for (const QString& line : InstanceWatcher::instance().getWatchString().split('\n', Qt::SkipEmptyParts))
        census[line.section(':', 0, -2)] = line.section(':', -1).toInt();
    return census;
}

QString growth(const Census& first, const Census& second)
{
    QStringList grown;
    int sum = 0;
    for (const auto& [type, count] : second.asKeyValueRange()) {
        sum += count;
        if (count > first.value(type))
            grown.append(QString("%1 %2").arg(count - first.value(type)).arg(type));
    }
    return sum > std::accumulate(first.begin(), first.end(), 0) ? grown.join(", ") : QString();
}

void comeHome(Game& game)
{
    game.line->recover();
    game.line->sparesWarmUp = true;
    tapHome(game);
}

// What shows only once in a run is not there a second time: the round turns back where it is missed.
void goAgain(Game& game, const QStringList& steps)
{
    try {
        takeSteps(game, steps);
    } catch (const StepError& error) {
        trace(QString("The second round ends early, at ") + error.what());
    }
    comeHome(game);
}

QStringList faultsOfScreen(Game& game, const QStringList& steps)
{
    Payments payments(game);
    takeSteps(game, steps);
    const QStringList faults = faultsOfTexts(game) + faultsUnderBanner(game) + waysBackOutOfPlace(game);
    return faults + payments.faults();
}

QStringList faultsOfRoad(Game& game, const QStringList& steps)
{
    QStringList faults = faultsOfScreen(game, steps);
    try {
        comeHome(game);
        const Census first = censusAtTitle(game);
        goAgain(game, steps);
        if (const QString grown = growth(first, censusAtTitle(game)); !grown.isEmpty())
            faults.append("a second round leaves more alive: " + grown);
    } catch (const std::exception& error) {
        faults.append(error.what());
    }
    for (QString& fault : faults)
        fault.prepend(QString("after step %1 (%2): ").arg(steps.size()).arg(steps.last()));
    return faults;
}

// Those of the game server.
QStringList commandsOfLastAction(const QStringList& steps)
{
    Game game(Game::usedDevice());
    takeSteps(game, steps.first(lastActionOf(steps)));
    game.line->commands.clear();
    takeSteps(game, steps.sliced(lastActionOf(steps)));
    QStringList commands = game.line->commands.filter("DOZID.").replaceInStrings("DOZID.", "");
    commands.removeDuplicates();
    return commands;
}

// The failure may keep the last steps from their end; it is the way home that counts.
void survive(const QStringList& way, const QStringList& trial)
{
    Game game(Game::usedDevice());
    takeSteps(game, way);
    try {
        takeSteps(game, trial);
    } catch (const StepError& error) {
        trace(error.what());
    }
    game.settle();
    if (trial.first().endsWith("=silence"))
        game.wait(untilCallsGiveUp);
    game.picture();
    comeHome(game);
    leaveHome(game);
}

} // namespace

QStringList checkRoad(const Road& road)
{
    QStringList faults;
    try {
        const QStringList steps = road.steps();
        const QString device = Game::usedDevice();
        const auto stopCounting = qScopeGuard([] { InstanceWatcher::instance().stopSampling(); });
        InstanceWatcher::instance().startSampling();
        Game game(device);
        faults = faultsOfRoad(game, steps);
    } catch (const std::exception& error) {
        faults.append(error.what());
    }
    for (QString& fault : faults)
        fault.prepend("road " + road.name + ", ");
    return faults;
}

QStringList sweepRoad(const Road& road, const std::function<void(const QString& trial)>& onTrial)
{
    QStringList faults;
    const auto attempt = [&](const QStringList& way, const QStringList& trial) {
        const QString told = "road " + road.name + ": " + (way + trial).join(' ');
        onTrial(told);
        try {
            survive(way, trial);
        } catch (const std::exception& error) {
            faults.append(told + "\n    " + error.what());
        }
    };
    const QStringList steps = road.steps();
    const qsizetype last = lastActionOf(steps);
    for (const QString& command : commandsOfLastAction(steps)) {
        for (const QString& way : Line::failures())
            attempt(steps.first(last), QStringList("fail:" + command + '=' + way) + steps.sliced(last));
    }
    attempt(steps, {idleReturn});
    return faults;
}
