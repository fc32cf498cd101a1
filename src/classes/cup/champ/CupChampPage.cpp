#include "classes/cup/champ/CupChampPage.h"

#include "classes/common/comparison/TeamComparison.h"
#include "classes/common/library/OwnMark.h"
#include "classes/common/library/QueuedPicture.h"
#include "classes/common/match/MatchViewer.h"
#include "classes/common/result/MatchResultView.h"

namespace {

constexpr ResultMode cupChampResult{.command = "readChampionsCupResult"};
constexpr ComparisonMode cupChampTeamComparison{
    .command = "readChampionsCupTeamCompareInfo", .showsPlace = false, .marksHomeAndAway = true};

bool isDecided(const Value& side)
{
    return side["team"].isRecord();
}

bool isOwn(const Value& match)
{
    return isOwnClub(match["team1"]["team"]["tid"]) || isOwnClub(match["team2"]["team"]["tid"]);
}

} // namespace

void CupChampPage::read(const Host& host, const QString& command, Value args)
{
    _host = host;
    call(command, args, {this, &CupChampPage::onSuccessRead});
}

void CupChampPage::onSuccessRead(const Value& reply)
{
    _host.onReady();
    _host.updateChampionsCupTime(reply["my_schedule"]);
    build(reply);
}

void CupChampPage::offerMatch(const Clip& clip, const QString& number, const Value& match, const Value& draw,
    const Handler<>& onSeen, TapLimit limit)
{
    const auto offer = [&](const char* kind, bool offered, const Handler<>& onTap) {
        ButtonMotion& button = clip.part<ButtonMotion>(kind + number + "Btn");
        button.setVisible(offered && isDrawn(draw));
        button.onExecute(onTap, limit);
    };
    const Match movie = Match::champions(match["mid"].integer());
    offer("result", isFinished(match), {this, [=, this] { openResult(match, onSeen); }});
    offer("movie", isFinished(match), {this, [=] { watchMatch(movie, onSeen); }});
    offer("data", !isFinished(match), {this, [=, this] { openComparison(match); }});
    markOwnMovie(clip.part("movie" + number + "Btn"), isOwn(draw));
}

void CupChampPage::openResult(const Value& match, const Handler<>& onSeen)
{
    _matchView.open<MatchResultView>({.place = SubScreen::Stage, .onShow = onSeen})
        .init(cupChampResult, {{"mid", match["mid"]}}, _matchView.ready(), _matchView.back());
}

void CupChampPage::openComparison(const Value& match)
{
    _matchView.open<TeamComparison>({.place = SubScreen::Stage})
        .init(cupChampTeamComparison, _matchView.ready(), _matchView.back(), match["team1"]["team"]["tid"],
            match["team2"]["team"]["tid"]);
}

QString partName(int part)
{
    return QChar('A' + part) + QString("パート");
}

bool isDrawn(const Value& match)
{
    return isDecided(match["team1"]) && isDecided(match["team2"]);
}

void CupChampPage::showSide(const Clip& clip, const QString& number, const Value& side, QSizeF emblemSize)
{
    const bool decided = isDecided(side);
    const bool ranked = decided && side["rank"].integer() != 0;
    clip.part<TextField>("name" + number + "Txt").setText(decided ? side["team"]["name"].text() : "未確定");
    clip.part<TextField>("rank" + number + "Txt").setText(ranked ? side["rank"].text() : "圏外");
    if (decided)
        _emblems.push_back(queueDataPicture(&clip.part("box" + number), side["emblem"]["filename"].text(), emblemSize));
    if (!_isLoading)
        loadEmblems();
}

void CupChampPage::loadEmblems()
{
    _isLoading = !_emblems.empty();
    if (_isLoading)
        loadInTurn(this, std::exchange(_emblems, {}), {.onCompleteAll = {this, &CupChampPage::loadEmblems}});
}
