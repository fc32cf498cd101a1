// Converts the units of a match file to those of the display.
#pragma once

#include "classes/movie/model/Config.h"

namespace MovieTranslator {

constexpr double correctedScreenScale = 1.65; // of the pitch in the match window

// Half the pitch's length spans `width`; its whole breadth spans `height`.
constexpr double getCoordXFromGameField(double x, double width)
{
    return x * (2 * width / Config::FIELD_WIDTH);
}

constexpr double getCoordYFromGameField(double y, double height)
{
    return y * (height / Config::FIELD_HEIGHT);
}

// The minute on the match clock.
constexpr int frame2GameTime(int frame)
{
    return frame / Config::FRAME_RATE / 2;
}

} // namespace MovieTranslator
