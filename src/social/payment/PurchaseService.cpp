#include "social/payment/PurchaseService.h"

#include "runtime/Clock.h"
#include "social/DeviceNotes.h"
#include "social/Screen.h"
#include "social/SocialInfo.h"

namespace {

constexpr Seconds pauseBeforeRetry = 2s;
const QString lastBuyer = "buyer";

PurchaseService::Balance balanceIn(const Value& reply)
{
    const Value& money = reply["money"];
    return money.isNumeric() ? PurchaseService::Balance(money.integer()) : std::nullopt;
}

} // namespace

void PurchaseService::noteBuyer()
{
    setDeviceNote(lastBuyer, accountMark());
}

// A purchase without a noted buyer belongs to the account that has bought last.
bool PurchaseService::isOfAnother(const QString& purchase)
{
    const QString subject = lastBuyer + purchase;
    if (deviceNote(subject).isNothing())
        setDeviceNote(subject, deviceNote(lastBuyer));
    const QString buyer = deviceNote(subject).text();
    return !buyer.isEmpty() && buyer != accountMark();
}

// Sends the receipts one after another. One that fails must not block the others: each has been paid for.
void PurchaseService::sendReceipt(Crediting crediting)
{
    if (crediting.open.empty())
        return conclude(crediting);
    if (isOfAnother(crediting.open.front().name))
        return sendNextReceipt(crediting);
    ++crediting.attempts;
    SocialInfo& info = SocialInfo::instance();
    Value args = crediting.open.front().proof;
    args.set("session_id", info.seid);
    info.amfService({this, [=, this](const Value& reply) { onSuccessSendReceipt(crediting, reply); }},
        {this, [this] { _wasFault = true; }}, _command, args, {this, [=, this] { onEndSendReceipt(crediting); }},
        CallMode::NoIndicator);
}

void PurchaseService::onSuccessSendReceipt(Crediting crediting, const Value& reply)
{
    const QString identifier = crediting.open.front().identifier;
    setDeviceNote(lastBuyer + crediting.open.front().name, {});
    if (identifier == crediting.bought)
        crediting.credited = true;
    if (const Balance money = balanceIn(reply))
        crediting.money = money;
    const Handler<> next{this, [=, this] { sendNextReceipt(crediting); }};
    close(identifier, next, next);
}

void PurchaseService::onEndSendReceipt(const Crediting& crediting)
{
    if (std::exchange(_wasFault, false) && crediting.attempts < _attempts)
        after(pauseBeforeRetry, {this, [=, this] { sendReceipt(crediting); }});
    else
        sendNextReceipt(crediting);
}

void PurchaseService::sendNextReceipt(Crediting crediting)
{
    crediting.open.pop_front();
    crediting.attempts = 0;
    sendReceipt(std::move(crediting));
}

void PurchaseService::conclude(const Crediting& crediting)
{
    if (!crediting.credited)
        crediting.onFault(crediting.money);
    else if (crediting.money)
        crediting.onSuccess(crediting.money);
    else
        readBalance(crediting.onSuccess);
}

void PurchaseService::readBalance(const Handler<Balance>& onEnd)
{
    const auto onRead = [=, this](const Value& reply) {
        const Balance money = balanceIn(reply["player"]);
        if (money)
            onBalance(*money);
        onEnd(money);
    };
    call("readGoodsQNList", {}, {this, onRead}, {this, [=] { onEnd({}); }});
}

void PurchaseService::refreshBalance()
{
    if (onBalance)
        readBalance({});
}
