#include "tests/harness/OneTapMore.h"

#include "tests/harness/Sight.h"
#include "tests/harness/Steps.h"

#include <QRegularExpression>

#include <set>

namespace {

constexpr int grid = 16;                  // finer than any control
const QString rest = "wait:1";            // then the next tap does not count as a repeated one
const QString untilNextTap = "wait:0.27"; // half a second in all

struct Spot {
    QPoint place;
    Ref<DisplayObject> control;
};

// Returns points on the tapped control and on similar ones, as in the other rows of a list.
std::vector<Spot> spotsOnControl(const Game& game, QPointF tapped)
{
    const QString name = pathTo(*game.runtime.pointer.controlAt(tapped));
    std::vector<Spot> spots;
    for (int y = grid / 2; y < stageHeight; y += grid) {
        for (int x = grid / 2; x < stageWidth; x += grid) {
            DisplayObject* const control = game.runtime.pointer.controlAt(QPoint(x, y));
            if (pathTo(*control) == name)
                spots.push_back({{x, y}, control});
        }
    }
    return spots;
}

// Taps the part and returns where another control has come up: one point for each.
std::vector<QPoint> placesOfOthers(Game& game, const QString& part)
{
    const std::vector<Spot> spots = spotsOnControl(game, placeOf(game, part));
    takeSteps(game, {"tap:" + part, untilNextTap});
    std::vector<QPoint> places;
    std::set<const DisplayObject*> others;
    for (const auto& [place, control] : spots) {
        const DisplayObject* const now = game.runtime.pointer.controlAt(place);
        if (now != control && now->parent() && others.insert(now).second)
            places.push_back(place);
    }
    return places;
}

// Each trial ends with one tap too many: after the road's last tap, or after the OK of the message that follows it.
std::vector<QStringList> trialsOf(const QStringList& steps)
{
    const QString ok = "AlertBox.button1";
    const qsizetype last = lastActionOf(steps);
    std::vector<QStringList> trials;
    const auto add = [&](const QStringList& way, const std::vector<QPoint>& places) {
        for (const QPoint place : places) {
            const QString tap = QString("tap:%1,%2").arg(place.x()).arg(place.y());
            trials.push_back(way + QStringList{rest, tap, untilNextTap, tap});
        }
    };
    if (!steps[last].startsWith("tap:"))
        return {};
    Game game(Game::usedDevice());
    takeSteps(game, steps.first(last));
    add(steps.first(last), placesOfOthers(game, steps[last].section(':', 1)));
    game.settle();
    if (game.reaches(ok) && !game.reaches("AlertBox.button2"))
        add(steps, placesOfOthers(game, ok));
    return trials;
}

} // namespace

QStringList tapOnceMore(const Road& road, const std::function<void(const QString& trial)>& onTrial)
{
    static const QRegularExpression writes("^DOZID.write(?!Login|Read|Show)");
    QStringList faults;
    for (const QStringList& steps : trialsOf(road.steps())) {
        const QString told = "road " + road.name + ": " + steps.join(' ');
        onTrial(told);
        Game game(Game::usedDevice());
        takeSteps(game, steps.first(steps.size() - 1));
        game.line->commands.clear();
        takeSteps(game, steps.last(1));
        if (const QStringList written = game.line->commands.filter(writes); !written.isEmpty())
            faults.append(told + "\n    one tap too many: " + written.join(", "));
    }
    return faults;
}
