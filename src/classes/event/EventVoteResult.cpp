#include "classes/event/EventVoteResult.h"

#include <algorithm>

static const SymbolClass<EventVoteResult> symbol("EventVoteResult");

namespace {

enum Outcome { HomeWin = 1, AwayWin = 2, Draw = 3 }; // the frames of `forecast`
enum Verdict { Undecided = 1, Hit = 2, Miss = 3 };   // of `currentResult`

std::optional<Outcome> forecastOf(const Value& match, const Value& pick)
{
    if (pick.isNothing() || pick.text().isEmpty())
        return {};
    if (pick.integer() == match["team1"]["team"]["tid"].integer())
        return HomeWin;
    return pick.integer() == match["team2"]["team"]["tid"].integer() ? AwayWin : Draw;
}

Outcome outcomeOf(const Value& match)
{
    const qint64 home = match["team1"]["result"]["goal"].integer();
    const qint64 away = match["team2"]["result"]["goal"].integer();
    return home == away ? Draw : home > away ? HomeWin : AwayWin;
}

void showVerdict(const EventMatchRow& row, const Value& match, const Value& pick)
{
    const std::optional<Outcome> forecast = forecastOf(match, pick);
    const bool isOver = match["is_end"].integer() != 0;
    row.part("forecast").setVisible(forecast.has_value());
    row.part("forecast").gotoAndStop(forecast.value_or(Draw));
    row.part("currentResult").gotoAndStop(!isOver ? Undecided : forecast == outcomeOf(match) ? Hit : Miss);
    row.rateMeter->setVisible(!isOver);
}

} // namespace

void EventVoteResult::init(const Value& round)
{
    const Value schedule = round["schedule"].packed();
    EventMatchRow::showSchedule(this, _rows, schedule);
    for (int i = 0; i < _rows.size(); ++i)
        showVerdict(*_rows[i], schedule[i], round["user"][QString("result%1").arg(i + 1)]);
    _meterKey->setVisible(
        std::ranges::any_of(_rows, [](const auto& row) { return row->visible() && row->rateMeter->visible(); }));
}
