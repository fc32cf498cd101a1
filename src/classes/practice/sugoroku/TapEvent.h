// A square's event that fades in and waits for one touch anywhere, with a blinking prompt.
//
//     void PracticeDiceMovie::onTap()
//     {
//         after(2.2s, {this, [=, this] { leave(rolls); }});
//     }
#pragma once

#include "classes/practice/sugoroku/SquareEvent.h"

class TapEvent : public SquareEvent {
public:
    void init(const SquareStop& stop) override;

protected:
    explicit TapEvent(Event::Type touch) : _touch(touch) {}

    virtual void onTap() = 0;
    void leave(int rolls = 0);

    const Value& info() const { return _stop.info; }

private:
    void onFadedIn();
    void onTouch();

    const Event::Type _touch;
    SquareStop _stop;
    Part<> _tapBtn{this, "tapBtn"};
    Part<> _prompt{this, "tapBtn.main"};
};
