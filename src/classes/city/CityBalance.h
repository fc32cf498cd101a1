// The plate that shows the user's money or tickets.
//
//     <use game:part="balance" href="town_widgets.svg#CityBalance" x="128" y="52"/>
//
//     _balance->show(reply["player"]["money"].integer());
//     _balance->show(tickets, "枚");
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

class CityBalance : public Clip {
public:
    void show(qint64 amount, const QString& unit = "QN$");

private:
    Part<TextField> _moneyTxt{this, "moneyTxt"};
};
