// What the commentator makes of a record: the better the player, the higher the praise.
#pragma once

#include "classes/movie/model/MovieRecords.h"

class QRandomGenerator;

struct Remark {
    QString sentence; // "%1" stands for the record's text
    bool isShouted = false;
    bool isForced = false; // said even while the line before is fresh
};

// Nothing for a record without a text, or of a kind that has no sentences of ours.
std::optional<Remark> remarkOn(const CommentatorInfo& comment, QRandomGenerator& dice);
