// The results of a round of the pool: for each match the user's forecast, and whether it was right.
#pragma once

#include "classes/event/EventMatchRow.h"

class EventVoteResult : public Screen {
public:
    void init(const Value& round);

private:
    Parts<EventMatchRow> _rows{this, "list"};
    Part<> _meterKey{this, "meterKey"};
};
