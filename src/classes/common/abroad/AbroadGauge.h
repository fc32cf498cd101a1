// The gauge of a study abroad: it rises ever faster, and falls ever slower.
//
//     gauge.advance(33.3); // once a frame
//     const qint64 gain = gauge.take(goods["status"]["basic"].integer(), chance);
#pragma once

#include <QtGlobal>

class AbroadGauge {
public:
    double value() const { return _value; } // from 0 to 1

    // One step, however long the frame was: its milliseconds only change the speed.
    void advance(double milliseconds);

    // Nudges the gauge on by `chance` (0 to below 1), and gives the gain: 10 when it is empty, `figure` when it is
    // full.
    qint64 take(int figure, double chance);

private:
    void rise(double milliseconds);
    void fall(double milliseconds);

    double _value = 0;
    double _count = 0; // the speed
    bool _falling = false;
};
