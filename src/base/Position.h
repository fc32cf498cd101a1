// The positions of players, as the server numbers them: 0 to 10.
#pragma once

constexpr int positionCount = 11;
constexpr int goalkeeperPosition = 10;
