#include "classes/cup/rays/CupRaysContent.h"

#include "classes/common/league/FixtureRow.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/OwnMark.h"
#include "classes/common/match/MatchViewer.h"
#include "classes/common/result/MatchResultView.h"

static const SymbolClass<CupRaysContent> symbol("CupRaysContent");

constexpr ResultMode cupResult{.command = "readRaysResult"};
constexpr double rowPitch = 161;

void CupRaysContent::init(RaysCup cup, Handler<> onReady)
{
    _cup = cup;
    _onReady = std::move(onReady);
    _resultListBtn->onExecute({this, &CupRaysContent::onTapResultListBtn});
    call("readRaysContents", _cup.args(), {this, &CupRaysContent::onSuccessRead});
}

void CupRaysContent::onSuccessRead(const Value& reply)
{
    _matches = reply["list"].packed();
    showEnabled(*_resultListBtn, std::ranges::any_of(_matches, isFinished));
    _box->init({.count = _matches.size(),
        .symbol = "CupRaysContentList",
        .pitch = rowPitch,
        .onFill = {this, &CupRaysContent::fillRow}});
    _onReady();
}

void CupRaysContent::fillRow(int i, Clip& row)
{
    showFixture(row, i + 1, match(i));
    showFixtureScore(row, match(i), _revealed.contains(i));
    const qint64 ownSide = match(i)["is_self"].integer();
    row.part("join1").setVisible(ownSide == 1);
    row.part("join2").setVisible(ownSide == 2);
    markOwn(row, ownSide == 1 || ownSide == 2);
    markOwnMovie(row.part("movieBtn"), ownSide == 1 || ownSide == 2);
    row.part<ButtonMotion>("resultBtn").onExecute({this, [=, this] { onTapResultBtn(i); }}, _box->tapLimit());
    row.part<ButtonMotion>("movieBtn").onExecute({this, [=, this] { onTapMovieBtn(i); }}, _box->tapLimit());
}

void CupRaysContent::revealScore(int i)
{
    _revealed.insert(i);
    if (const Clip* const row = _box->row(i))
        showFixtureScore(*row, match(i), true);
}

void CupRaysContent::onTapResultListBtn()
{
    for (int i = 0; i < _matches.size(); ++i) {
        if (isFinished(match(i)))
            revealScore(i);
    }
}

void CupRaysContent::onTapResultBtn(int i)
{
    _result.open<MatchResultView>({.place = SubScreen::Stage, .onShow = {this, [=, this] { revealScore(i); }}})
        .init(cupResult, _cup.args({{"mid", match(i)["mid"]}}), _result.ready(), _result.back());
}

void CupRaysContent::onTapMovieBtn(int i)
{
    watchMatch(Match::rays(match(i)["mid"].integer(), _cup.raysType), {this, [=, this] { revealScore(i); }});
}
