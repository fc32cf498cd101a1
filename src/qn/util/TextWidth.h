// The width of a text, as the limits of names and comments count it: 1 for an ASCII character, 2 for any other.
//
//     if (getStringNumber(nameTxt->text()) > 16) …
//     commentTxt->setText(shortenText(comment, 14)); // "よろしくお願い..."
#pragma once

#include <QString>

int getStringNumber(const QString& text);

QString shortenText(const QString& text, int width); // cuts a wider text off and adds "..."
