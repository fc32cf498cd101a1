// The transfer to another club: a choice of three, proposed by the server or found by a search, and the application.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/common/search/TeamChoice.h"
#include "classes/ground/secretary/SecretaryPage.h"

class GroundClubHouseSecretaryTransfer : public SecretaryPage {
public:
    GroundClubHouseSecretaryTransfer() : SecretaryPage("readTeamSearchBySecretary") {}

private:
    void build() override;
    void showTeams(const Value& teams);
    void openSearch();
    void onFindTeams(const Value& teams);
    void onTapDecideBtn();

    Part<TeamChoice> _box{this, "box"};
    Part<> _emptyMark{this, "emptyMark"};
    Part<ButtonMotion> _decideBtn{this, "decideBtn"};
    Part<ButtonMotion> _searchBtn{this, "searchBtn"};
    SubScreen _dialog{this};
};
