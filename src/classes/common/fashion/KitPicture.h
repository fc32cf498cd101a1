// Shows the shirt of a club's kit, centred on its holder's origin. It replaces everything in the holder.
//
//     showKit(_uniBox, team["home"]["file_path"].text(), team["home"]);
#pragma once

#include "base/Handler.h"
#include "base/Value.h"

class Container;

void showKit(Container* holder, const QString& folder, const Value& kit, const Handler<>& onComplete = {});
