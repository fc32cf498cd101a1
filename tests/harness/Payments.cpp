#include "tests/harness/Payments.h"

#include "server/Request.h"
#include "tests/harness/Sight.h"

#include <algorithm>

namespace {

const QString purseCommand = "HARNESS.readPurse";

// Returns everything that the user can pay with. A store's sales count as negative, so that buying there leaves less
// too.
Value readPurse(Request& request)
{
    return {{"purse", request.read("world/purse")}, {"pieces", request.read("world/gifts/pieces")},
        {"materials", request.read("world/materials")}, {"sales", -request.shared()["sales"].size()}};
}
const Command readPurseCommand(purseCommand, {}, readPurse, Command::Session::None);

bool hasLess(const Value& before, const Value& after)
{
    if (before.isNumeric())
        return after.integer() < before.integer();
    return std::ranges::any_of(
        before.entries(), [&](const Value::Entry& entry) { return hasLess(entry.value, after[entry.key]); });
}

// The button's area on the stage when it is not pressed.
QRectF restingPlace(const DisplayObject& button)
{
    const QRectF area = button.bounds().translated(button.x(), button.y());
    return button.parent() ? button.parent()->stageMatrix().mapRect(area) : area;
}

} // namespace

struct Payments::Finger : Object {
    explicit Finger(Game& game) : game(game) {}

    Value purse() const { return game.server.perform(purseCommand).payload; }
    const DisplayObject& controlAt(const Event& press) const { return *game.runtime.pointer.controlAt(press.position); }

    void onPress(const Event& press)
    {
        before = purse();
        touched = pathTo(controlAt(press));
        answers.clear();
    }

    void onPressInDialog(const Event& press) { answers.push_back(restingPlace(controlAt(press))); }

    Game& game;
    Value before;
    QString touched;
    std::vector<QRectF> answers; // the buttons of dialogs that were touched since
};

Payments::Payments(Game& game) : _game(game), _finger(make<Finger>(game))
{
    game.runtime.stage->on(Event::Press, {_finger.get(), &Finger::onPress});
    game.runtime.overlay->on(Event::Press, {_finger.get(), &Finger::onPressInDialog});
}

Payments::~Payments()
{
    _game.runtime.stage->off(Event::Press, {_finger.get(), &Finger::onPress});
    _game.runtime.overlay->off(Event::Press, {_finger.get(), &Finger::onPressInDialog});
}

QStringList Payments::faults()
{
    if (!hasLess(_finger->before, _finger->purse()))
        return {};
    if (_game.reaches("AlertBox.button1")) {
        _game.tap("AlertBox.button1");
        _game.settle();
    }
    QStringList faults;
    for (const Ref<DisplayObject>& control : controlsOf(_game)) {
        const auto isCovered = [&](const QRectF& answer) { return answer.intersects(restingPlace(*control)); };
        if (pathTo(*control) == _finger->touched && std::ranges::any_of(_finger->answers, isCovered))
            faults.append(_finger->touched + " pays, and lies where a dialog's button comes up");
    }
    return faults;
}
