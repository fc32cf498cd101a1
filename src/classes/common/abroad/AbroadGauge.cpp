#include "classes/common/abroad/AbroadGauge.h"

#include <algorithm>
#include <cmath>

constexpr double countsPerGauge = 5000;
constexpr double highestCount = 1000;
constexpr double countAtTop = 590;
constexpr double countAfterStall = 300;
constexpr double nudgePerMille = 60;
constexpr qint64 leastGain = 10;

void AbroadGauge::advance(double milliseconds)
{
    if (_falling)
        fall(milliseconds);
    else
        rise(milliseconds);
}

void AbroadGauge::rise(double milliseconds)
{
    _count = std::min(_count + milliseconds, highestCount);
    _value += _count / countsPerGauge;
    if (_value <= 1)
        return;
    _count = countAtTop;
    _value = 1;
    _falling = true;
}

void AbroadGauge::fall(double milliseconds)
{
    _count -= milliseconds;
    if (_count < 0)
        _count = countAfterStall;
    _value -= _count / countsPerGauge;
    if (_value < 0)
        *this = {};
}

qint64 AbroadGauge::take(int figure, double chance)
{
    const double nudge = chance * nudgePerMille * _value / 1000;
    _value = std::clamp(_falling ? _value - nudge : _value + nudge, 0.0, 1.0);
    return leastGain + qint64(std::floor(double(figure - leastGain) * _value + 0.5));
}
