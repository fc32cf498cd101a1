#include "classes/cup/champ/CupChampLeagueDetail.h"

#include "classes/common/library/EnabledLook.h"
#include "qn/util/DateUtil.h"
#include "social/LeagueName.h"

static const SymbolClass<CupChampLeagueDetail> symbol("CupChampLeagueDetail");

namespace {

constexpr QSizeF emblemSize(104, 104);

QString goalsOf(const Value& meeting, const char* side)
{
    return isFinished(meeting) ? meeting[side]["goal"].text() : "?";
}

} // namespace

void CupChampLeagueDetail::init(const Value& first, const Value& second, Handler<> onReturn)
{
    for (const QString number : {"1", "2"}) {
        const Value& side = first["team" + number];
        const QString league = onConvertLeagueName(side["team"]["galaxy_id"].integer());
        showSide(*this, number, side, emblemSize);
        part<TextField>("league" + number + "Txt").setText(league + "所属");
    }
    showMeeting("1", first, "team1", "team2");
    showMeeting("2", second, "team2", "team1");
    const bool hasScore = isFinished(first) || isFinished(second);
    showEnabled(*_resultListBtn, hasScore);
    if (hasScore)
        _resultListBtn->onExecute({this, &CupChampLeagueDetail::onTapResultListBtn});
    _returnBtn->onExecute(std::move(onReturn));
}

void CupChampLeagueDetail::showMeeting(const QString& number, const Value& meeting, const char* left, const char* right)
{
    part<TextField>("date" + number + "Txt").setText(DateUtil::getDHM(meeting["date"].text()));
    part<TextField>("score" + number + "1Txt").setText(goalsOf(meeting, left));
    part<TextField>("score" + number + "2Txt").setText(goalsOf(meeting, right));
    showGoals(number, false);
    part("hiddenMark" + number).setVisible(isFinished(meeting));
    offerMatch(*this, number, meeting, meeting, {this, [=, this] { showGoals(number, true); }});
}

void CupChampLeagueDetail::showGoals(const QString& number, bool visible)
{
    part<TextField>("score" + number + "1Txt").setVisible(visible);
    part<TextField>("score" + number + "2Txt").setVisible(visible);
    part("hiddenMark" + number).setVisible(!visible);
}

void CupChampLeagueDetail::onTapResultListBtn()
{
    showGoals("1", true);
    showGoals("2", true);
}
