// The fifteen statuses of a player: raised by its equipment, summed up in four indices, and as they are shown.
//
//     statusMc->show(getPlayerStatus(reply["player"]));
//     ofTxt->setText(convertStatusRank(summary.of));
//
// A status record maps keys such as "speed" to values. No record that is handed in is changed.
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

constexpr int ownPosition = -1; // the one that the player record names

// The indices of a player with all that it has equipped.
StatusSummary getPlayerStatus(const Value& player, int position = ownPosition);

// The indices of a status record as it stands.
StatusSummary onConvertStatus(int position, const Value& status);

// The status record of a player with the bonuses of its skills, drinks and abilities.
Value addItemStatus(const Value& player, int position = ownPosition);
// The same under a head coach, who changes nothing here: a coach acts on whole teams only.
Value addHeadStatus(const Value& status, const Value& head, int position = ownPosition);

// Below 10000 a value is shown as a number, from there on as the name of its tier with a letter beside it.
QString convertStatusValue(int status); // "9999", "銀河"
QString convertStatusGinga(int status); // the letter: "", "G"
QString convertStatusRank(int status);  // both in short, for lists: "X", "銀G"
