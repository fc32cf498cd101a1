// What a practice has done to the statuses that it trains: seven places in two columns, the eighth is the host's.
//
//     _changes->show(kinds, result["before_status"], result["after_status"], result["is_max"].truth());
#pragma once

#include "base/Value.h"
#include "runtime/Clip.h"

#include <QStringList>

class StatusChanges : public Clip {
public:
    void show(const QStringList& kinds, const Value& before, const Value& after, bool isMax); // both by status keys
};
