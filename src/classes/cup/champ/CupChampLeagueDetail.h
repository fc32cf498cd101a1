// The two meetings of two clubs of a group league. The home side of the first is on the left in both.
#pragma once

#include "classes/cup/champ/CupChampPage.h"

class CupChampLeagueDetail : public CupChampPage {
public:
    void init(const Value& first, const Value& second, Handler<> onReturn);

private:
    void showMeeting(const QString& number, const Value& meeting, const char* left, const char* right);
    void showGoals(const QString& number, bool visible);
    void onTapResultListBtn();

    Part<ButtonMotion> _resultListBtn{this, "resultListBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"};
};
