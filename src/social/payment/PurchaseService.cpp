#include "social/payment/PurchaseService.h"

#include "runtime/Clock.h"
#include "social/Screen.h"
#include "social/SocialInfo.h"

constexpr Seconds pauseBeforeRetry = 2s;

static PurchaseService::Balance balanceIn(const Value& reply)
{
    const Value& money = reply["money"];
    return money.isNumeric() ? PurchaseService::Balance(money.integer()) : std::nullopt;
}

// One after another. One that fails must not hold up the others: each of them has been paid for.
void PurchaseService::sendReceipt(Crediting crediting)
{
    if (crediting.open.empty())
        return conclude(crediting);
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
    if (identifier == crediting.bought)
        crediting.credited = true;
    if (const Balance money = balanceIn(reply))
        crediting.money = money;
    const Handler<> next{this, [=, this] { sendNextReceipt(crediting); }};
    close(identifier, next, next);
}

// Who has paid must not buy again before the outcome is known: the indicator stays up, whatever has failed.
void PurchaseService::onEndSendReceipt(const Crediting& crediting)
{
    if (crediting.onSuccess)
        SocialInfo::instance().startLoading();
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
    call("readGoodsQNList", {}, {this, [=](const Value& reply) { onEnd(balanceIn(reply["player"])); }},
        {this, [=] { onEnd({}); }});
}

void PurchaseService::readBalanceAgain()
{
    const auto tell = [this](Balance money) {
        if (money)
            onBalance(*money);
    };
    if (onBalance)
        readBalance({this, tell});
}
