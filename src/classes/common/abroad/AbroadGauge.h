// The gauge of a study abroad: it rises ever faster, and falls ever slower.
//
//     gauge.advance(33.3); // once a frame
//     const qint64 gain = gauge.take(goods["status"]["basic"].integer(), chance);
#pragma once

#include <QtGlobal>

class AbroadGauge {
public:
    double value() const { return _value; } // from 0 to 1

    // Moves the gauge by one step, however long the frame was: `milliseconds` only changes the speed.
    void advance(double milliseconds);

    // Moves the gauge a little further by `chance`, a random number from 0 to below 1, and returns the gain: 10 for an
    // empty gauge, `figure` for a full one.
    qint64 take(int figure, double chance);

private:
    void rise(double milliseconds);
    void fall(double milliseconds);

    double _value = 0;
    double _count = 0; // the speed
    bool _falling = false;
};
