// The transfer: the choice among three clubs that the server proposes or a search has found, and the application.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/search/TeamChoice.h"

class GroundClubHouseSecretaryTransfer : public Screen {
public:
    void init(Handler<> onReady, DisplayObject* secretary); // she can't stand in the room while she is in a dialog

private:
    void onSuccessRead(const Value& teams);
    void openDetail(const Value& team);
    void openSearch();
    void onFindTeams(const Value& teams);
    void onTapDecideBtn();

    Part<TeamChoice> _box{this, "box"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    Part<ButtonMotion> _searchBtn{this, "searchBtn"};
    SubScreen _dialog{this};

    Handler<> _onReady;
    Weak<DisplayObject> _secretary;
};
