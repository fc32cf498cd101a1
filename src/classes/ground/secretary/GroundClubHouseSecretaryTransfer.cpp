#include "classes/ground/secretary/GroundClubHouseSecretaryTransfer.h"

#include "classes/common/search/SearchTeam.h"
#include "classes/ground/clubHouse/TeamMove.h"
#include "classes/ground/secretary/GroundClubHouseSecretaryInformation.h"
#include "social/SocialInfo.h"

static const SymbolClass<GroundClubHouseSecretaryTransfer> symbol("GroundClubHouseSecretaryTransfer");

void GroundClubHouseSecretaryTransfer::init(Handler<> onReady, DisplayObject* secretary)
{
    _onReady = std::move(onReady);
    _secretary = secretary;
    SocialInfo& info = SocialInfo::instance();
    info.amfService({this, &GroundClubHouseSecretaryTransfer::onSuccessRead}, {}, "DOZID.readTeamSearchBySecretary",
        {{"session_id", info.seid}});
}

void GroundClubHouseSecretaryTransfer::onSuccessRead(const Value& teams)
{
    _onReady();
    _box->init({this, &GroundClubHouseSecretaryTransfer::openDetail});
    _box->show(teams);
    _decideBtn->onExecute({this, &GroundClubHouseSecretaryTransfer::onTapDecideBtn});
    _searchBtn->onExecute({this, &GroundClubHouseSecretaryTransfer::openSearch});
}

void GroundClubHouseSecretaryTransfer::openDetail(const Value& team)
{
    _dialog.show<GroundClubHouseSecretaryInformation>({.place = SubScreen::Dialog}).init(team, _dialog.back());
}

void GroundClubHouseSecretaryTransfer::openSearch()
{
    _dialog.show<SearchTeam>({.place = SubScreen::Dialog, .replaces = {_secretary.get()}})
        .init({this, &GroundClubHouseSecretaryTransfer::onFindTeams}, _dialog.back());
}

void GroundClubHouseSecretaryTransfer::onFindTeams(const Value& teams)
{
    _dialog.close();
    _box->show(teams);
}

void GroundClubHouseSecretaryTransfer::onTapDecideBtn()
{
    if (const qint64 tid = _box->chosen()["team"]["tid"].integer())
        applyForTransfer(this, tid);
}
