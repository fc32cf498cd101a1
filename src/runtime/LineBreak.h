// Where a text that needs two lines reads best when it is broken, as a centred one should be.
//
//     firstLineWidth("接続エラーが発生致しましたので、グラウンドに戻ります。", metrics, 640); // up to the "、"
//
// After a punctuation mark, else before a word, else in the middle; never with a few letters alone on a line.
#pragma once

#include <QFontMetricsF>

// `width` itself for a text that fits one line, or does not fit two.
double firstLineWidth(const QString& text, const QFontMetricsF& metrics, double width);

// All of the text, or so much that it is wider: a long one is measured no further.
QString beginningOf(const QString& text, const QFontMetricsF& metrics, double width);
