#include "tests/harness/Walker.h"

#include "runtime/TextField.h"
#include "tests/harness/WayHome.h"

#include <algorithm>

namespace {

constexpr int stepsBetweenChecks = 25;

// How many steps it takes, on average, until each of these happens.
constexpr int absences = 40;
constexpr int drags = 6;
constexpr int doubleTaps = 5;
constexpr int serverChanges = 8;

} // namespace

void Walker::walk(int steps)
{
    for (int step = 1; step <= steps; ++step) {
        if (oneIn(serverChanges))
            changeServer();
        act();
        _game.wait(0.1s * pick(15));
        if (step % stepsBetweenChecks == 0)
            checkAlive();
    }
}

void Walker::act()
{
    if (oneIn(absences)) {
        const int seconds = std::array{60, 600, 86400}[size_t(pick(3))];
        note(QString("away:%1").arg(seconds));
        return _game.stayAway(Seconds(seconds));
    }
    const std::optional<Target> target = pickTarget();
    if (!target)
        return;
    if (oneIn(drags)) {
        const QPoint way{pick(600) - 300, pick(400) - 200};
        note(QString("drag:%1=%2,%3").arg(pathTo(*target->control)).arg(way.x()).arg(way.y()));
        return _game.dragFrom(target->point, way.x(), way.y());
    }
    note("tap:" + pathTo(*target->control));
    if (oneIn(doubleTaps))
        return tapTwo(*target);
    _game.tapAt(target->point);
    if (TextField* const field = dynamic_cast<TextField*>(target->control.get()); field && field->input())
        type(*field);
}

std::optional<Walker::Target> Walker::pickTarget(const DisplayObject* except)
{
    Shown controls = controlsOf(_game);
    std::ranges::shuffle(controls, _random);
    for (const Ref<DisplayObject>& control : controls) {
        if (const std::optional<QPointF> point = control == except ? std::nullopt : _game.reachablePoint(*control))
            return Target{control, *point};
    }
    return std::nullopt;
}

// Taps a second control before the first one's button has acted.
void Walker::tapTwo(const Target& first)
{
    _game.runtime.pointer.press(first.point);
    _game.runtime.pointer.release(first.point);
    _game.wait(1s / double(framesPerSecond) * pick(2));
    if (const std::optional<Target> second = pickTarget(first.control)) {
        note("(at once) tap:" + pathTo(*second->control));
        _game.tapAt(second->point);
    }
}

void Walker::type(TextField& field)
{
    static const QStringList texts{
        "", " ", "test1234", "ためし", "-1", "99999999999999999999", "%1'\"<b>\n😀", QString(300, u'蹴')};
    const QString& text = texts[pick(int(texts.size()))];
    note("(types) " + text.left(20).simplified());
    field.type(text);
}

// Mostly the server works. Otherwise it is slow for a while, or all calls fail, each time in another way.
void Walker::changeServer()
{
    static const QStringList ways = Line::failures() << "rubbish";
    constexpr int slowest = 12 * framesPerSecond; // longer than the game waits
    Line& line = *_game.line;
    line.recover();
    line.slowness = oneIn(3) ? pick(oneIn(4) ? slowest : framesPerSecond) : 0;
    note(line.slowness > 0 ? QString("recover (replies take %1 frames)").arg(line.slowness) : "recover");
    if (oneIn(3)) {
        const QString& way = ways[pick(int(ways.size()))];
        note("fail:*=" + way);
        line.fail(LocalServer::everyCommand, way);
    }
}

// Throws if the game does not recover once the server works again.
void Walker::checkAlive()
{
    _game.line->recover();
    _game.line->slowness = 0;
    try {
        tapHome(_game);
        leaveHome(_game);
        tapHome(_game);
    } catch (const std::exception& error) {
        throw std::runtime_error(error.what() + ("\n    after: " + _steps.join(' ')).toStdString());
    }
    _steps.clear();
}
