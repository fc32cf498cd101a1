#include "runtime/EnterKey.h"

#include "runtime/Runtime.h"
#include "runtime/TextField.h"

namespace {

bool isPressed = false; // while pressEnter closes the keyboard

} // namespace

void onEnter(TextField* field, Handler<> action)
{
    const auto act = [=] {
        if (std::exchange(isPressed, false))
            action();
    };
    field->on(Event::KeyboardClosed, {field, act});
}

void pressEnter(const TextField* field)
{
    isPressed = true;
    Runtime::instance().closeKeyboard(field);
    isPressed = false;
}
