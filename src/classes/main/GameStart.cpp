#include "classes/main/GameStart.h"

#include "classes/common/practice/PracticeRefill.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "social/payment/PurchaseService.h"

#include <algorithm>

GameStart::GameStart(const Ref<FrameClock>& clock, Handler<> onReady, Handler<> onRefused)
    : _clock(clock),
      _onReady(std::move(onReady)),
      _onRefused(std::move(onRefused))
{
}

void GameStart::writeLogin()
{
    remove();
    addChild(create("Kickoff")); // until the first scene is shown
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    info.amfService({this, &GameStart::onSuccessWriteLogin}, {this, &GameStart::onFaultWriteLogin}, "DOZID.writeLogin",
        {{"uid", info.uid}}, {this, &GameStart::onEndWriteLogin});
}

void GameStart::remove()
{
    if (_warmUp)
        _warmUp->remove();
    _warmUp = nullptr;
    clearDisplay();
}

void GameStart::clearDisplay()
{
    endLife();
    removeChildren();
    if (const Ref<Clip> failure = std::exchange(_failure, nullptr))
        failure->removeFromParent();
}

void GameStart::onSuccessWriteLogin(const Value& reply)
{
    constexpr int second = 1000; // ms
    SocialInfo& info = SocialInfo::instance();
    info.seid = reply["session_id"].text();
    if (info.seid.isEmpty()) { // the server would refuse every later call
        info.stopLoading();
        return onFaultWriteLogin();
    }
    _clock->setTime(reply["timestamp"].integer() * second);
    countAbsence();
    _warmUp = make<AvatarWarmUp>(this, reply["players"], Handler<>{this, &GameStart::onCompleteLoadAllAvatar});
    settleRefill({this, [=, this] { creditPurchases(reply["products"]); }});
}

void GameStart::creditPurchases(const Value& products)
{
    QStringList ids;
    for (const Value& product : products)
        ids.append(product["product_id"].text());
    const Ref<PurchaseService>& payment = SocialInfo::instance().payment;
    payment->setProductId(ids);
    payment->checkPendingReceipt({this, &GameStart::offerPractice});
}

void GameStart::offerPractice()
{
    SocialInfo::instance().stopLoading();
    _practice->offer({_warmUp.get(), &AvatarWarmUp::start});
}

void GameStart::onCompleteLoadAllAvatar()
{
    if (SocialInfo::instance().tutorial != 0)
        showTutorial();
    else
        startGame();
}

// Adds the time for which the app was closed to the practice count. A second login of the same run adds nothing.
void GameStart::countAbsence()
{
    SocialInfo& info = SocialInfo::instance();
    if (!std::exchange(info.alreadyLoadScene, true))
        info.stamina += std::max<qint64>(0, info.currentTime - _preLoginTime); // the clock may be set back
    info.stamina = std::min(info.stamina, fullPracticeCount);
}

void GameStart::onFaultWriteLogin()
{
    _failure = create("TextMc");
    _failure->part<ButtonMotion>("retryBtn").onExecute({this, &GameStart::writeLogin});
    _failure->part<ButtonMotion>("titleBtn").onExecute(_onRefused);
    SocialInfo::instance().stage()->addChild(_failure);
}

// Returns to the title if a dialog explains the refusal. Without a dialog, the tap would seem to have done nothing, so
// a retry is offered.
void GameStart::onEndWriteLogin()
{
    if (_failure)
        return;
    if (SocialInfo::instance().screen().tells())
        _onRefused();
    else
        onFaultWriteLogin();
}

void GameStart::showTutorial()
{
    SocialInfo::instance().tutorial = 0; // once in a run; on the device it stays due until its last page is confirmed
    const Ref<Tutorial> tutorial = create<Tutorial>();
    addChild(tutorial);
    tutorial->init({this, &GameStart::startGame});
}

void GameStart::startGame()
{
    SocialInfo::instance().screen().holdPicture();
    clearDisplay();
    _onReady();
}
