#include "classes/common/match/MatchTalk.h"

using enum MatchProgress;

QString commentOn(MatchProgress progress, const MatchTalk& talk)
{
    switch (progress) {
    case Preparation:
        return "チームは、現在、試合にむけての準備時間よ。スタメンが決まるまでもう少しね！誰が選ばれるか楽しみね";
    case Announced:
        return QString(talk.announcement)
            + "スタメンになった選手は、試合開始時間までに、ポジショニングやアイテムを決めてね！";
    case FirstHalf: return "今、チームは、前半を戦っているわ。もう少しでハーフタイムね。";
    case HalfTime:
        return "前半が終了ね。チームは後半に向けて、監督から、選手変更が行われているかもしれないから、"
               "「チーム情報」から確認して、アイテムやポジショニングを調整してね。";
    case SecondHalf: return "今、チームは、後半を戦っているわ。もう少しで試合終了ね。";
    case Finished:
        return QString("試合が終了したね。試合結果は、３０分だけここに掲載されて、後は「%1」で確認できるよ")
            .arg(talk.resultsPage);
    case NoMatch: break;
    }
    return {};
}

QString unseenGoalsAt(MatchProgress progress)
{
    return progress == Preparation || progress == Announced || progress == FirstHalf ? "0" : "？";
}
