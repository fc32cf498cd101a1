#include "classes/practice/PracticeTop.h"

#include "classes/common/host/TopUp.h"
#include "classes/common/library/Amount.h"
#include "classes/common/practice/PracticeKinds.h"
#include "classes/common/practice/PracticeRefill.h"
#include "classes/practice/sugoroku/PracticeResultScene.h"
#include "classes/practice/sugoroku/PracticeSugoroku.h"
#include "classes/practice/top/PracticeCardPlayerList.h"
#include "classes/practice/top/PracticeQuiz.h"
#include "classes/practice/top/PracticeSelectFriend.h"
#include "classes/practice/top/PracticeSelectType.h"
#include "classes/practice/top/PracticeStrengthen.h"
#include "info/PracticeConfig.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "social/payment/PurchaseService.h"
#include "sound/SocialSound.h"

static const SymbolClass<PracticeTop> symbol("PracticeTop");

namespace {

constexpr MenuLayout wayBack{.returnX = 119};
constexpr int refillPrice = 300;

void keepForScreens(const Value& reply)
{
    PracticeConfig& practice = PracticeConfig::instance();
    practice.statusPoint = Value::record();
    for (const auto& [key, points] : reply["practice_point"].entries())
        practice.statusPoint.set(key, points.integer());
    practice.position = int(reply["player"]["position"].integer());
    practice.status = practice.preStatus = addItemStatus(reply, practice.position);
    practice.money = reply["user"]["money"].integer();
    practice.stadiumZeny = reply["user"]["stadium_zeny"].integer();
    practice.menuLevel = reply["menu_level"];
}

} // namespace

void PracticeTop::init()
{
    _panels->setVisible(false);
    _paymentBtn->onExecute({this, topUp});
    _plusCountBtn->onExecute({this, &PracticeTop::onTapPlusCountBtn});
    SocialSound::instance().onPlaySound("practice");
    SocialInfo::instance().payment->onBalance = {this, &PracticeTop::onSuccessPayment};

    callLoading("readPracticeInfo", {}, {this, &PracticeTop::onSuccessRead}, {this, returnToGround});
}

void PracticeTop::onSuccessRead(const Value& reply)
{
    _panels->setVisible(true);
    on(Event::Frame, {this, &PracticeTop::showCount});
    build(reply);
}

void PracticeTop::build(const Value& reply)
{
    _reply = reply;
    keepForScreens(reply);
    const PracticeConfig& practice = PracticeConfig::instance();
    _statusMc->show(onConvertStatus(practice.position, practice.status));
    showMoney();
    showCount();
    _lifted.lift(_signboard);

    _types.show<PracticeSelectType>().init(
        {this, &PracticeTop::showCoachMenus}, {this, &PracticeTop::onTapBookBtn}, reply);
    askForType();
    if (!reply["present_info"]["question"].text().isEmpty())
        showQuiz();
}

void PracticeTop::showMoney()
{
    showAmount(_moneyTxt, PracticeConfig::instance().money, "QN$", Qt::white);
}

void PracticeTop::showCount()
{
    const qint64 stamina = SocialInfo::instance().stamina;
    const qint64 seconds = (fullPracticeCount - stamina) / 1000;
    _countTxt->setText(stamina / onePractice);
    _restTxt->setText(QString::asprintf("%02lld:%02lld", seconds / 60, seconds % 60));
}

void PracticeTop::askForType()
{
    _secretary->onSpeak("どの練習メニューをするか選択してね。");
}

void PracticeTop::showCoachMenus()
{
    _coachMenus
        .show<PracticeStrengthen>(
            {.replaces = {_types.shown()}, .menu = wayBack, .onBack = {this, &PracticeTop::askForType}})
        .init({this, &PracticeTop::onMoveSelectFriend}, _reply);
    _secretary->onSpeak("コーチの特別練習を行いたい場合は、選択してね。選択しない場合は、通常練習のみとなります。");
}

