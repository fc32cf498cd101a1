// How wide a text is, in the units in which the limits of names and comments are set: an ASCII character is one wide,
// every other two.
//
//     if (getStringNumber(nameTxt->text()) > 16) …
//     commentTxt->setText(shortenText(comment, 14)); // "よろしくお願い..."
#pragma once

#include <QString>

int getStringNumber(const QString& text);

QString shortenText(const QString& text, int width); // a text that is wider ends there, with "..." after it
