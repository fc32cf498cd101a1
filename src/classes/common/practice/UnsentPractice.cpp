#include "classes/common/practice/UnsentPractice.h"

#include "social/DeviceNotes.h"
#include "social/Screen.h"
#include "social/ScreenServices.h"
#include "social/SocialInfo.h"

static QString resultNote()
{
    return "practiceResult" + accountMark();
}

// Enciphers the friend's account id: anyone who knows it can log in.
void UnsentPractice::keep(Value result, bool isSent)
{
    const QString friendUid = SocialInfo::instance().encrypt(result["friend_uid"].text()).value_or(QString());
    result.remove("friend_uid");
    setDeviceNote(resultNote(), {{"result", result}, {"friend", friendUid}, {"isSent", isSent}});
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
    const Value note = deviceNote(resultNote());
    Value result = note["result"];
    const QString friendUid = SocialInfo::instance().decrypt(note["friend"].text()).value_or(QString());
    if (!friendUid.isEmpty())
        result.set("friend_uid", friendUid);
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
