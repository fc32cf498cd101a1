#include "tests/harness/Walker.h"

#include "runtime/TextField.h"

#include <QHash>

namespace {

constexpr int stepsBetweenChecks = 25;
constexpr int rememberedTouches = 12;

template <class Visit>
void visitShown(DisplayObject* object, const Visit& visit)
{
    if (!object->visible())
        return;
    visit(object);
    if (Container* const container = dynamic_cast<Container*>(object)) {
        for (int i = 0; i < container->childCount(); ++i)
            visitShown(container->childAt(i), visit);
    }
}

template <class Visit>
void visitShown(const Runtime& runtime, const Visit& visit)
{
    visitShown(runtime.stage, visit);
    visitShown(runtime.overlay, visit);
}

bool isTouchable(const DisplayObject& object)
{
    const TextField* const field = dynamic_cast<const TextField*>(&object);
    return object.listensTo(Event::Tap) || object.listensTo(Event::Press) || (field && field->input());
}

QString roadTo(const DisplayObject& object)
{
    QStringList names;
    for (const DisplayObject* at = &object; at; at = at->parent()) {
        const Clip* const clip = dynamic_cast<const Clip*>(at);
        const QString name = !at->name().isEmpty() || !clip || !clip->symbol() ? at->name() : clip->symbol()->name;
        if (!name.isEmpty())
            names.prepend(name);
    }
    return names.join('.');
}

} // namespace

void Walker::walk(int steps)
{
    for (int step = 1; step <= steps; ++step) {
        changeServer();
        const std::vector<Ref<DisplayObject>> all = targets();
        if (!all.empty())
            touch(*all[size_t(pick(int(all.size())))]);
        _game.wait(0.1s * pick(15));
        if (step % stepsBetweenChecks == 0)
            checkAlive();
    }
}

std::vector<Ref<DisplayObject>> Walker::targets() const
{
    std::vector<Ref<DisplayObject>> found;
    visitShown(_game.runtime, [&](DisplayObject* object) {
        if (object->parent() && isTouchable(*object) && _game.reachablePoint(*object))
            found.emplace_back(object);
    });
    return found;
}

void Walker::touch(const DisplayObject& target)
{
    _road.append(roadTo(target));
    if (_road.size() > rememberedTouches)
        _road.removeFirst();
    const std::optional<QPointF> point = _game.reachablePoint(target);
    if (!point)
        return;
    constexpr int dragsAmongTouches = 6; // one in so many
    if (pick(dragsAmongTouches) == 0)
        _game.dragFrom(*point, pick(600) - 300, pick(400) - 200);
    else
        _game.tapAt(*point);
}

// Now and then everything fails for a while, each time in another way.
void Walker::changeServer()
{
    constexpr int stepsBetweenChanges = 8;
    if (pick(stepsBetweenChanges) != 0)
        return;
    LocalServer& server = _game.server;
    server.recover();
    switch (pick(10)) {
    case 0: server.refuse(LocalServer::everyCommand, "ただいまご利用いただけません。"); break;
    case 1: server.fault(LocalServer::everyCommand); break;
    case 2: server.silence(LocalServer::everyCommand); break;
    case 3: server.rubbish(LocalServer::everyCommand); break;
    default: break; // mostly it works
    }
}

// With a server that works again, some tap must lead on.
void Walker::checkAlive()
{
    _game.server.recover();
    constexpr Seconds untilCallsHaveGivenUp = 45s;
    _game.wait(untilCallsHaveGivenUp);
    const size_t before = state();
    for (const Ref<DisplayObject>& target : targets()) {
        if (const std::optional<QPointF> point = _game.reachablePoint(*target))
            _game.tapAt(*point);
        _game.wait(1s);
        if (state() != before)
            return;
    }
    throw std::runtime_error("a dead screen after: " + _road.join(" > ").toStdString());
}

size_t Walker::state() const
{
    size_t sum = _game.server.calls().size();
    visitShown(_game.runtime, [&](DisplayObject* object) {
        sum = qHashMulti(sum, quintptr(object));
        if (const TextField* const field = dynamic_cast<const TextField*>(object))
            sum = qHashMulti(sum, field->text());
        if (const Clip* const clip = dynamic_cast<const Clip*>(object); clip && !clip->playing())
            sum = qHashMulti(sum, clip->currentFrame());
    });
    return sum;
}
