// The rise that abilities give when they are used up for another: a sure part, and a random bonus from the server.
#pragma once

#include "base/Value.h"

class TextField;

struct PromisedRise {
    explicit PromisedRise(const std::vector<Value>& materials);

    QString sureText() const { return QString("%1UP").arg(sure); }
    QString bonusText() const { return QString("+(ボーナス0～%1UP)").arg(bonus); }

    qint64 sure = 0;
    qint64 bonus = 0; // at most
};

void showWithYellowNumbers(TextField& field, const QString& text);
