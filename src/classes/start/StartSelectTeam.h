// The choice of a club, among three that the server proposes or a search has found. Its start button creates the player
// and the account.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/maker/MakerPreview.h"
#include "classes/common/search/TeamChoice.h"

class StartSelectTeam : public Screen {
public:
    struct Setup {
        DisplayObject* secretary = nullptr; // the host's; hidden while the search dialog shows her
        Handler<> onShown;                  // the first clubs are shown
        Handler<> onRemake;                 // back to the maker, for example when the server refuses the name
        Handler<> onMoveConference;         // the player exists, and the session has the new account
    };

    void init(Setup setup);

private:
    void read();
    void onSuccessRead(const Value& teams);
    void offerRetry();
    void showTeams(const Value& teams);
    void choose(const Value& team);

    void openSearch();
    void onFindTeams(const Value& teams);

    void createPlayer();
    void onSuccessCreate(const Value& reply);
    void storeAccount();
    void onFaultStore();
    void finish();

    Part<MakerPreview> _avatarBox{this, "avatarBox"};
    Part<TeamChoice> _box{this, "box"};
    Part<ButtonMotion> _startBtn{this, "startBtn"};
    Part<ButtonMotion> _searchTeamBtn{this, "searchTeamBtn"};
    Part<ButtonMotion> _returnBtn{this, "returnBtn"}; // from found clubs to proposed ones
    Part<ButtonMotion> _remakeBtn{this, "remakeBtn"};
    Part<> _failure{this, "failure"};
    Part<ButtonMotion> _retryBtn{this, "failure.retryBtn"};
    SubScreen _dialog{this};

    Setup _setup;
    int _storeAttempts = 0;
};
