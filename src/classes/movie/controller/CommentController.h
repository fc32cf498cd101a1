// The viewers' comments, which flow through the match window.
#pragma once

#include "classes/movie/model/MovieCommentInfo.h"
#include "social/Screen.h"

class CommentController : public Screen {
public:
    void init(const Ref<MovieCommentInfo>& comments);
    void update(int frame);              // for every game frame, drawn or not
    void addComment(const QString& msg); // the user's own

private:
    void showComment(const QString& name, const QString& msg);

    Ref<MovieCommentInfo> _commentInfo;
    std::vector<Ref<Clip>> _showedComments;
};
