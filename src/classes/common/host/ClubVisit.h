// A look at another club's ground, from any list or match.
//
//     row.emblemBtn->onExecute({this, [=] { visitClub(team["tid"].integer()); }}, list.tapLimit);
//
// The scene on show waits as it is, and the menu bar's ground button leads back to it: with its menu bar, its way back
// and its tune, also from further clubs that are visited on the way. The ground itself does not wait: from there the
// button leads home.
#pragma once

#include "base/Handler.h"

#include <QtGlobal>

// No visit unless the id is above 0. `onBack` runs when the scene is there again.
void visitClub(qint64 tid, Handler<> onBack = {});
