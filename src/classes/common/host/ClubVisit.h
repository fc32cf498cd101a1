// Visits another club's ground, from any list or match.
//
//     row.emblemBtn->onExecute({this, [=] { visitClub(team["tid"].integer()); }}, list.tapLimit);
//
// The current scene is parked as it is. The menu bar's ground button leads back to it, with its menu bar, return button
// and tune, even if the user visits further clubs in between. Only the ground itself is not parked: after a visit from
// there, the button leads home.
#pragma once

#include "base/Handler.h"

#include <QtGlobal>

// Does nothing unless `tid` is above 0. `onBack` runs when the parked scene is shown again.
void visitClub(qint64 tid, Handler<> onBack = {});
