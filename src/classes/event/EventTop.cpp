#include "classes/event/EventTop.h"

#include "classes/event/EventPastResult.h"
#include "classes/event/EventVote.h"

static const SymbolClass<EventTop> symbol("EventTop");

enum SecretaryFrame { Welcomes = 1, Regrets };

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
    _page.open<EventVote>({.onShow = {this, &EventTop::onShowCurrentRound}})
        .init(_page.ready(), {this, &EventTop::openPastResult}, {}, std::move(onFault));
}

void EventTop::openPastRound(const Value& bid)
{
    _page.open<EventVote>().init(_page.ready(), {this, &EventTop::openPastResult}, bid);
}

void EventTop::onShowCurrentRound()
{
    showWayHome(false);
    _secretary->gotoAndStop(Welcomes);
    std::exchange(_onReady, {})();
}

void EventTop::openPastResult()
{
    _page.open<EventPastResult>({.onShow = {this, [this] { showWayHome(true); }}})
        .init(_page.ready(), {this, [this] { openCurrentRound(); }}, {this, &EventTop::openPastRound},
            {this, [this] { _secretary->gotoAndStop(Regrets); }});
}

// The list of past rounds has its own return button in the usual place, so the button that leads home is shown
// elsewhere.
void EventTop::showWayHome(bool isPast)
{
    _returnBtn->setVisible(!isPast);
    _homeBtn->setVisible(isPast);
}
