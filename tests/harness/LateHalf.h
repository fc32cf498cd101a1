// Shortens the file of a half, so that nobody needs to watch a match from its kick-off.
#pragma once

#include <QByteArray>

constexpr int framesOfAMinute = 60;

// Its play begins at that minute of the match, and at most three seconds before the half ends.
QByteArray lateHalf(const QByteArray& file, int minute);
