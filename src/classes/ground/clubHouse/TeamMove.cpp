#include "classes/ground/clubHouse/TeamMove.h"

#include "social/Screen.h"
#include "social/SocialInfo.h"

namespace {

void onSuccessMoveTeam(Object* screen, const Value& reply)
{
    if (reply["has_captain"].integer() == 1)
        tell("申請を出しました。");
    else
        tell("移籍が完了しました。", {screen, returnToGround});
}

void writeMoveTeam(Object* screen, qint64 tid)
{
    callLoading(
        "writeMoveTeam", {{"tid", tid}}, {screen, [=](const Value& reply) { onSuccessMoveTeam(screen, reply); }});
}

} // namespace

void applyForTransfer(Object* screen, qint64 tid)
{
    SocialInfo::instance().alert("移籍申請を出しますか？",
        "この操作はキャンセルできません。\n12時間経つと申請は取り下げられます。", "はい",
        {screen, [=] { writeMoveTeam(screen, tid); }}, "いいえ");
}
