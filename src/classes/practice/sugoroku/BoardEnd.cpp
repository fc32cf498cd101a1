#include "classes/practice/sugoroku/BoardEnd.h"

#include "classes/practice/sugoroku/ResultWrite.h"
#include "info/PracticeConfig.h"
#include "runtime/Tween.h"
#include "social/SocialInfo.h"
#include "social/UserTable.h"
#include "sound/SocialSound.h"

static const SymbolClass<BoardEnd> symbol("BoardEnd");

constexpr Seconds celebration = 2s;
constexpr Seconds fadeTime = 0.3s;
constexpr Seconds beforeWrite = 4s;

void BoardEnd::init(Handler<const Value&> onWritten)
{
    _onWritten = std::move(onWritten);
    _failMc->setVisible(false);
    _retryBtn->onExecute({this, &BoardEnd::writePracticeInfo});
    _giveUpBtn->onExecute({this, returnToGround});

    SocialSound::instance().onStopSound();
    SocialSound::instance().onPlaySe("practiceResult");
    _complete->setScale(3);
    tween(_complete, 0.5s, {.scale = 1, .ease = Ease::BounceOut});
    tween(_complete, fadeTime, {.opacity = 0, .ease = Ease::Linear, .delay = celebration});
    _waitMc->setOpacity(0);
    tween(_waitMc, fadeTime, {.opacity = 1, .ease = Ease::Linear, .delay = celebration + fadeTime});
    after(beforeWrite, {this, &BoardEnd::writePracticeInfo});
}

void BoardEnd::writePracticeInfo()
{
    _waitMc->setVisible(false);
    _failMc->setVisible(false);
    const std::optional<Value> args = resultWriteArguments();
    if (!args)
        return onFailWrite();
    callLoading("writePracticeKai2", *args, {this, &BoardEnd::onSuccessWrite}, {this, &BoardEnd::onFailWrite});
}

void BoardEnd::onSuccessWrite(const Value& reply)
{
    SocialInfo::instance().userTable->set({{"wins", PracticeConfig::instance().wins}});
    _onWritten(reply);
}
