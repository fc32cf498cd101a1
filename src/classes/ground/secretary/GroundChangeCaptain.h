// The page on which the user makes a member the club's captain, for a ticket. Then the ground scene restarts.
#pragma once

#include "classes/common/player/PlayerPager.h"
#include "classes/ground/secretary/SecretaryPage.h"

class GroundChangeCaptain : public SecretaryPage {
public:
    GroundChangeCaptain() : SecretaryPage("readChangeTeamCaptain") {}

private:
    void build() override;
    void onTapPlayer(const Value& player);
    void sendChange();
    void onSuccessChange();

    const Ref<PlayerPager> _pager = make<PlayerPager>(&part("list"));

    Value _chosen;
};
