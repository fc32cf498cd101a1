// The board's fixtures: the matches of one section. A score stays hidden until the user asks for it.
#include "classes/common/host/ClubVisit.h"
#include "classes/common/host/SubScreen.h"
#include "classes/common/league/FixtureRow.h"
#include "classes/common/league/LeaguePage.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/OwnMark.h"

#include <set>

namespace {

constexpr int firstSection = 1;
constexpr int lastSection = 19;
constexpr double rowPitch = 161;

class LeagueContents : public LeaguePage {
private:
    void start() override
    {
        _preResultBtn->onExecute({this, [this] { readSection(_section - 1); }});
        _nextResultBtn->onExecute({this, [this] { readSection(_section + 1); }});
        _resultListBtn->onExecute({this, &LeagueContents::onTapResultListBtn});
        readSection(_view.section);
    }

    void readSection(int section)
    {
        const Handler<const Value&> onSuccess(this, [=, this](const Value& reply) { onSuccessRead(section, reply); });
        read("readGalaxyLeagueContents", onSuccess, {{"galaxy_id", _view.galaxy}, {"section_id", section}});
    }

    void onSuccessRead(int section, const Value& reply)
    {
        _section = section;
        _matches = reply["list"].packed();
        _revealed.clear();
        showEnabled(*_resultListBtn, std::ranges::any_of(_matches, isFinished));
        _preResultBtn->setVisible(section > firstSection);
        _nextResultBtn->setVisible(section < lastSection);
        _titleTxt->setText(QString("第%1節").arg(section));
        showSection(section);
        _box->init({.count = _matches.size(),
            .symbol = "LeagueContentList",
            .pitch = rowPitch,
            .onFill = {this, &LeagueContents::fillRow},
            .onLoad = {this, &LeagueContents::loadEmblems}});
    }

    void fillRow(int i, Clip& row)
    {
        showFixture(row, i + 1, match(i), _view.mode.marksMatchesUnderWay);
        const bool isOwn
            = std::ranges::any_of(match(i)["teams"], isOwnClub, [](const Value& team) { return team["tid"]; });
        markOwn(row, isOwn);
        markOwnMovie(row.part("movieBtn"), isOwn);
        for (const auto& [index, side] : fixtureSides) {
            const Handler<> visit(this, [tid = match(i)["teams"][index]["tid"].integer()] { visitClub(tid); });
            row.part<ButtonMotion>(QString("box") + side).onExecute(visit, _box->tapLimit());
        }
        row.part<ButtonMotion>("resultBtn").onExecute({this, [=, this] { onTapResultBtn(i); }}, _box->tapLimit());
        row.part<ButtonMotion>("dataBtn").onExecute({this, [=, this] { onTapDataBtn(i); }}, _box->tapLimit());
        row.part<ButtonMotion>("movieBtn").onExecute({this, [=, this] { onTapMovieBtn(i); }}, _box->tapLimit());
        showFixtureScore(row, match(i), _revealed.contains(i));
    }

    void loadEmblems(int i, Clip& row, const Handler<>& next)
    {
        const Value& teams = match(i)["teams"];
        Clip* const awayBox = row.find("boxAway.box");
        showEmblem(row.find("boxHome.box"), teams[0], {awayBox, [=] { showEmblem(awayBox, teams[1], next); }});
    }

    void revealScore(int i)
    {
        _revealed.insert(i);
        if (Clip* const row = _box->row(i))
            showFixtureScore(*row, match(i), true);
    }

    void onTapResultListBtn()
    {
        for (int i = 0; i < _matches.size(); ++i) {
            if (isFinished(match(i)))
                revealScore(i);
        }
    }

    void onTapResultBtn(int i)
    {
        _matchView.open<MatchResultView>({.place = SubScreen::Stage, .onShow = {this, [=, this] { revealScore(i); }}})
            .init(_view.mode.result, {{"mid", match(i)["mid"]}}, _matchView.ready(), _matchView.back());
    }

    void onTapDataBtn(int i)
    {
        const Value& teams = match(i)["teams"];
        _matchView.open<TeamComparison>({.place = SubScreen::Stage})
            .init(_view.mode.comparison, _matchView.ready(), _matchView.back(), teams[0]["tid"], teams[1]["tid"]);
    }

    void onTapMovieBtn(int i)
    {
        const Handler<> onSeen(this, [=, this] { revealScore(i); });
        watchMatch(Match::league(_view.galaxy, match(i)["mid"].integer()), onSeen, _view.mode.movieQuestion);
    }

    const Value& match(int i) const { return _matches[i]; }

    Part<TextField> _titleTxt{this, "titleTxt"};
    Part<ButtonMotion> _preResultBtn{this, "preResultBtn"};
    Part<ButtonMotion> _nextResultBtn{this, "nextResultBtn"};
    Part<ButtonMotion> _resultListBtn{this, "resultListBtn"};

    SubScreen _matchView{this};
    int _section = 1; // the section shown
    Value _matches;
    std::set<int> _revealed; // the matches whose scores are shown
};

const SymbolClass<LeagueContents> symbol("LeagueContents");

} // namespace
