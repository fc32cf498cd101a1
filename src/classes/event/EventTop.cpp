#include "classes/event/EventTop.h"

#include "classes/event/EventPastResult.h"
#include "classes/event/EventVote.h"

static const SymbolClass<EventTop> symbol("EventTop");

void EventTop::init(Handler<> onReady, Handler<> onReturn, Handler<> onMoveLeague)
{
    _onReady = std::move(onReady);
    _returnBtn->onExecute(onReturn);
    _homeBtn->onExecute(onReturn);
    _aLeagueBtn->onExecute(std::move(onMoveLeague));
    openCurrentRound(std::move(onReturn));
}

void EventTop::openCurrentRound(Handler<> onFault)
{
    _vote.open<EventVote>({.onShow = {this, &EventTop::onShowCurrentRound}})
        .init(_vote.ready(), {this, &EventTop::openPastResult}, {}, std::move(onFault));
}

void EventTop::openPastRound(const Value& bid)
{
    _vote.open<EventVote>({.onShow = {this, [this] { _pastResult.close(); }}})
        .init(_vote.ready(), {this, &EventTop::openPastResult}, bid);
}

void EventTop::onShowCurrentRound()
{
    _pastResult.close();
    showWayHome(false);
    std::exchange(_onReady, {})();
}

void EventTop::openPastResult()
{
    _pastResult.open<EventPastResult>({.onShow = {this, &EventTop::onShowPastResult}})
        .init(_pastResult.ready(), {this, [this] { openCurrentRound(); }}, {this, &EventTop::openPastRound});
}

void EventTop::onShowPastResult()
{
    _vote.close();
    showWayHome(true);
}

// The past rounds have a way back of their own; the way home then stands beside it.
void EventTop::showWayHome(bool isPast)
{
    _returnBtn->setVisible(!isPast);
    _homeBtn->setVisible(isPast);
}
