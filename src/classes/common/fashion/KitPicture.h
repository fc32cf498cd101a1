// The shirt of a club's kit, around its holder's origin and in place of all that was in it.
//
//     showKit(_uniBox, team["home"]["file_path"].text(), team["home"]);
#pragma once

#include "base/Handler.h"
#include "base/Value.h"

class Container;

void showKit(Container* holder, const QString& folder, const Value& kit, const Handler<>& onComplete = {});
