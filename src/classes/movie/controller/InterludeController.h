// Cards and substitutions, in the units of the match window. One clip at a time waits for the next break in play.
#pragma once

#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class InterludeController : public Screen {
public:
    void setupCardAnimation(const WarningPlayerInfo& card);
    void setupReplaceAnimation(const ReplacePlayerInfo& change, const MovieTeamsInfo& info);
    bool waiting() const { return false; }
    void show(const Ref<MovieTeamPlayerAvatarInfo>& avatars, const Handler<>& onEnd); // the clip that waits
};
