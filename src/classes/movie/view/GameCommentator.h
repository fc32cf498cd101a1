// The commentator and the current line.
#pragma once

#include "classes/movie/model/MovieRecords.h"
#include "social/Screen.h"

class GameCommentator : public Screen {
public:
    enum Pose { Silence, Speak, Shout, Away };

    GameCommentator();

    void playCommentator(Pose pose, const QString& line); // at once
    void setCommentatorComment(const CommentatorInfo& comment);

private:
    void show(Pose pose, const QString& line);
    bool hasJustSpoken() const;
    void colorName(const QStringList& pieces, const QString& name);

    const std::array<Part<>, Away> _poses{{{this, "silence"}, {this, "speak"}, {this, "shout"}}};
    Part<> _bubble{this, "bubble"};
    Part<TextField> _commentTxt{this, "comment_txt"};
    std::optional<std::chrono::nanoseconds> _commentTime;
};
