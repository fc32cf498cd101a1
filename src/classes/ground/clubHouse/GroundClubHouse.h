// The club house of the user's own club or of a visited one: the member view, and the pages behind the tabs. The menu
// bar's ground button leaves it.
#pragma once

#include "classes/ground/clubHouse/GroundClubHouseMember.h"

class GroundClubHouse : public Screen {
public:
    void init(Handler<> onReady, Handler<> onFail);

private:
    void onReadyMember();
    void showFront();
    void onTapMemberBtn();
    void onTapTeamInfoBtn();
    void onTapTeamRecordBtn();
    void onTapSecretaryBtn();
    SubScreen::Options pageWith(const MenuLayout& menu);

    Part<GroundClubHouseMember> _member{this, "member"};
    SubScreen _page{this};
    Handler<> _onReady;
};
