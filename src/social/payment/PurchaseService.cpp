#include "social/payment/PurchaseService.h"

#include "social/SocialInfo.h"

// One after another. One that fails must not hold up the others: each of them has been paid for.
void PurchaseService::sendReceipt(Crediting crediting)
{
    if (crediting.open.empty())
        return (crediting.credited ? crediting.onSuccess : crediting.onFault)(crediting.money);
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
    if (reply["money"].isNumeric())
        crediting.money = reply["money"].integer();
    const Handler<> next{this, [=, this] { sendNextReceipt(crediting); }};
    close(identifier, next, next);
}

void PurchaseService::onEndSendReceipt(const Crediting& crediting)
{
    if (std::exchange(_wasFault, false) && crediting.attempts < _attempts)
        sendReceipt(crediting);
    else
        sendNextReceipt(crediting);
}

void PurchaseService::sendNextReceipt(Crediting crediting)
{
    crediting.open.pop_front();
    crediting.attempts = 0;
    sendReceipt(std::move(crediting));
}
