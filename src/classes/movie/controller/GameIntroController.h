// The presentation of both sides before a half, in the units of the match window. It begins as the start logo.
#pragma once

#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class GameIntroController : public Screen {
public:
    void startAnim(const MovieTeamsInfo& info, const Ref<MovieTeamPlayerAvatarInfo>& avatars, const Handler<>& onEnd,
        bool isFirst);
    void setAnimSpeed(int speed);
};
