#include "social/MatchPhase.h"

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

TimeSigns timeSignsAt(MatchProgress progress)
{
    return {.stamemFix = progress == Preparation,
        .firstStart = progress == Preparation || progress == Announced,
        .secondStart = progress == FirstHalf || progress == HalfTime};
}
