// Rates and averages as text: cut off, never rounded, from the exact quotient.
//
//     perTxt->setText(percentText(2, 3));           // "66.6%"; "50%" for 1 of 2
//     goalTxt->setText(averageText(23, 10, 2));     // "2.30"
//     evalTxt->setText(shortAverageText(35, 5, 1)); // "7"
//
// A count of 0 gives zero. A total may have up to six decimals, and so may a result.
#pragma once

#include <QString>

QString averageText(double total, qint64 count, int decimals);      // with exactly this many decimals
QString shortAverageText(double total, qint64 count, int decimals); // without zeros at the end
QString percentText(qint64 part, qint64 whole);                     // one decimal at most

QString shortestText(double number); // "120", "0.99"
