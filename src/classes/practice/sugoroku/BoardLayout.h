// Places the squares on the path of the practice board.
#pragma once

#include "base/Value.h"

#include <QPointF>
#include <QStringList>

struct BoardSquare {
    QPointF point; // on the field
    QString kind;
    QString f1;          // its picture
    QString upKind = {}; // what a coach square trains

    friend bool operator==(const BoardSquare&, const BoardSquare&) = default;
};
using BoardSquares = std::vector<BoardSquare>; // in the order of the path, the start first

// Places squares from the reply's pool at random on its path. A pool that runs out is filled again; an empty one leaves
// squares without a kind.
BoardSquares shuffleSquares(const Value& reply, quint32 seed);

QStringList statusKindsOfPool(const Value& reply); // including those that were not drawn

QString coachKindOf(const QString& practiceType);
bool isCoachKind(const QString& kind);

// The same path with a coach of this type of practice on every square but the start.
BoardSquares coachSquares(BoardSquares squares, const QString& practiceType, const QString& upKind);
