// A side's kit colour, in place of all that was in a holder. An unknown colour is shown as blue.
//
//     showKitBar(_teamNameBack, team.color);
#pragma once

#include <QSizeF>
#include <QString>

class Container;

void showKitBar(Container* holder, const QString& color, QSizeF size = {}); // no size: 400 x 56
void showKitSquare(Container* holder, const QString& color);                // 28 x 28
