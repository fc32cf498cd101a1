// Shortens the file of a half, so that a match need not be watched from its kick-off.
#pragma once

#include <QByteArray>

constexpr int framesOfAMinute = 60;

// Play begins at `minute` of the match, or three seconds before the half ends if that is earlier.
QByteArray lateHalf(const QByteArray& file, int minute);
