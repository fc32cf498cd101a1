// The message boards of the ground.
//
//     _page.open<CommentBoard>({.place = SubScreen::Dialog})
//         .init(groundUserBoard(iid, myiid), _page.ready(), _page.back());
#pragma once

#include "classes/common/board/CommentBoard.h"

// The board of the user's own club. Reading it marks its posts as read.
inline BoardMode groundTeamBoard()
{
    return {.title = "チーム掲示板",
        .backing = "BoardBackingTeam",
        .readCommand = "writeReadTeamBoard",
        .writeCommand = "writeAddTeamBoard",
        .visitsClubs = false};
}

// The message board of the player `iid`, as the player `myiid` sees it. Only its owner can delete posts.
inline BoardMode groundUserBoard(qint64 iid, qint64 myiid)
{
    return {.title = "伝言板",
        .backing = "BoardBackingUser",
        .readCommand = "readUserBoard",
        .readArgs = {{"iid", iid}},
        .writeCommand = "writeUserBoardAdd",
        .writeArgs = {{"iid", iid}},
        .deleteCommand = iid == myiid ? "writeUserBoardDelete" : ""};
}
