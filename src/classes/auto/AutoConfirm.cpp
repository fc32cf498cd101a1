#include "classes/auto/AutoConfirm.h"

#include "runtime/Clock.h"

static const SymbolClass<AutoConfirm> symbol("AutoConfirm");

namespace {

constexpr struct {
    const char* button;
    int tickets;
    int practices;
} offers[] = {{"btn01", 1, 75}, {"btn02", 2, 200}, {"btn03", 3, 300}, {"btn04", 5, 600}};

constexpr int aroundNumber = 2; // letters
constexpr Seconds doubleTap = 0.4s;

} // namespace

void AutoConfirm::init(
    const PracticeType& type, const QStringList& kinds, Handler<> onReturn, const AutoRunHandlers& handlers)
{
    _type = type.id;
    _handlers = handlers;
    _card->show(type, kinds);
    _returnBtn->onExecute(std::move(onReturn));
    for (const auto& [button, tickets, practices] : offers)
        showOffer(part<ButtonMotion>(button), tickets, practices);
    after(doubleTap, {this, &AutoConfirm::armOffers});
}

// They lie where the coach was tapped, and spend without a question: a tap too many must not reach them.
void AutoConfirm::armOffers()
{
    _timedBtn->onExecute({this, &AutoConfirm::startTimedRun});
    for (const auto& offer : offers)
        part<ButtonMotion>(offer.button).onExecute({this, [=, this] { runForTickets(offer.tickets); }});
}

void AutoConfirm::showOffer(ButtonMotion& button, int tickets, int practices)
{
    button.part<TextField>("ticketText").setText(QString("%1枚").arg(tickets));
    TextField& countText = button.part<TextField>("countText");
    countText.setText(QString("練習%1回分").arg(practices));
    countText.setColor(Qt::yellow, aroundNumber, int(countText.text().size()) - aroundNumber);
}

void AutoConfirm::startTimedRun()
{
    callLoading("writeRegistAutoPractice", {{"type", _type}},
        {this, [this] { tell("自動育成を開始しました。", _handlers.onStarted); }});
}

void AutoConfirm::runForTickets(int tickets)
{
    callLoading("writeExecTicketPractice", {{"type", _type}, {"ticket_count", tickets}},
        {this, &AutoConfirm::onSuccessTickets}, _handlers.onTicketFault);
}

void AutoConfirm::onSuccessTickets(const Value& result)
{
    tell("自動育成が完了しました。", {this, [=, this] { _handlers.onTicketResult(result); }});
}
