// Counts the number in a text field up to its value.
//
//     countUp(_moneyTxt, 0, won);
#pragma once

#include "runtime/Clock.h"
#include "runtime/TextField.h"

#include <memory>

inline void countUp(TextField* field, qint64 from, qint64 to, const QString& unit = {}, int frames = 15)
{
    const auto showNext = [=, frame = std::make_shared<int>(0)] {
        field->setText(QString::number(from + (to - from) * (*frame)++ / frames) + unit);
    };
    showNext();
    every(0s, {field, showNext}, frames);
}
