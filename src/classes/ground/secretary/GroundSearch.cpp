#include "classes/ground/secretary/GroundSearch.h"

#include "classes/ground/secretary/GroundClubHouseSecretary.h"
#include "runtime/EnterKey.h"

static const SymbolClass<GroundSearch> symbol("GroundSearch");

const QStringList leagueLetters{"A", "B", "C", "D", "E", "F", "G"};

void GroundSearch::build()
{
    _galaxies = reply()["galaxy"].packed();
    _formations = reply()["formation"].packed();
    _strategies = reply()["strategy"].packed();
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
    search(SearchMode::clubs,
        {{"gid", _galaxies[_galaxy]["gid"]}, {"fid", _formations[_formation]["fid"]},
            {"sid", _strategies[_strategy]["sid"]}});
}

void GroundSearch::searchPlayers()
{
    search(SearchMode::players, {{"word", _playerNameTxt->text()}});
}

void GroundSearch::search(const SearchMode& mode, const Value& args)
{
    closeMenus();
    _hits
        .open({.replaces = {_top, secretary()}, .menu = GroundClubHouseSecretary::menu},
            create<GroundSearchResult>(mode.symbol))
        .init(mode, args, _hits.ready());
}
