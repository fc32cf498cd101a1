#include "tests/harness/Trials.h"

#include "base/Trace.h"
#include "debug/InstanceWatcher.h"
#include "social/Screen.h"
#include "tests/harness/OneTapMore.h"
#include "tests/harness/Payments.h"
#include "tests/harness/Sight.h"
#include "tests/harness/Steps.h"
#include "tests/harness/WayHome.h"

#include <QRegularExpression>
#include <QScopeGuard>

#include <algorithm>

namespace {

const QString idleReturn = "away:600";
const QStringList yes{"recover", "tap:AlertBox.button1"}; // in the dialog that offers to send the call again
const QStringList no{"recover", "tap:AlertBox.button2"};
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

Census growth(const Census& before, const Census& after)
{
    Census grown;
    for (const auto& [type, count] : after.asKeyValueRange()) {
        if (count > before.value(type))
            grown[type] = count - before.value(type);
    }
    return grown;
}

void comeHome(Game& game)
{
    game.line->recover();
    game.line->sparesWarmUp = true;
    tapHome(game);
}

// Takes the steps once more, with the clock moved on by `later`, and counts the live objects afterwards.
Census censusAfterRound(Game& game, const QStringList& steps, std::chrono::milliseconds later)
{
    game.runtime.clock.setDeviceTime(game.runtime.clock.deviceTime() + later.count());
    takeSteps(game, steps);
    comeHome(game);
    return censusAtTitle(game);
}

// Returns the types whose live objects grow in number in both of two rounds. Growth in only one may have a reason.
QStringList whatPilesUp(Game& game, const QStringList& steps, std::chrono::milliseconds betweenRounds = 0ms)
{
    const Census first = censusAtTitle(game);
    const Census second = censusAfterRound(game, steps, betweenRounds);
    const Census suspects = growth(first, second);
    if (suspects.isEmpty())
        return {};
    QStringList piles;
    for (const auto& [type, count] : growth(second, censusAfterRound(game, steps, betweenRounds)).asKeyValueRange()) {
        if (suspects.contains(type))
            piles.append(QString("%1 %2").arg(count).arg(type));
    }
    return piles;
}

// Lets a day pass between the rounds if need be: the game allows some things only once a day.
QStringList whatPilesUpOnAnyDay(Game& game, const QStringList& steps)
{
    try {
        return whatPilesUp(game, steps);
    } catch (const StepError&) {
        comeHome(game); // closes dialogs, which would cover the title too
        return whatPilesUp(game, steps, 24h);
    }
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
        if (const QStringList piles = whatPilesUpOnAnyDay(game, steps); !piles.isEmpty())
            faults.append("every round leaves more alive: " + piles.join(", "));
    } catch (const std::exception& error) {
        faults.append(error.what());
    }
    for (QString& fault : faults)
        fault.prepend(QString("after step %1 (%2): ").arg(steps.size()).arg(steps.last()));
    return faults;
}

// Returns only commands of the game server.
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

// Leaves out what changes by itself: the server's clock and the coach's words.
QStringList textsAtHome(const Game& game)
{
    static const QRegularExpression passing("clock|pitch", QRegularExpression::CaseInsensitiveOption);
    const QStringList texts = textsBelow(game, "GroundTop");
    QStringList lasting;
    std::ranges::remove_copy_if(
        texts, std::back_inserter(lasting), [](const QString& text) { return text.contains(passing); });
    return lasting;
}

// Throws unless home shows what the server has, even after a change whose answer was lost.
void checkHome(Game& game)
{
    const QStringList shown = textsAtHome(game);
    returnToGround();
    game.settle();
    for (const QString& text : textsAtHome(game)) {
        if (!shown.contains(text))
            throw std::runtime_error("home does not show what the server has: " + text.toStdString());
    }
}

// Checks that the game leads home after a trial. The failure may cut the trial's steps short.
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
    if (trial.first().endsWith("=lost"))
        checkHome(game);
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
        if (command.startsWith("read")) // then `lost` is the same as `silence`
            continue;
        const QStringList lost = QStringList("fail:" + command + "=lost") + steps.sliced(last);
        for (const QStringList& answer : {yes, no})
            attempt(steps.first(last), lost + answer);
    }
    attempt(steps, {idleReturn});
    return faults + tapOnceMore(road, onTrial);
}
