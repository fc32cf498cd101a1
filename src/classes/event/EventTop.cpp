#include "classes/event/EventTop.h"

#include "classes/event/EventPastResult.h"
#include "classes/event/EventVote.h"

static const SymbolClass<EventTop> symbol("EventTop");

void EventTop::init(Handler<> onReady, Handler<> onReturn, Handler<> onMoveLeague)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(onReturn);
    _aLeagueBtn->onExecute(std::move(onMoveLeague));
    openCurrentRound(std::move(onReturn));
}

void EventTop::openCurrentRound(Handler<> onFault)
{
    _vote.open<EventVote>({.onShow = {this, &EventTop::onShowRound}})
        .init(_vote.ready(), {this, &EventTop::openPastResult}, {}, std::move(onFault));
}

void EventTop::openPastRound(const Value& bid)
{
    _vote.open<EventVote>({.onShow = {this, &EventTop::onShowRound}})
        .init(_vote.ready(), {this, &EventTop::openPastResult}, bid);
}

void EventTop::onShowRound()
{
    _pastResult.close();
    std::exchange(_onReady, {})();
}

void EventTop::openPastResult()
{
    _pastResult.open<EventPastResult>({.onShow = {this, [this] { _vote.close(); }}})
        .init(_pastResult.ready(), {this, [this] { openCurrentRound(); }}, {this, &EventTop::openPastRound});
}
