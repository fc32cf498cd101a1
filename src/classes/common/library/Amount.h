// A number in the colour of its field, followed by its unit in another.
//
//     showAmount(_priceTxt, goods["price"].integer(), "QN$", Qt::black);
#pragma once

#include "runtime/TextField.h"

inline void showAmount(TextField* field, qint64 amount, const QString& unit, const QColor& unitColor)
{
    const QString digits = QString::number(amount);
    field->setText(digits + unit);
    field->setColor(unitColor, int(digits.size()), int(field->text().size()));
}
