// The board's table. Its reply determines league and section of the other pages. A tap on a row visits the club.
#include "classes/common/host/ClubVisit.h"
#include "classes/common/league/LeaguePage.h"
#include "classes/common/library/LibraryPicture.h"
#include "classes/common/library/OwnMark.h"

namespace {

constexpr double rowPitch = 82;

constexpr std::pair<const char*, const char*> columns[] = {
    {"nameTxt", "name"},
    {"winPointTxt", "win_point"},
    {"winTxt", "win"},
    {"drawTxt", "draw"},
    {"lostTxt", "lost"},
    {"goalTxt", "goal"},
    {"goaledTxt", "goaled"},
};

class LeagueRank : public LeaguePage {
private:
    void start() override
    {
        Value args = Value::record();
        if (_view.galaxy > 0)
            args.set("galaxy_id", _view.galaxy);
        read("readGalaxyLeagueRanking", {this, &LeagueRank::onSuccessRead}, args);
    }

    void onSuccessRead(const Value& reply)
    {
        _view.galaxy = reply["galaxy_id"].integer();
        _view.section = std::max(1, int(reply["section_id"].integer()));
        _teams = reply["teams"].packed();
        showSection(_view.section);
        _box->init({.count = _teams.size(),
            .symbol = "LeagueRankList",
            .pitch = rowPitch,
            .onFill = {this, &LeagueRank::fillRow},
            .onLoad = {this, &LeagueRank::loadEmblem},
            .onTap = {this, &LeagueRank::onTapTeam}});
        for (int i = 0; i < _teams.size(); ++i) {
            if (isOwnClub(_teams[i]["tid"]))
                _box->center(i);
        }
    }

    void fillRow(int i, Clip& row)
    {
        const Value& team = _teams[i];
        markOwn(row, isOwnClub(team["tid"]));
        for (const auto& [field, key] : columns)
            row.part<TextField>(field).setText(team[key]);
        const Value& difference = team["getlost"];
        row.part<TextField>("getlostTxt").setText((difference.integer() > 0 ? "+" : "") + difference.text());
        showRank(row.find("rankBox"), team["rank"].integer());
    }

    void loadEmblem(int i, Clip& row, const Handler<>& next) { showEmblem(row.find("box"), _teams[i], next); }

    void onTapTeam(int i) { visitClub(_teams[i]["tid"].integer()); }

    Value _teams;
};

const SymbolClass<LeagueRank> symbol("LeagueRank");

} // namespace
