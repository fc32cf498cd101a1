// One match of a round of the pool, in the voting form and in the results alike: its teams, and the votes of all users.
#pragma once

#include "social/Screen.h"

class EventMatchRow : public Clip {
public:
    // Rows without a match are hidden. The emblems load one after another, until the screen is removed.
    static void showSchedule(Screen* screen, const Parts<EventMatchRow>& rows, const Value& schedule);

    Part<> rateMeter{this, "rateMeter"};

private:
    void showTeam(const QString& side, const Value& team);
    void showRates(const Value& votes);

    Part<TextField> _dateTxt{this, "dateTxt"};
};
