#include "classes/ground/clubHouse/TeamMove.h"

#include "social/SocialInfo.h"

namespace {

void onSuccessMoveTeam(Object* screen, const Value& reply)
{
    SocialInfo& info = SocialInfo::instance();
    info.stopLoading();
    if (reply["has_captain"].integer() == 1)
        info.alert("申請を出しました。", "");
    else
        info.alert("移籍が完了しました。", "", "OK", {screen, [] { SocialInfo::instance().moveScene("ground"); }});
}

void writeMoveTeam(Object* screen, qint64 tid)
{
    SocialInfo& info = SocialInfo::instance();
    info.startLoading();
    info.amfService({screen, [=](const Value& reply) { onSuccessMoveTeam(screen, reply); }}, {}, "DOZID.writeMoveTeam",
        {{"session_id", info.seid}, {"tid", tid}});
}

} // namespace

void applyForTransfer(Object* screen, qint64 tid)
{
    SocialInfo::instance().alert("移籍申請を出しますか？",
        "この操作はキャンセルできません。\n12時間経つと申請は取り下げられます。", "はい",
        {screen, [=] { writeMoveTeam(screen, tid); }}, "いいえ");
}
