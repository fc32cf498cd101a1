// The change of the club's name: the user types a new one, and then confirms it.
#pragma once

#include "classes/ground/secretary/SecretaryPage.h"

class GroundClubHouseSecretaryChangeTeamName : public SecretaryPage {
public:
    GroundClubHouseSecretaryChangeTeamName() : SecretaryPage("readChangeTeamName") {}

private:
    void build() override;
    void showTop();
    void clearPlaceholder();
    void onTapChangeBtn();
    void onTapConfirmBtn();

    Part<TextField> _teamNameCurrentTxt{this, "top.teamNameCurrentTxt"};
    Part<TextField> _teamNameNewTxt{this, "top.teamNameNewTxt"};
    Part<ButtonMotion> _changeBtn{this, "top.changeBtn"};
    Part<TextField> _confirmTxt{this, "detail.teamNameNewTxt"};
    Part<ButtonMotion> _confirmBtn{this, "detail.changeBtn"};

    bool _showsPlaceholder = true;
};
