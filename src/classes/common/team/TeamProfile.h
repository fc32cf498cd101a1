// A team as its sheets show it. The server sends teams in several shapes, each of which has its function here.
//
//     _sheet->show(TeamProfile::ofInformation(reply));
//
//     TeamProfile champion = TeamProfile::ofCup(reply);
//     champion.badges = TeamProfile::Badges::OwnPosition;
//     _sheet->show(champion);
#pragma once

#include "social/PlayerStatus.h"

#include <optional>

struct TeamProfile {
    enum class Badges { Slot, OwnPosition }; // which position a member's row shows

    static TeamProfile ofInformation(const Value& reply); // a club's information
    static TeamProfile ofComparison(const Value& side);   // one side of a comparison, with place and home power
    static TeamProfile ofEntry(const Value& record);      // a club that the user may join
    static TeamProfile ofCup(const Value& reply);         // an all-star side, or a team of the second cup series

    StatusSummary status() const;

    QString name;
    qint64 galaxyId = 0;
    QString rank; // its place in that league; "" is not shown
    Value emblem;
    Value head;
    Value strategy;
    Value formation;
    Value members;   // the starting eleven
    Value positions; // of the formation's slots
    Value positionsCount;
    Value stadium;
    Value homeKit;
    Value awayKit;
    int homePower = 0;
    Badges badges = Badges::Slot;
    std::optional<StatusSummary> givenStatus; // from a match file; otherwise computed from the members
    std::optional<int> givenStrategyId;       // from a match file; otherwise found by the name
};
