#include "classes/ground/clubHouse/GroundClubOffers.h"

#include "classes/common/host/ClubVisit.h"
#include "classes/ground/clubHouse/TeamMove.h"

static const SymbolClass<GroundClubOffers> symbol("GroundClubOffers");

namespace {

enum OfferFrame { CanOffer = 1, IsOurs = 2, NoOffer = 3 };

bool exists(const Value& partner)
{
    return partner["tid"].integer() > 0;
}

} // namespace

void GroundClubOffers::init(const Value& club, bool isOwn)
{
    _team = club["team"];
    _tickets = club["team_ticket"];
    showPartner(club);
    showContract(club);
    _transferBtn->setVisible(!isOwn);
    _satelightOfferBtn->setVisible(!isOwn);
    _transferBtn->onExecute({this, [this] { applyForTransfer(this, _team["tid"].integer()); }});
    _satelightOfferBtn->onExecute({this, &GroundClubOffers::onTapSatelightOfferBtn});
}

// A club with both a satellite and a top team shows its satellite.
void GroundClubOffers::showPartner(const Value& club)
{
    const bool hasSatellite = exists(club["satellite_team"]);
    const Value& partner = club[hasSatellite ? "satellite_team" : "top_team"];
    _satelightTeamMc->setVisible(exists(partner));
    _satelightTeamMc->txt->setText((hasSatellite ? "サテライトチーム：" : "トップチーム：") + partner["name"].text());
    _satelightTeamMc->onExecute({this, [tid = partner["tid"].integer()] { visitClub(tid); }});
}

void GroundClubOffers::showContract(const Value& club)
{
    const Value& top = club["top_team"];
    const bool hasSatellite = exists(club["satellite_team"]);
    const bool isOurs = exists(top) && top["tid"].integer() == club["my_tid"].integer();
    const bool isFree = !exists(top) && !hasSatellite && _team["captain_iid"].integer() <= 0;
    _satelightOfferBtn->gotoAndStop(isOurs ? IsOurs : isFree ? CanOffer : NoOffer);
    if (isFree)
        _contract = GroundSatelight::Make;
    else if (isOurs && !hasSatellite)
        _contract = GroundSatelight::End;
    _satelightOfferBtn->setTouchable(_contract.has_value());
}

void GroundClubOffers::onTapSatelightOfferBtn()
{
    const Value& ticket = _tickets[_contract == GroundSatelight::Make ? 0 : 1];
    GroundSatelight& dialog = _satelight.show<GroundSatelight>({.place = SubScreen::Dialog});
    dialog.init(*_contract, ticket["count"].integer(), _team["tid"].integer(), _team["name"].text(), _satelight.back());
}
