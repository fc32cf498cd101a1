#include "social/payment/PurchaseService.h"

#include "social/SocialInfo.h"

namespace {

PurchaseService::Balance balanceIn(const Value& reply)
{
    bool isNumber = false;
    const qint64 money = reply["money"].text().toLongLong(&isNumber);
    return isNumber ? PurchaseService::Balance(money) : std::nullopt;
}

} // namespace

// One after another. One that fails must not hold up the others: each of them has been paid for.
void PurchaseService::credit(std::deque<OpenPurchase> open, const OnCredited& onEnd, bool credited, Balance money)
{
    if (open.empty())
        return onEnd(credited, money);
    const OpenPurchase purchase = open.front();
    open.pop_front();

    const Handler<> onFault(this, [=, this] { credit(open, onEnd, false, money); });
    const auto onSuccess = [=, this](const Value& reply) {
        const Balance balance = balanceIn(reply);
        close(
            purchase.identifier, {this, [=, this] { credit(open, onEnd, true, balance ? balance : money); }}, onFault);
    };
    SocialInfo& info = SocialInfo::instance();
    Value args = purchase.proof;
    args.set("session_id", info.seid);
    info.amfService({this, onSuccess}, {}, _command, args, onFault);
}
