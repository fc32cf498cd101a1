#include "social/payment/PurchaseService.h"

#include "runtime/Clock.h"
#include "social/DeviceNotes.h"
#include "social/Screen.h"
#include "social/SocialInfo.h"

namespace {

constexpr Seconds pauseBeforeRetry = 2s;
const QString lastBuyer = "buyer";

// The balance before it, or true when it is known to be paid.
QString refillNote()
{
    return "refill" + accountMark();
}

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

// What nobody is noted for yet was bought by who has bought last.
bool PurchaseService::isOfAnother(const QString& purchase)
{
    const QString subject = lastBuyer + purchase;
    if (deviceNote(subject).isNothing())
        setDeviceNote(subject, deviceNote(lastBuyer));
    const QString buyer = deviceNote(subject).text();
    return !buyer.isEmpty() && buyer != accountMark();
}

// One after another. One that fails must not hold up the others: each of them has been paid for.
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
        {this, [this] { _wasFault = true; }}, _command, args, {this, [=, this] { onEndSendReceipt(crediting); }});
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
        if (money) {
            settleRefillBy(*money);
            onBalance(*money);
        }
        onEnd(money);
    };
    call("readGoodsQNList", {}, {this, onRead}, {this, [=] { onEnd({}); }});
}

void PurchaseService::readBalanceAgain()
{
    if (onBalance || refill() == Refill::InDoubt)
        readBalance({});
}

PurchaseService::Refill PurchaseService::refill() const
{
    const Value note = deviceNote(refillNote());
    return note.isNumeric() ? Refill::InDoubt : note.truth() ? Refill::Paid : Refill::None;
}

// The balance is read just before: what a screen shows may be old.
void PurchaseService::payRefill(qint64 price, Handler<> onEnd)
{
    const auto onPaid = [=, this](qint64 left) {
        setDeviceNote(refillNote(), true);
        onBalance(left);
        onEnd();
    };
    const auto pay = [=, this](Balance money) {
        if (!money || refill() == Refill::Paid)
            return onEnd();
        setDeviceNote(refillNote(), *money);
        callOnce("writePay", {{"money", price}}, {this, [=] { onPaid(*money - price); }},
            {this, [=, this] { settleRefill(onEnd); }});
    };
    readBalance({this, pay});
}

void PurchaseService::settleRefill(Handler<> onEnd)
{
    if (refill() == Refill::InDoubt)
        readBalance({this, [=] { onEnd(); }});
    else
        onEnd();
}

// Whatever else has changed the balance meanwhile, a refill too many is better than one that was paid and never came.
void PurchaseService::settleRefillBy(qint64 balance)
{
    if (refill() == Refill::InDoubt)
        setDeviceNote(refillNote(), balance == deviceNote(refillNote()).integer() ? Value() : Value(true));
}

void PurchaseService::endRefill()
{
    setDeviceNote(refillNote(), {});
}
