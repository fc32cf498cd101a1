// Shows what a practice has done to the statuses that it trains: seven cells in two columns. The host fills the eighth.
//
//     _changes->show(kinds, result["before_status"], result["after_status"], result["is_max"].truth());
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"

#include <QStringList>

class StatusChanges : public Clip {
public:
    // `before` and `after` are records of a player's statuses.
    void show(const QStringList& kinds, const Value& before, const Value& after, bool isMax);
};
