// What abilities give when they are fed to another: a sure rise, and a bonus that the server draws.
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
