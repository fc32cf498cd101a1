#include "classes/auto/AutoMain.h"

#include "classes/auto/AutoPracticeNow.h"
#include "classes/auto/AutoPracticeResult.h"
#include "classes/auto/AutoSelectType.h"
#include "runtime/Clock.h"
#include "social/Ads.h"
#include "social/SocialInfo.h"
#include "sound/SocialSound.h"

static const SymbolClass<AutoMain> symbol("AutoMain");

namespace {

constexpr int noRun = 0; // values of a reply's `state`: all but these two mean a finished run
constexpr int underWay = 1;

void returnFromResult()
{
    SocialInfo::instance().addAdInterstitial();
    returnToGround();
}

} // namespace

void AutoMain::init()
{
    SocialInfo& info = SocialInfo::instance();
    info.ads().setKeyAdHigh();
    info.menu->layOut({});
    _secretary->setVisible(false);
    _countText->setText({});
    _paymentBtn->onExecute({this, &AutoMain::onTapPaymentBtn});
    readState();
}

void AutoMain::remove()
{
    Screen::remove();
    forgetPayment();
}

void AutoMain::readState()
{
    callLoading("writeShowAutoPractice", {}, {this, &AutoMain::onSuccessRead}, {this, returnToGround});
}

void AutoMain::onSuccessRead(const Value& reply)
{
    showTickets(reply);
    const Handler<> onReturn(this, returnToGround);
    switch (reply["state"].integer()) {
    case noRun:
        _screen.show<AutoSelectType>().init(reply, onReturn,
            {{this, &AutoMain::readState}, {this, &AutoMain::onTicketResult}, {this, &AutoMain::readTickets}});
        break;
    case underWay: _screen.show<AutoPracticeNow>().init(reply, onReturn, {this, &AutoMain::onRunOver}); break;
    default: return showResult(reply, false);
    }
    _secretary->setVisible(true);
    _secretary->onSpeak("「自動育成」は、ゲームをプレイしていなくてもコーチが変わりに選手育成してくれます。");
}

// Reads the number of tickets. If the run has taken place after all, shows its result: the server sends that only once.
void AutoMain::readTickets()
{
    call("writeShowAutoPractice", {}, {this, &AutoMain::onSuccessReadTickets}, {this, [] {}});
}

void AutoMain::onSuccessReadTickets(const Value& reply)
{
    if (reply["state"].integer() == noRun)
        showTickets(reply);
    else
        onSuccessRead(reply);
}

void AutoMain::showTickets(const Value& reply)
{
    if (reply["ticket"].isNumeric())
        _countText->setText(QString("%1枚").arg(reply["ticket"].integer()));
}

void AutoMain::showResult(const Value& result, bool isTicket)
{
    _secretary->setVisible(false);
    _screen.show<AutoPracticeResult>().init(result, isTicket, {this, returnFromResult});
}

void AutoMain::onTicketResult(const Value& result)
{
    showTickets(result);
    showResult(result, true);
    SocialSound::instance().onPlaySe("button2");
}

// The server sends a result only once, so it is not read while the shop covers the scene. Closing the shop reads it.
void AutoMain::onRunOver()
{
    if (!_shopping)
        readState();
}

void AutoMain::onTapPaymentBtn()
{
    _shopping = true;
    SocialInfo& info = SocialInfo::instance();
    info.paymentType = SocialInfo::Tickets;
    info.onRemvoeMovie = {this, &AutoMain::returnFromPayment};
    info.addSceneOnStage(Scene::payment);
}

// Reads in the next frame: the shop also closes when this scene is being left, and a result read then would be lost.
void AutoMain::returnFromPayment()
{
    forgetPayment();
    after(0s, {this, &AutoMain::readState});
}

void AutoMain::forgetPayment()
{
    if (!std::exchange(_shopping, false))
        return;
    SocialInfo& info = SocialInfo::instance();
    info.paymentType = SocialInfo::Currency;
    info.onRemvoeMovie = {};
}
