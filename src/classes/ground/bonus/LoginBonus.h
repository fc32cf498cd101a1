// The login bonus: a calendar with a stamp for each day of play, over which today's bonuses pop up.
#pragma once

#include "chara/ChatterCharacter.h"
#include "qn/util/LoadChain.h"
#include "social/Screen.h"

class LoginBonus : public Screen {
public:
    // Call this when the screen is on the display: before that, the secretary can't speak.
    void init(const Value& bonuses, qint64 loginCount, const Value& bonusTable, Handler<> onReturn);

private:
    void makeDays(qint64 loginCount);
    void markSpecialDay(const Value& entry);
    void makePopUp(const Value& bonus);
    void showPopUps();
    void closePopUp(Clip* popUp);
    void showWhatIsLeft();

    Part<> _calendar{this, "calendar"};
    Part<> _veil{this, "veil"}; // behind the pop-ups
    Part<ChatterCharacter> _secretary{this, "secretary"};
    Part<TextField> _countTxt{this, "countTxt"};
    Part<ButtonMotion> _startBtn{this, "startBtn"};

    std::vector<Ref<Clip>> _days;
    std::vector<Ref<Clip>> _popUps;       // those that are not closed yet
    std::vector<PictureToLoad> _pictures; // to be loaded, the special days' first
};