// The menus are paid for when the board's result is sent. The server must not refuse the result for lack of money, so
// this checks the balance first.
bool PracticeTop::checkMoneyForMenus()
{
    const PracticeConfig& practice = PracticeConfig::instance();
    qint64 total = 0;
    for (const Value& kind : practice.statusUp)
        total += _reply["menu_qn"][kindName(kind.text())].integer();
    if (total > practice.money)
        tell("QN$が足りません。");
    return total <= practice.money;
}

void PracticeTop::onMoveSelectFriend()
{
    if (!checkMoneyForMenus())
        return;
    PracticeSelectFriend& friends = _friends.open<PracticeSelectFriend>({.replaces = {_coachMenus.shown()},
        .menu = wayBack,
        .onShow = {this, [this] { _secretary->onSpeak("一緒に練習する友達を選んでね。"); }},
        .onBack = {this, &PracticeTop::showCoachMenus}});
    friends.init(_friends.ready(), {this, &PracticeTop::onStartPractice});
}

void PracticeTop::onStartPractice()
{
    SocialInfo& info = SocialInfo::instance();
    if (info.stamina < onePractice)
        return tell("練習可能回数が足りません。");
    if (!checkMoneyForMenus()) // again: a refill may have been paid meanwhile
        return;
    SubScreen::Options options = inPlaceOfHub();
    options.onShow = {this, &PracticeTop::onShowBoard};
    _practice.open<PracticeSugoroku>(options).init(_practice.ready(), {this, &PracticeTop::onFinishPractice});
}

SubScreen::Options PracticeTop::inPlaceOfHub() const
{
    return {.replaces = {_back, _secretary, _panels, _signboard}, .menu = MenuLayout()};
}

void PracticeTop::onShowBoard()
{
    _friends.close();
    _coachMenus.close();
    _types.close();
}

void PracticeTop::onFinishPractice(const Value& reply, const QStringList& kinds)
{
    _practice.show<PracticeResultScene>(inPlaceOfHub()).init(reply, kinds, {this, &PracticeTop::onBackFromResult});
}

void PracticeTop::onBackFromResult(const Value& reply)
{
    _practice.close();
    SocialSound::instance().onPlaySound("practice");
    build(reply);
}

void PracticeTop::onTapBookBtn()
{
    PracticeCardPlayerList& book
        = _book.open<PracticeCardPlayerList>({.replaces = {_types.shown(), _back, _secretary, _panels, _signboard},
            .menu = wayBack,
            .onBack = {this, &PracticeTop::askForType}});
    book.init(_book.ready());
}

void PracticeTop::showQuiz()
{
    _quiz.show<PracticeQuiz>({.place = SubScreen::Stage}).init(_reply["present_info"], _quiz.back());
}

void PracticeTop::onSuccessPayment(qint64 money)
{
    PracticeConfig::instance().money = money;
    showMoney();
}

void PracticeTop::onTapPlusCountBtn()
{
    if (isRefillPaid())
        ask("お支払い済みの回復が残っています。\n練習可能回数を10回に回復しますか？", {this, &PracticeTop::refill});
    else
        ask("300QN$使用して、練習可能回数を10回に回復しますか？", {this, &PracticeTop::buyRefill});
}

void PracticeTop::buyRefill()
{
    SocialInfo::instance().startLoading();
    payRefill(refillPrice, {this, &PracticeTop::onEndPayRefill});
}

void PracticeTop::onEndPayRefill()
{
    SocialInfo& info = SocialInfo::instance();
    info.stopLoading();
    if (isRefillPaid())
        refill();
    else if (!info.screen().tells())
        tell("練習可能回数を回復できませんでした。");
}

void PracticeTop::refill()
{
    SocialInfo& info = SocialInfo::instance();
    info.stamina = fullPracticeCount;
    info.storePracticeCount();
    endRefill();
    tell("練習可能回数が10回に回復しました。");
}
