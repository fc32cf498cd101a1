// The card of a type of practice: its name, its coach, and the kinds that it trains.
//
//     _card->show(type, kindsOf(type, reply));
#pragma once

#include "classes/common/practice/PracticeKinds.h"
#include "runtime/Clip.h"

class PracticeTypeCard : public Clip {
public:
    void show(const PracticeType& type, const QStringList& kinds);

private:
    void showKinds(const QStringList& kinds);

    Part<> _face{this, "face"}; // a frame for each type
    Part<> _coachBox{this, "coachBox"};
    Part<> _flagBox{this, "flagBox"};
    Part<> _iconBox{this, "iconBox"};
};

void showCoach(Container* holder, const PracticeType& type, QSizeF box); // centred, and reduced to the box
