// Which game frames of a half are drawn, and how many of them in one frame of the display.
//
// At double speed every second one is left out. Playback that has fallen more than three seconds behind the clock, as
// after a card, takes back half of the excess in each frame. The second half's frames go on from the first's, so it is
// ahead from the start: what a break costs there is not taken back.
#pragma once

#include "runtime/Clock.h"

#include <optional>

class PlaybackPace {
public:
    enum class Step { Skip, DrawAndGoOn, DrawAndWait };

    void beginFrame(Seconds sinceKickOff); // of the display
    Step stepFor(int gameFrame, int speed);

private:
    int catchUpBudget(int gameFrame) const;

    Seconds _elapsed{0};
    std::optional<int> _budget; // game frames left to draw in this frame
    int _currSpeed = 1;         // counts down to the next one that is drawn
};
