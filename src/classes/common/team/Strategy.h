// The ten strategies of a team: their names, the numbers of their pictures, and how they fare against each other.
//
//     const int own = strategyId(team["strategy"]["name"].text());
//     const Fit fit = getStrategyFit(own, strategyId(opponent["strategy"]["name"].text()));
//     const Ref<Clip> overlay = create("TeamStrategy" + strategyPictureNumber(own));
//
// Match records name a strategy by its id, 0 to 9; every other reply by its name.
#pragma once

#include <QString>

constexpr int strategyCount = 10;
constexpr int noStrategy = -1;

enum class Fit { Low = -1, Middle = 0, High = 1 };

int strategyId(const QString& name); // noStrategy for an unknown name
QString strategyName(qint64 id);     // "" for an unknown id

// The number of the strategy's picture on team sheets, "00" to "09"; "" for an unknown id. The match viewer numbers its
// pictures by the id.
QString strategyPictureNumber(qint64 id);

Fit getStrategyFit(qint64 own, qint64 opponent); // Middle when either is unknown
