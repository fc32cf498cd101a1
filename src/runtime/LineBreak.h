// Finds where to break a centred text that needs two lines, so that it reads best.
//
//     firstLineWidth("接続エラーが発生致しましたので、グラウンドに戻ります。", metrics, 640); // up to the "、"
//
// It breaks after a punctuation mark if possible, otherwise before a word, and in the middle as a last resort. It never
// leaves a few letters alone on a line.
#pragma once

#include <QFontMetricsF>

// `width` itself for a text that fits one line, or does not fit two.
double firstLineWidth(const QString& text, const QFontMetricsF& metrics, double width);

// The whole text, or a beginning that is wider than `width`: a long text is not measured to its end.
QString beginningOf(const QString& text, const QFontMetricsF& metrics, double width);
