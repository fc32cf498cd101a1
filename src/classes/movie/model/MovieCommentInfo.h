// The viewers' comments on a match. Each comment is handed out once, when the match has passed its frame.
#pragma once

#include "base/Object.h"
#include "base/Value.h"

#include <deque>

class MovieCommentInfo : public Object {
public:
    struct Comment {
        qint64 frame;
        QString name;
        QString msg;
    };

    explicit MovieCommentInfo(const Value& preInfo);

    std::vector<Comment> getData(int frame);
    const QString& playerName() const { return _playerName; } // the user's

    QString draft; // typed but not sent: kept for the next half

private:
    std::deque<Comment> _waiting;
    const QString _playerName;
};
