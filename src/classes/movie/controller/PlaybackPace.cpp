#include "classes/movie/controller/PlaybackPace.h"

#include "classes/movie/model/Config.h"

constexpr Seconds allowance = 3s;
constexpr Seconds tolerance = 0.2s;
constexpr double shareTakenBack = 0.5;

void PlaybackPace::beginFrame(Seconds sinceKickOff)
{
    _elapsed = sinceKickOff;
    _budget.reset();
}

PlaybackPace::Step PlaybackPace::stepFor(int gameFrame, int speed)
{
    if (--_currSpeed > 0)
        return Step::Skip;
    _currSpeed = speed;
    if (!_budget)
        _budget = catchUpBudget(gameFrame);
    return --*_budget > 0 ? Step::DrawAndGoOn : Step::DrawAndWait;
}

int PlaybackPace::catchUpBudget(int gameFrame) const
{
    const Seconds played(std::max(0, gameFrame) / double(Config::FRAME_RATE));
    const auto lag = std::chrono::round<std::chrono::milliseconds>(_elapsed - played - allowance);
    return lag > tolerance ? int(Config::FRAME_RATE * Seconds(lag).count() * shareTakenBack) : 0;
}
