// The server's time of day, in the device's time zone. It runs while it is on the display and needs no code:
//
//     <use href="../Families/clock.svg#ServerClock" x="1040" y="44"/>
//
// To draw a clock differently, give a group game:class="ServerClock" and the two fields.
#pragma once

#include "runtime/Clip.h"
#include "runtime/TextField.h"

#include <optional>

class ServerClock : public Clip {
protected:
    void enterDisplay() override;
    void leaveDisplay() override;

private:
    void showTime();

    Part<TextField> _hourTxt{this, "hourTxt"};
    Part<TextField> _minTxt{this, "minTxt"};
    std::optional<qint64> _minuteShown; // since the Unix epoch
};
