// What every button does: it swells under the finger, springs back with a sound, and acts once for one tap.
//
//     _decideBtn->onExecute({this, &Positioning::onTapDecideBtn});
//     row->onExecute({this, [=, this] { openTeam(i); }}, {.y = 20}); // in a list that scrolls up and down
//
// A symbol becomes a button by game:class="ButtonMotion". Its art lies around (0, 0): from there it swells, to scale 1
// it comes back.
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

#include <limits>

// A finger that moves as far as this between press and release has not tapped but dragged something.
struct TapLimit {
    double x = std::numeric_limits<double>::infinity();
    double y = std::numeric_limits<double>::infinity();
};

class ButtonMotion : public Clip {
public:
    ButtonMotion() : ButtonMotion("", "button") {}
    ~ButtonMotion() override;

    const Ref<TextField> txt = find<TextField>("txt"); // the caption, where the symbol has one

    // What a tap does from now on, through onExecuteEvent.
    void onExecute(Handler<> action, TapLimit limit = {});

    // Calls back 0.1 s later. Until that is done, and while the button is off the display, requests are dropped.
    void onExecuteEvent(Handler<> callBack);

    // Something has come over the stage that takes every touch: what its buttons were about to do is not done.
    static void dropPendingActions();

    // A button that is off the display will be dead when it comes back. Nobody needs this who drops the button.
    void remove() { _removed = _removed || !onDisplay(); }

protected:
    ButtonMotion(const char* pressSound, const char* releaseSound); // an empty one is silent

    void enterDisplay() override;
    void leaveDisplay() override;

private:
    // Receives what the button does by itself, which goes on when a row that is a button ends its life.
    struct Reflexes;

    void onMousedown(const Event& press);
    void onMouseup();
    void stopWatchingRelease();
    void onTap(const Event& tap);

    const char* const _pressSound;
    const char* const _releaseSound;
    const Ref<Reflexes> _reflexes;
    Handler<> _action;
    TapLimit _limit;
    QPointF _pressedAt;
    bool _pressed = false;
    bool _click = false; // ready for the next request
    bool _removed = false;
};
