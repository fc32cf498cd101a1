#include "classes/game/GameGameList.h"

#include "base/MatchProgress.h"
#include "classes/game/GameLeague.h"
#include "info/LeagueInformation.h"
#include "qn/util/DateUtil.h"

static const SymbolClass<GameGameList> symbol("GameGameList");

namespace {

constexpr double rowPitch = 106;

constexpr std::pair<const char*, const char*> marks[]
    = {{"win", "GameGameListWin"}, {"lost", "GameGameListLost"}, {"draw", "GameGameListDraw"}};

QString headlineOf(int number, const Value& game)
{
    return QString("第%1試合（第%2節） %3 （%4）")
        .arg(QString::number(number), game["section_id"].text(), DateUtil::getDHM(game["date"].text()),
            game["is_home"].integer() == 1 ? "ホーム戦" : "アウェイ戦");
}

} // namespace

void GameGameList::init(Handler<> onReady, Handler<> onReturn, qint64 galaxyId)
{
    _onReady = std::move(onReady);
    _galaxyId = galaxyId;
    _titleTxt->setText(leagueWithGroup(galaxyId));
    _closeBtn->onExecute(onReturn);

    call("readGalaxyToday", {}, {this, &GameGameList::onSuccessRead}, std::move(onReturn));
}

void GameGameList::onSuccessRead(const Value& reply)
{
    _games = reply.packed();
    _box->init({.count = _games.size(),
        .symbol = "GameGameListList",
        .pitch = rowPitch,
        .onFill = {this, &GameGameList::fillRow}});
    _onReady();
}

void GameGameList::fillRow(int i, Clip& row)
{
    row.part<TextField>("numTxt").setText(headlineOf(i + 1, game(i)));
    row.part<TextField>("nameTxt").setText(game(i)["vs_team"]["name"]);
    row.part<TextField>("scoreTxt").setText({});

    const auto offer = [&](const char* name, bool offered, const Handler<>& onTap) {
        ButtonMotion& button = row.part<ButtonMotion>(name);
        button.setVisible(offered);
        button.onExecute(onTap);
    };
    const bool finished = progressOf(game(i)) == MatchProgress::Finished;
    offer("dataBtn", !finished, {this, [=, this] { onTapDataBtn(i); }});
    offer("resultBtn", finished, {this, [=, this] { onTapResultBtn(i); }});
    offer("movieBtn", finished && game(i)["has_movie"].truth(), {this, [=, this] { onTapMovieBtn(i); }});
}

void GameGameList::revealScore(int i)
{
    const Clip& row = *_box->row(i);
    const Value& score = game(i)["score"];
    row.part<TextField>("scoreTxt").setText(score[0].text() + '-' + score[1].text());
    Clip& markBox = row.part("markBox");
    for (const auto& [outcome, mark] : marks) {
        if (markBox.childCount() == 0 && game(i)[outcome].truth())
            markBox.addChild(create(mark));
    }
}

void GameGameList::onTapDataBtn(int i)
{
    const qint64 mytid = LeagueInformation::instance().mytid;
    _matchView.open<TeamComparison>({.place = SubScreen::Stage})
        .init(gameTeamComparison, _matchView.ready(), _matchView.back(), mytid, game(i)["vs_team"]["tid"]);
}

void GameGameList::onTapResultBtn(int i)
{
    _matchView.open<MatchResultView>({.place = SubScreen::Stage, .onShow = {this, [=, this] { revealScore(i); }}})
        .init(gameResult, {{"mid", game(i)["mid"]}}, _matchView.ready(), _matchView.back());
}

void GameGameList::onTapMovieBtn(int i)
{
    watchMatch(Match::league(_galaxyId, game(i)["mid"].integer()), {this, [=, this] { revealScore(i); }});
}
