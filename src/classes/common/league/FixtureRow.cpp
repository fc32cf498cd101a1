#include "classes/common/league/FixtureRow.h"

#include "base/MatchProgress.h"
#include "qn/util/DateUtil.h"
#include "runtime/TextField.h"
#include "social/SocialInfo.h"

namespace {

bool isDue(const Value& match)
{
    const QDateTime kickOff = DateUtil::getDate(match["date"].text());
    return kickOff.isValid() && kickOff.toMSecsSinceEpoch() < SocialInfo::instance().currentTime;
}

enum DelayFrame { UnderWay = 1, Awaited };
enum MovieFrame { OtherMatch = 1, OwnMatch };

void showOffers(const Clip& row, const Value& match, bool marksUnderWay)
{
    const bool finished = isFinished(match);
    const bool marked = !finished && marksUnderWay;
    const bool halfTime = marked && progressOf(match) == MatchProgress::HalfTime;
    const bool delayed = marked && !halfTime && isDue(match);
    row.part<>("resultBtn").setVisible(finished);
    const Value& movie = match["has_movie"];
    row.part<>("movieBtn").setVisible(finished && (movie.isNothing() || movie.truth()));
    row.part<>("dataBtn").setVisible(!finished && !halfTime && !delayed);
    row.part<>("halfMark").setVisible(halfTime);
    row.part<>("delayMark").setVisible(delayed);
    row.part<>("delayMark").gotoAndStop(progressOf(match) < MatchProgress::FirstHalf ? Awaited : UnderWay);
}

} // namespace

bool isFinished(const Value& match)
{
    return progressOf(match) == MatchProgress::Finished;
}

void showFixture(const Clip& row, int number, const Value& match, bool marksUnderWay)
{
    row.part<TextField>("numTxt").setText(QString("第%1試合").arg(number));
    row.part<TextField>("dateTxt").setText(DateUtil::getDHM(match["date"].text()));
    for (const auto& [index, side] : fixtureSides)
        row.part<TextField>(QString("nameTxt") + side).setText(match["teams"][index]["name"]);
    showOffers(row, match, marksUnderWay);
}

void showFixtureScore(const Clip& row, const Value& match, bool revealed)
{
    for (const auto& [index, side] : fixtureSides)
        row.part<TextField>(QString("goalTxt") + side).setText(revealed ? match["teams"][index]["goal"].text() : "-");
}

void markOwnMovie(Clip& movieBtn, bool isOwn)
{
    movieBtn.gotoAndStop(isOwn ? OwnMatch : OtherMatch);
}
