#include "classes/auto/AutoConfirm.h"

static const SymbolClass<AutoConfirm> symbol("AutoConfirm");

namespace {

constexpr struct {
    const char* button;
    int tickets;
    int practices;
} offers[] = {{"btn01", 1, 75}, {"btn02", 2, 200}, {"btn03", 3, 300}, {"btn04", 5, 600}};

constexpr int aroundNumber = 2; // letters before the number, and as many after it

} // namespace

void AutoConfirm::init(
    const PracticeType& type, const QStringList& kinds, Handler<> onReturn, const AutoRunHandlers& handlers)
{
    _type = type.id;
    _handlers = handlers;
    _card->show(type, kinds);
    _returnBtn->onExecute(std::move(onReturn));
    _timedBtn->onExecute({this, &AutoConfirm::startTimedRun});
    for (const auto& [button, tickets, practices] : offers)
        showOffer(part<ButtonMotion>(button), tickets, practices);
}

void AutoConfirm::showOffer(ButtonMotion& button, int tickets, int practices)
{
    button.part<TextField>("ticketText").setText(QString("%1枚").arg(tickets));
    TextField& countText = button.part<TextField>("countText");
    countText.setText(QString("練習%1回分").arg(practices));
    countText.setColor(Qt::yellow, aroundNumber, int(countText.text().size()) - aroundNumber);
    button.onExecute({this, [=, this] { runForTickets(tickets); }});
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
