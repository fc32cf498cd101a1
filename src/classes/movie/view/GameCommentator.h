// The commentator, with the line that he speaks.
#pragma once

#include "classes/movie/model/MovieRecords.h"
#include "social/Screen.h"

class GameCommentator : public Screen {
public:
    enum Pose { Silence, Speak, Shout };
    void playCommentator(Pose pose, const QString& line); // at once
    void setCommentatorComment(const CommentatorInfo& comment);
};
