#include "classes/ground/secretary/GroundSearch.h"

#include "classes/ground/secretary/GroundClubHouseSecretary.h"
#include "classes/ground/secretary/GroundSearchResult.h"
#include "runtime/EnterKey.h"

static const SymbolClass<GroundSearch> symbol("GroundSearch");

namespace {

const QStringList leagueLetters{"A", "B", "C", "D", "E", "F", "G"};

// It may have come as a record.
Value asList(const Value& items)
{
    Value list = Value::list();
    for (const Value& item : items)
        list.append(item);
    return list;
}

} // namespace

void GroundSearch::build()
{
    _galaxies = asList(reply()["galaxy"]);
    _formations = asList(reply()["formation"]);
    _strategies = asList(reply()["strategy"]);
    _leagues->setCaptions(leagueLetters.mid(0, _galaxies.size()));
    _leagues->init({this, [this](int i) { _galaxy = i; }});
    fillMenu(*_formationMenu, _formations, {this, [this](int i) { _formation = i; }});
    fillMenu(*_strategyMenu, _strategies, {this, [this](int i) { _strategy = i; }});
    _playerNameTxt->setText({});
    _searchTeamBtn->onExecute({this, &GroundSearch::searchTeams});
    _searchPlayerBtn->onExecute({this, &GroundSearch::searchPlayers});
    onEnter(_playerNameTxt, {this, &GroundSearch::searchPlayers});
    showLevel(Top, "ここでは、チームや選手を探すことができます。");
}

void GroundSearch::fillMenu(PullDownMenu& menu, const Value& options, Handler<int> onChoose)
{
    QStringList names;
    for (const Value& option : options)
        names += option["name"].text();
    menu.init({.row = "GroundPullDownMenuList",
        .panel = "GroundPullDownMenuMenu",
        .labels = names,
        .onOpen = {this, &GroundSearch::closeMenus},
        .onChoose = std::move(onChoose)});
}

void GroundSearch::closeMenus()
{
    _formationMenu->close();
    _strategyMenu->close();
}

void GroundSearch::searchTeams()
{
    closeMenus();
    _hits.open<GroundSearchTeamResult>(inPlaceOfForm())
        .init(_hits.ready(), _galaxies[_galaxy]["gid"], _formations[_formation]["fid"], _strategies[_strategy]["sid"]);
}

void GroundSearch::searchPlayers()
{
    closeMenus();
    _hits.open<GroundSearchPlayerResult>(inPlaceOfForm()).init(_hits.ready(), _playerNameTxt->text());
}

SubScreen::Options GroundSearch::inPlaceOfForm()
{
    return {.replaces = {_top, secretary()}, .menu = GroundClubHouseSecretary::menu};
}
