#include "qn/util/Rates.h"

#include <QLocale>

#include <algorithm>
#include <cmath>

namespace {

constexpr qint64 million = 1'000'000;
constexpr double largestTotal = 9e12; // its millionths still fit 64 bits

// Divides whole millionths: as a double, 23 / 10 is just below 2.3.
double cutQuotient(double total, qint64 count, int decimals)
{
    if (count == 0 || !std::isfinite(total))
        return 0;
    const qint64 millionths = std::llround(std::clamp(total, -largestTotal, largestTotal) * million) / count;
    const qint64 lastDigit = million / std::llround(std::pow(10, decimals));
    return double(millionths - millionths % lastDigit) / million;
}

} // namespace

QString averageText(double total, qint64 count, int decimals)
{
    return QString::number(cutQuotient(total, count, decimals), 'f', decimals);
}

QString shortAverageText(double total, qint64 count, int decimals)
{
    return shortestText(cutQuotient(total, count, decimals));
}

QString percentText(qint64 part, qint64 whole)
{
    return shortAverageText(100 * double(part), whole, 1) + "%";
}

QString shortestText(double number)
{
    return QString::number(number, 'f', QLocale::FloatingPointShortest);
}
