// The board of a penalty shoot-out: the last five kicks and all goals of both teams.
#pragma once

#include "classes/movie/model/MovieRecords.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

class PKScoreBoard : public Clip {
public:
    void showKicks(const ShootOutInfo& shootOut);

private:
    Parts<> _slots{this, "p"};
    Sides<Part<TextField>> _totals{{{this, "blue_txt"}, {this, "red_txt"}}};
};
