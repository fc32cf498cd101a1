// The base of every button: it swells under the finger, springs back with a sound, and acts once for one tap.
//
//     _decideBtn->onExecute({this, &Positioning::onTapDecideBtn});
//     row->onExecute({this, [=, this] { openTeam(i); }}, {.y = 20}); // in a list that scrolls up and down
//
// A symbol becomes a button by game:class="ButtonMotion". Its art lies around (0, 0), from where it swells, and it
// always springs back to scale 1.
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

#include <limits>

// If the finger moves this far between press and release, it was a drag and not a tap.
struct TapLimit {
    double x = std::numeric_limits<double>::infinity();
    double y = std::numeric_limits<double>::infinity();
};

class ButtonMotion : public Clip {
public:
    ButtonMotion() : ButtonMotion("", "button") {}
    ~ButtonMotion() override;

    const Ref<TextField> txt = find<TextField>("txt"); // the caption, where the symbol has one

    // Sets what a tap does from now on, through onExecuteEvent().
    void onExecute(Handler<> action, TapLimit limit = {});

    // Runs `callBack` 0.1 s later. Until then, and while the button is off the display, further requests are dropped.
    void onExecuteEvent(Handler<> callBack);

    // Drops the pending actions of the stage's buttons. Call this when something covers the stage and takes every
    // touch.
    static void dropPendingActions();

    // Disables a button that is off the display, so that it stays dead when it comes back. Does nothing on the display.
    // Not needed for a button that is never shown again.
    void remove() { _removed = _removed || !onDisplay(); }

protected:
    ButtonMotion(const char* pressSound, const char* releaseSound); // "": no sound

    void enterDisplay() override;
    void leaveDisplay() override;

private:
    // Receives the button's events in a life of its own: a row that is a button still works after its endLife().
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
