// Chooses the commentator's sentence for a record: the better the player, the higher the praise.
#pragma once

#include "classes/movie/model/MovieRecords.h"

class QRandomGenerator;

struct Remark {
    QString sentence; // "%1" stands for the record's text
    bool isShouted = false;
    bool isForced = false; // said even if the previous line has only just been said
};

// Nothing for a record without a text, or of a kind without sentences here.
std::optional<Remark> remarkOn(const CommentatorInfo& comment, QRandomGenerator& dice);
