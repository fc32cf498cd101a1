// The board's records: four rankings of players, and the best eleven.
#include "classes/common/league/BestEleven.h"
#include "classes/common/league/LeaguePage.h"
#include "classes/common/library/ChosenMark.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"
#include "qn/util/Rates.h"

#include <algorithm>

namespace {

constexpr int mostRows = 20;
constexpr double rowPitch = 82;

struct Kind {
    const char* command;
    const char* button;
    const char* background; // the symbol behind the ranking; none for the best eleven
};

constexpr Kind kinds[] = {
    {"readGalaxyLeagueRankingPlayerGoal", "goalBtn", "LeagueBackGroundGoal"},
    {"readGalaxyLeagueRankingPlayerAssist", "assistBtn", "LeagueBackGroundAssist"},
    {"readGalaxyLeagueRankingPlayerBestDF", "bdfBtn", "LeagueBackGroundDF"},
    {"readGalaxyLeagueRankingPlayerBestGK", "bgkBtn", "LeagueBackGroundDF"},
    {"readGalaxyLeagueRankingPlayerBest11", "b11Btn", nullptr},
};

class LeagueRecord : public LeaguePage {
private:
    void start() override
    {
        for (const Kind& kind : kinds)
            part<ButtonMotion>(kind.button).onExecute({this, [this, &kind] { readKind(kind); }});
        showSection(_view.section);
        readKind(kinds[0]);
    }

    void readKind(const Kind& kind)
    {
        const Handler<const Value&> onSuccess(this, [this, &kind](const Value& reply) { onSuccessRead(kind, reply); });
        read(kind.command, onSuccess, {{"galaxy_id", _view.galaxy}});
    }

    void onSuccessRead(const Kind& kind, const Value& reply)
    {
        for (const Kind& other : kinds)
            markChosen(part(other.button), &other == &kind);
        _players = reply["players"].packed();
        _bkBox->removeChildren();
        if (kind.background)
            showRanking(kind);
        else
            showBest11(reply["mom"].text());
    }

    void showRanking(const Kind& kind)
    {
        _bkBox->addChild(create(kind.background));
        _box->init({.count = std::min(_players.size(), mostRows),
            .symbol = "LeagueRecordList",
            .pitch = rowPitch,
            .onFill = {this, &LeagueRecord::fillRow},
            .onLoad = {this, &LeagueRecord::loadEmblem}});
    }

    void fillRow(int i, Clip& row)
    {
        const Value& player = _players[i];
        markOwn(row, isOwnPlayer(player["name"].text(), player["emblem_filename"].text()));
        row.part<TextField>("nameTxt").setText(player["name"]);
        row.part<TextField>("countTxt").setText(player["game_count"]);
        row.part<TextField>("valTxt").setText(player["val"]);
        row.part<TextField>("rateTxt").setText(player["rate"]);
        row.part<TextField>("evalTxt").setText(shortAverageText(player["eval"].number(), 1, 1));
        showRank(row.find("rankBox"), player["rank"].integer());
    }

    void loadEmblem(int i, Clip& row, const Handler<>& next) { showEmblem(row.find("box"), _players[i], next); }

    void showBest11(const QString& mom)
    {
        _box->remove();
        const Ref<Clip> panel = create("LeagueRecordBest11");
        showBestEleven(*panel, _players, mom);
        _bkBox->addChild(panel);
    }

    Part<> _bkBox{this, "bkBox"};

    Value _players;
};

const SymbolClass<LeagueRecord> symbol("LeagueRecord");

} // namespace
