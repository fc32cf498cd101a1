// A knock-out tie of two legs. Its aggregate and winner stay hidden until the user has seen both legs, or asks for
// them.
#pragma once

#include "classes/cup/champ/CupChampPage.h"

class CupChampTournament : public Clip {
public:
    void show(const Value& tie, CupChampPage& page, TapLimit limit = {});
    void reveal(); // as far as the tie has been played

private:
    void onSeen(int leg);
    void showAggregate();

    Part<TextField> _score1Txt{this, "score1Txt"};
    Part<TextField> _score2Txt{this, "score2Txt"};
    Part<> _hiddenMark{this, "hiddenMark"}; // shown while a score is hidden

    Value _tie;
    bool _seen[2] = {};
};

bool hasScore(const Value& tie); // at least of its first leg
