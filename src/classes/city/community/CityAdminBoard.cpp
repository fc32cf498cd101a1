#include "classes/city/community/CityAdminBoard.h"

#include "classes/common/library/EnabledLook.h"
#include "platform/Settings.h"
#include "qn/util/KeyValueStore.h"
#include "runtime/Runtime.h"
#include "social/SocialInfo.h"

static const SymbolClass<CityAdminBoard> symbol("CityAdminBoard");

namespace {

using std::chrono::milliseconds;

constexpr milliseconds requestInterval = 24h;
constexpr QColor instructionsColor(102, 102, 102);
const QString instructions = "ここでは、「運営に期待したい事」「追加してほしい機能の要望」をお書き下さい。\n"
                             "※質問や、修正依頼等は、直接「%1」にお送り下さい。こちらからは受付できません。";

// Holds the device's time of the last accepted request, as "time".
Ref<KeyValueStore> requestStore()
{
    return SocialInfo::instance().getSharedObject("adminBoard");
}

qint64 now()
{
    return Runtime::instance().clock.deviceTime();
}

} // namespace

bool CityAdminBoard::admitUser()
{
    const qint64 sent = requestStore()->data["time"].integer();
    const milliseconds left = requestInterval - milliseconds(now() - sent);
    const bool isMistaken = left > 2 * requestInterval; // the clock was set back by more than a day
    if (sent == 0 || left < 0ms || isMistaken)
        return true;
    SocialInfo::instance().alert(
        "運営への要望は24時間に1度送信できます。", QString("（残り%1時間%2分）").arg(left / 1h).arg(left % 1h / 1min));
    return false;
}

void CityAdminBoard::init(Handler<> onReturn)
{
    _onReturn = std::move(onReturn);
    _mouth->stop();
    _txt->setText(instructions.arg(Settings::instance().supportAddress));
    _txt->setColor(instructionsColor);
    _txt->on(Event::Tap, {this, &CityAdminBoard::onTapTxt});
    _txt->on(Event::TextChanged, {this, [this] { showEnabled(*_sendBtn, !_txt->text().isEmpty()); }});
    showEnabled(*_sendBtn, false);
    _sendBtn->on(Event::Tap, {this, &CityAdminBoard::onTapSendBtn});
    _returnBtn->on(Event::Tap, {this, _onReturn});
}

void CityAdminBoard::onTapTxt()
{
    if (!std::exchange(_showsInstructions, false))
        return;
    _txt->setText({});
    _txt->setColor(Qt::black);
}

void CityAdminBoard::onTapSendBtn()
{
    const QString text = _txt->text();
    if (_showsInstructions || text.isEmpty())
        return;
    ask("運営への要望を送信しますか？", {this, [=, this] { send(text); }});
}

void CityAdminBoard::send(const QString& text)
{
    callKeeping("writeAdminBoardAdd", {{"msg", text}}, {this, &CityAdminBoard::onSuccessSend});
}

void CityAdminBoard::onSuccessSend()
{
    const Ref<KeyValueStore> store = requestStore();
    store->data.set("time", now());
    store->flush();
    tell("ご協力ありがとうございました。", _onReturn);
}
