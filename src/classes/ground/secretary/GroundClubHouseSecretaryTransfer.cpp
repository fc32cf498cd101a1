#include "classes/ground/secretary/GroundClubHouseSecretaryTransfer.h"

#include "classes/common/library/EnabledLook.h"
#include "classes/common/search/SearchTeam.h"
#include "classes/ground/clubHouse/TeamMove.h"

static const SymbolClass<GroundClubHouseSecretaryTransfer> symbol("GroundClubHouseSecretaryTransfer");

void GroundClubHouseSecretaryTransfer::build()
{
    _box->init("GroundClubHouseSecretaryInformation", {this, [this] { showEnabled(*_decideBtn, true); }});
    showTeams(reply());
    _decideBtn->onExecute({this, &GroundClubHouseSecretaryTransfer::onTapDecideBtn});
    _searchBtn->onExecute({this, &GroundClubHouseSecretaryTransfer::openSearch});
    showLevel(Top, "そう。。。それも人生の決断ね。応援するわ。こちらから、移籍したいチームを見つけてね。");
}

void GroundClubHouseSecretaryTransfer::showTeams(const Value& teams)
{
    _box->show(teams);
    _emptyMark->setVisible(_box->isEmpty());
    showEnabled(*_decideBtn, false);
}

// Hides the secretary in the room, because the dialog shows her too.
void GroundClubHouseSecretaryTransfer::openSearch()
{
    _dialog.show<SearchTeam>({.place = SubScreen::Dialog, .replaces = {secretary()}})
        .init({this, &GroundClubHouseSecretaryTransfer::onFindTeams}, _dialog.back());
}

void GroundClubHouseSecretaryTransfer::onFindTeams(const Value& teams)
{
    _dialog.close();
    showTeams(teams);
}

void GroundClubHouseSecretaryTransfer::onTapDecideBtn()
{
    if (const qint64 tid = _box->chosen()["team"]["tid"].integer())
        applyForTransfer(this, tid);
}
