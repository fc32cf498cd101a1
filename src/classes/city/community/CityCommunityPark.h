// The community park: the one board on which all users meet.
//
//     _page.open<CommentBoard>({.place = SubScreen::Dialog}).init(cityCommunityPark(), _page.ready(), _page.back());
#pragma once

#include "classes/common/board/CommentBoard.h"

inline BoardMode cityCommunityPark()
{
    return {.title = "コミュニティパーク",
        .backing = "CityCommunityParkBacking",
        .readCommand = "readUserCommunityMsg",
        .writeCommand = "writeUserCommunityMsg"};
}
