// The button and the panel with which the user writes a comment.
#pragma once

#include "classes/common/match/MatchViewer.h"
#include "social/Screen.h"

class GameCommentSender : public Screen {
public:
    void setInitSettings(const Match& match, const Handler<const QString&>& onSent);
    void setGameFrame(int frame); // for every game frame
};
