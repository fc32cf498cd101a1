#include "classes/event/EventVoteState.h"

static const SymbolClass<EventVoteState> symbol("EventVoteState");

constexpr qint64 drawPick = 0; // a win is picked by the winner's tid
constexpr int emptyFrame = 1;
constexpr int tickedFrame = 2;

void EventVoteState::init(const Value& round, Handler<> onCompleteVote)
{
    _onCompleteVote = std::move(onCompleteVote);
    _vote = {{"bid", round["bid"].integer()}};
    const Value schedule = round["schedule"].packed();
    EventMatchRow::showSchedule(this, _rows, schedule);
    for (int i = 0; i < _rows.size(); ++i) {
        const Value& match = schedule[i];
        armCheck(i, "checkH", match["team1"]["team"]["tid"].integer());
        armCheck(i, "checkD", drawPick);
        armCheck(i, "checkA", match["team2"]["team"]["tid"].integer());
        choose(i, "checkD", drawPick);
    }
    _voteBtn->onExecute({this, &EventVoteState::onTapVoteBtn});
}

// A check acts at once, so that a vote sent right after it includes its pick.
void EventVoteState::armCheck(int index, const char* check, qint64 pick)
{
    _rows[index]->part(check).on(Event::Tap, {this, [=, this] { choose(index, check, pick); }});
}

void EventVoteState::choose(int index, const char* check, qint64 pick)
{
    for (const QString name : {"checkH", "checkD", "checkA"})
        _rows[index]->part(name).gotoAndStop(name == check ? tickedFrame : emptyFrame);
    _vote.set(QString("result%1").arg(index + 1), pick);
}

void EventVoteState::onTapVoteBtn()
{
    callLoading("writeCalcioInfo", _vote, {this, [this] { tell("投票が完了しました。", _onCompleteVote); }});
}
