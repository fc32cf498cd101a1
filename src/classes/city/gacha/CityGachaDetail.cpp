#include "classes/city/gacha/CityGachaDetail.h"

#include "classes/city/gacha/CityGachaList.h"
#include "classes/city/gacha/CityGachaPull.h"
#include "classes/common/host/TopUp.h"
#include "classes/common/library/EnabledLook.h"
#include "classes/common/library/LibraryPicture.h"
#include "social/SocialInfo.h"
#include "social/payment/PurchaseService.h"

static const SymbolClass<CityGachaDetail> symbol("CityGachaDetail");

namespace {

enum PayFrame { Money = 1, Tickets };
enum PullsFrame { One = 1, Ten };

} // namespace

void CityGachaDetail::init(const GachaKind& kind, Handler<> onReady, Handler<> onReturn)
{
    _kind = &kind;
    _onReady = std::move(onReady);
    _onReturn = std::move(onReturn);
    _character->setTouchable(false);
    _titleTxt->setText(kind.machine.title);
    _body->gotoAndStop(kind.machine.look);
    _purseTxt->setText(kind.takesMoney() ? "所持金" : kind.machine.ticketName);
    _listBtn->setVisible(!kind.machine.listCommand.isEmpty());
    for (Clip* const priced : std::initializer_list<Clip*>{_gacha1Btn, _gacha10Btn, _confirm, _balancePlate}) {
        priced->gotoAndStop(kind.takesMoney() ? Money : Tickets);
        showLibraryPicture(&priced->part("ticketBox"), kind.machine.ticket);
    }

    _gacha1Btn->onExecute({this, [this] { choosePull(_kind->one, 1); }});
    _gacha10Btn->onExecute({this, [this] { choosePull(_kind->ten, 10); }});
    _listBtn->onExecute({this, &CityGachaDetail::onTapListBtn});
    _paymentBtn->onExecute({this, topUp});
    _gachaBtn->on(Event::Tap, {this, &CityGachaDetail::onTapGachaBtn});
    _returnBtn->onExecute({this, &CityGachaDetail::onTapReturnBtn});
    _closeBtn->onExecute(_onReturn);
    if (kind.takesMoney())
        SocialInfo::instance().payment->onBalance = {this, &CityGachaDetail::setBalance};
    call(_kind->machine.infoCommand, {}, {this, &CityGachaDetail::onSuccessRead});
}

void CityGachaDetail::onSuccessRead(const Value& reply)
{
    _onReady();
    showInfo(reply);
    showChoice();
}

void CityGachaDetail::showInfo(const Value& reply)
{
    _info = reply;
    setBalance(reply["player"][_kind->balanceKey].integer());
    _gacha1Btn->part<TextField>("costTxt").setText(costOf(_kind->one));
    _gacha10Btn->part<TextField>("costTxt").setText(costOf(_kind->ten));
}

QString CityGachaDetail::costOf(const GachaKind::Pull& pull) const
{
    return _info[pull.costKey]["cost"].text() + "QN$";
}

void CityGachaDetail::setBalance(qint64 balance)
{
    _balance = balance;
    _balancePlate->show(balance, _kind->takesMoney() ? "QN$" : "枚");
    showEnabled(*_gachaBtn, balance >= _cost);
    if (!_kind->takesMoney() && _cost > 0)
        _confirmTxt->setText(QString("%1回できます").arg(balance / _cost));
}

void CityGachaDetail::showChoice()
{
    _choice->setVisible(true);
    _confirm->setVisible(false);
    _character->onSpeak(_kind->machine.line);
}

void CityGachaDetail::choosePull(const GachaKind::Pull& pull, int times)
{
    _executeCommand = pull.command;
    _cost = _kind->takesMoney() ? _info[pull.costKey]["cost"].integer() : times;
    if (_kind->takesMoney())
        _confirmTxt->setText("1回" + costOf(pull));
    showOrder(times, _kind->takesMoney() ? costOf(pull) : QString("%1枚").arg(times));
    setBalance(_balance);
    _choice->setVisible(false);
    _confirm->setVisible(true);
    _character->onSpeak("このがちゃをするの？");
}

// Shows what was tapped, so that nobody mistakes one pull for ten.
void CityGachaDetail::showOrder(int times, const QString& cost)
{
    const QString order = QString("%1回まわす").arg(times);
    _pulls->gotoAndStop(times == 1 ? One : Ten);
    _pullsTxt->setText(order);
    _costTxt->setText(cost);
    for (const char* const caption : {"txt", "idleTxt"})
        _gachaBtn->part<TextField>(caption).setText(order + "！");
}

void CityGachaDetail::onTapReturnBtn()
{
    if (_confirm->visible())
        showChoice();
    else
        _onReturn();
}

void CityGachaDetail::onTapListBtn()
{
    _over.open<CityGachaList>({.place = SubScreen::Dialog})
        .init(_kind->machine.listCommand, _over.ready(), _over.back());
}

void CityGachaDetail::onTapGachaBtn()
{
    callLoading(_executeCommand, {}, {this, &CityGachaDetail::onSuccessPull}, {this, &CityGachaDetail::onFailPull});
}

// Reads the tickets again, as the server may have spent them. A balance in QN$ is updated by `onBalance`.
void CityGachaDetail::onFailPull()
{
    if (!_kind->takesMoney())
        callLoading(_kind->machine.infoCommand, {}, {this, &CityGachaDetail::showInfo});
}

void CityGachaDetail::onSuccessPull(const Value& prizes)
{
    setBalance(_balance - _cost);
    _confirm->setVisible(false);
    _over.show<CityGachaPull>({.place = SubScreen::Stage, .onBack = {this, &CityGachaDetail::onPrizesSeen}})
        .init(_kind->machine.look, prizes, {this, &CityGachaDetail::congratulate}, _over.back());
}

void CityGachaDetail::congratulate()
{
    _lifted.lift(_character);
    _character->onSpeak("おめでとう！", ChatterCharacter::Glad);
}

// Shows the choice at once: the read that follows only confirms the balance.
void CityGachaDetail::onPrizesSeen()
{
    _lifted.close();
    showChoice();
    callLoading(_kind->machine.infoCommand, {}, {this, &CityGachaDetail::showInfo});
}
