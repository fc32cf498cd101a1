// The state that the screens of the ground share during one visit of the scene.
//
//     GroundInformation& ground = GroundInformation::instance();
//     ground.new_admin_news_count = 0;
//     ground.changeTeamStatus(player); // does nothing if no screen has set it
#pragma once

#include "base/Handler.h"
#include "base/Single.h"
#include "base/Value.h"

#include <optional>

struct GroundInformation : Single<GroundInformation> {
    static void end() { instance() = {}; } // when the scene is left: resets everything

    qint64 tid = 0; // the club whose ground is shown; 0: the user's home
    bool myteam = false;
    qint64 otid = 0;   // the next opponent in the league
    qint64 occtid = 0; // the next opponent in the champions cup

    bool is_league = false;  // the team is shown as it plays in the league; otherwise as in the champions cup
    bool isSelected = false; // the equipment screens edit the selected character, not the user's player

    // The club whose house is open.
    bool is_fix = false; // its settings are locked
    QString emblemUrl;
    std::optional<qint64> resetCount; // tickets for resetting a default player; unknown until the house is open

    int formationType = 0;             // the team's battle pattern; 0: automatic
    std::optional<qint64> selectedIid; // the user's player for the battle patterns; 0: none is chosen

    // Unread notices.
    qint64 new_admin_news_count = 0;
    qint64 new_user_news_count = 0;
    qint64 new_request_news_count = 0;
    qint64 new_board_news_count = 0; // posts of the club
    bool hasPermitted = false;       // the user has permitted a request, which may change anything that the home shows

    bool already_share = false; // the present for sharing has been taken

    // Callbacks with which one screen makes others show a changed player.
    Handler<const Value&> changeAvatarClubhouse; // all three are called after a change of the look
    Handler<const Value&> changeAvatarDetail;
    Handler<const Value&> changeAvatarGround;
    Handler<const Value&> changeStatus;     // after a change of the equipment: updates the player's screen
    Handler<const Value&> changeTeamStatus; // called by that screen: updates the home or the club's members

    // The same for what the secretary changes: the new name, the new emblem's path, the new stadium.
    Handler<const QString&> changeTeamName;
    Handler<const QString&> changeEmblem;
    Handler<const Value&> changeStadium;
    Handler<> changeMembers; // after a new coach, home kit, stadium or pattern: members and supporters are read again
};

// Copies the equipment in `change` to `player`. It may be only a part: after a level-up, only the cards.
void takeEquipment(Value& player, const Value& change);
