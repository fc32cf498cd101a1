// A step of the registration wizard. It writes the user's choice into the wizard's record, then calls `onNext`.
#pragma once

#include "classes/common/register/Registration.h"
#include "social/Screen.h"

class RegisterStep : public Screen {
public:
    // The record must outlive the step. `onReady` is called as soon as the step has something to show.
    void init(Registration& registration, Handler<> onReady, Handler<> onNext)
    {
        _registration = &registration;
        _onReady = std::move(onReady);
        _onNext = std::move(onNext);
        start();
    }

protected:
    Registration& registration() const { return *_registration; }
    void ready() const { _onReady(); }
    void next() const { _onNext(); }

private:
    virtual void start() = 0;

    Registration* _registration = nullptr;
    Handler<> _onReady;
    Handler<> _onNext;
};
