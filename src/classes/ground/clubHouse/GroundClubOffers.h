// The buttons beside the member list. One leads to the club's partner; on a visit there are two more, to apply for a
// transfer to the club and to make or end a satellite contract with it.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/ground/clubHouse/GroundSatelight.h"

class GroundClubOffers : public Screen {
public:
    void init(const Value& club, bool isOwn);

private:
    void showPartner(const Value& club);
    void showContract(const Value& club);
    void onTapSatelightOfferBtn();

    Part<ButtonMotion> _transferBtn{this, "transferBtn"};
    Part<ButtonMotion> _satelightOfferBtn{this, "satelightOfferBtn"};
    Part<ButtonMotion> _satelightTeamMc{this, "satelightTeamMc"};

    SubScreen _satelight{this};
    Value _team;
    Value _tickets;
    std::optional<GroundSatelight::Mode> _contract; // none: it can be neither made nor ended
};
