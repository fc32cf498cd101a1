#include "classes/practice/sugoroku/BoardEnd.h"

#include "classes/common/practice/UnsentPractice.h"
#include "classes/practice/sugoroku/ResultWrite.h"
#include "info/PracticeConfig.h"
#include "social/AlertBox.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"

static const SymbolClass<BoardEnd> symbol("BoardEnd");

constexpr Seconds celebration = 4s;

void BoardEnd::init(Handler<const Value&> onWritten)
{
    _onWritten = std::move(onWritten);
    _failMc->setVisible(false);
    _retryBtn->onExecute({this, &BoardEnd::writePracticeInfo});
    _giveUpBtn->onExecute({this, &BoardEnd::onTapGiveUpBtn});
    if (const std::optional<Value> args = resultWriteArguments())
        UnsentPractice::keep(*args); // many close the game during the celebration

    SocialSound::instance().onStopSound();
    SocialSound::instance().onPlaySe("practiceResult");
    after(celebration, {this, &BoardEnd::writePracticeInfo});
}

void BoardEnd::writePracticeInfo()
{
    _waitMc->setVisible(false);
    _failMc->setVisible(false);
    const std::optional<Value> args = resultWriteArguments();
    if (!args)
        return onFailWrite();
    UnsentPractice::keep(*args, true);
    callLoading("writePracticeKai2", *args, {this, &BoardEnd::onSuccessWrite}, {this, &BoardEnd::onFailWrite});
}

void BoardEnd::onSuccessWrite(const Value& reply)
{
    UnsentPractice::drop();
    SocialInfo::instance().userTable->set({{"wins", PracticeConfig::instance().wins}});
    _onWritten(reply);
}

void BoardEnd::onTapGiveUpBtn()
{
    askForGood("この練習で得たものは失われます。\nグラウンドに戻りますか？", {this, &BoardEnd::giveUp});
}

void BoardEnd::giveUp()
{
    UnsentPractice::drop();
    returnToGround();
}
