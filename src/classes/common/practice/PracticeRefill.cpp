#include "classes/common/practice/PracticeRefill.h"

#include "runtime/Clock.h"
#include "social/DeviceNotes.h"
#include "social/Screen.h"
#include "social/SocialInfo.h"
#include "social/payment/PurchaseService.h"

using Balance = PurchaseService::Balance;

namespace {

constexpr Seconds workAfterRestart = 10s; // how long the server may still be working on a payment of the last run

// The key of the device's note: the balance before the payment, or true once the refill is known to be paid.
QString refillNote()
{
    return "refill" + accountMark();
}

bool isUnclear()
{
    return deviceNote(refillNote()).isNumeric();
}

// If something else has changed the balance in between, a refill too many is better than one that was paid for and
// lost.
void settleBy(Balance money)
{
    if (money && isUnclear())
        setDeviceNote(refillNote(), *money == deviceNote(refillNote()).integer() ? Value() : Value(true));
}

void settleInBackground()
{
    if (isUnclear())
        SocialInfo::instance().payment->readBalance({&SocialInfo::instance(), settleBy});
}

// If this read fails too, it is repeated in the background, so that no later purchase is mistaken for this payment.
void settle(const Handler<>& onEnd)
{
    SocialInfo& info = SocialInfo::instance();
    const auto onRead = [=](Balance money) {
        settleBy(money);
        onEnd();
    };
    info.readInBackground({&info, settleInBackground});
    info.payment->readBalance({&info, onRead});
}

} // namespace

bool isRefillPaid()
{
    return !isUnclear() && deviceNote(refillNote()).truth();
}

// The balance is read just before the payment: the one on the screen may be old.
void payRefill(qint64 price, const Handler<>& onEnd)
{
    SocialInfo& info = SocialInfo::instance();
    const auto onPaid = [=, &info](qint64 left) {
        setDeviceNote(refillNote(), true);
        info.payment->onBalance(left);
        onEnd();
    };
    const auto pay = [=, &info](Balance money) {
        settleBy(money);
        if (!money || isRefillPaid())
            return onEnd();
        setDeviceNote(refillNote(), *money);
        callOnce(
            "writePay", {{"money", price}}, {&info, [=] { onPaid(*money - price); }}, {&info, [=] { settle(onEnd); }});
    };
    info.payment->readBalance({&info, pay});
}

void settleRefill(const Handler<>& onEnd)
{
    if (isUnclear())
        after(workAfterRestart, {&SocialInfo::instance(), [=] { settle(onEnd); }});
    else
        onEnd();
}

void endRefill()
{
    setDeviceNote(refillNote(), {});
}
