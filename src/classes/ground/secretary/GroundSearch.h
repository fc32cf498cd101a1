// The search for clubs by league, formation and strategy, and for players by name. The form keeps its values while the
// results are shown.
#pragma once

#include "classes/common/host/SubScreen.h"
#include "classes/ground/secretary/GroundSearchResult.h"
#include "classes/ground/secretary/SecretaryPage.h"
#include "qn/ui/PullDownMenu.h"
#include "qn/ui/TabRow.h"

class GroundSearch : public SecretaryPage {
public:
    GroundSearch() : SecretaryPage("readTeamSearchInfo") {}

private:
    void build() override;
    void fillMenu(PullDownMenu& menu, const Value& options, Handler<int> onChoose);
    void closeMenus();
    void searchTeams();
    void searchPlayers();
    void search(const SearchMode& mode, const Value& args);

    Part<> _top{this, "top"};
    Part<TabRow> _leagues{this, "top.leagues"};
    Part<PullDownMenu> _formationMenu{this, "top.formationMenu"};
    Part<PullDownMenu> _strategyMenu{this, "top.strategyMenu"};
    Part<TextField> _playerNameTxt{this, "top.playerNameTxt"};
    Part<ButtonMotion> _searchTeamBtn{this, "top.searchTeamBtn"};
    Part<ButtonMotion> _searchPlayerBtn{this, "top.searchPlayerBtn"};
    SubScreen _hits{this};

    Value _galaxies;
    Value _formations;
    Value _strategies;
    int _galaxy = 0; // the index of the choice, as in the next two
    int _formation = 0;
    int _strategy = 0;
};
