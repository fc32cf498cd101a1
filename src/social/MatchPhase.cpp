#include "social/MatchPhase.h"

#include "qn/util/DateUtil.h"
#include "runtime/Clip.h"
#include "runtime/TextField.h"

#include <QHash>

using enum MatchProgress;

MatchProgress progressOfText(const QString& state)
{
    static const QHash<QString, MatchProgress> phases{
        {"スタメン発表待ち", Preparation},
        {"試合開始待ち", Announced},
        {"前半試合中", FirstHalf},
        {"ハーフタイム", HalfTime},
        {"後半試合中", SecondHalf},
        {"試合終了", Finished},
    };
    return phases.value(state, NoMatch);
}

void showTimeSigns(const Clip& page, MatchProgress progress, const Value& match)
{
    constexpr MatchProgress phases[] = {NoMatch, Preparation, Announced, FirstHalf, HalfTime, SecondHalf, Finished};
    const auto showSign = [&](const char* name, const char* date, bool visible) {
        Clip& sign = page.part(name);
        sign.part<TextField>("dateTxt").setText(DateUtil::getHM(match[date].text()));
        if (std::ranges::count(phases, progress) > 0)
            sign.setVisible(visible);
    };
    showSign("stamemFix", "stamem_fix_date", progress == Preparation);
    showSign("firstStart", "first_date", progress == Preparation || progress == Announced);
    showSign("secondStart", "second_date", progress == FirstHalf || progress == HalfTime);
}
