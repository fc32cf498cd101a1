#include "classes/common/practice/UnsentPractice.h"

#include "social/DeviceNotes.h"
#include "social/Screen.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"

static QString resultNote()
{
    return "practiceResult" + accountMark();
}

void UnsentPractice::keep(const Value& result, bool isSent)
{
    setDeviceNote(resultNote(), {{"result", result}, {"isSent", isSent}});
}

void UnsentPractice::drop()
{
    setDeviceNote(resultNote(), {});
}

void UnsentPractice::offer(Handler<> onEnd)
{
    _onEnd = std::move(onEnd);
    const Value note = deviceNote(resultNote());
    if (note.isNothing())
        _onEnd();
    else if (note["isSent"].truth())
        ask();
    else
        send();
}

void UnsentPractice::ask()
{
    SocialInfo::instance().screen().alert({.title = "前回の練習の結果を確認できませんでした。",
        .message = "もう一度送信しますか？\n送信しないと、失われる場合があります。",
        .button1 = {"はい", {this, &UnsentPractice::send}},
        .button2 = {"いいえ", {this, &UnsentPractice::end}},
        .byThought = true});
}

void UnsentPractice::send()
{
    const Value result = deviceNote(resultNote())["result"];
    keep(result, true);
    callOnce("writePracticeKai2", result, {this, &UnsentPractice::onSuccessSend}, {this, &UnsentPractice::ask});
}

void UnsentPractice::onSuccessSend()
{
    tell("前回の練習の結果を保存しました。");
    end();
}

void UnsentPractice::end()
{
    drop();
    _onEnd();
}
