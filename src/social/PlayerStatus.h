// The fifteen statuses of a player: with the bonuses of the equipment, as four indices, and as text.
//
//     statusMc->show(getPlayerStatus(reply["player"]));
//     ofTxt->setText(convertStatusRank(summary.of));
//
// A status record maps keys such as "speed" to values. The functions do not change the records that they are given.
#pragma once

#include "base/Position.h"
#include "base/Value.h"

struct StatusSummary {
    int literacy = 0; // the basic index
    int of = 0;
    int df = 0;
    int mental = 0;

    int total() const { return literacy + of + df + mental; }

    friend bool operator==(const StatusSummary&, const StatusSummary&) = default;
};

constexpr int ownPosition = -1; // the position in the player record

// The indices of a player, with all equipment.
StatusSummary getPlayerStatus(const Value& player, int position = ownPosition);

// The indices of a status record, without equipment.
StatusSummary onConvertStatus(int position, const Value& status);

// The status record of a player with the bonuses of its skills, drinks and abilities.
Value addItemStatus(const Value& player, int position = ownPosition);
// The same with a head coach, who changes nothing here: a coach only affects whole teams.
Value addHeadStatus(const Value& status, const Value& head, int position = ownPosition);

// A value below 10000 is shown as a number, a higher one as the name of its tier with a letter beside it.
QString convertStatusValue(int status); // "9999", "銀河"
QString convertStatusGinga(int status); // the letter: "", "G"
QString convertStatusRank(int status);  // both in short, for lists: "X", "銀G"
