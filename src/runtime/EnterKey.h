// The return key of a keyboard does what the button beside the field does.
//
//     onEnter(_nameTxt, {this, &SearchTeam::search});
#pragma once

#include "base/Handler.h"

class TextField;

void onEnter(TextField* field, Handler<> action);
void pressEnter(const TextField* field); // called by the keyboard, which then closes
