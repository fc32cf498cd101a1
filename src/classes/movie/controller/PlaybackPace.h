// Decides which game frames of a half are drawn, and how many of them in one frame of the display.
//
// At double speed every second one is left out. Playback that has fallen more than three seconds behind the clock, as
// after a card, makes up half of the excess in each frame. The second half continues the frame numbers of the first, so
// it is ahead of the clock from the start, and time lost to a break is not made up.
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
    int _currSpeed = 1;         // counts down to the next game frame that is drawn
};
