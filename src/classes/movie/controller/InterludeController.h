// Cards and substitutions, in the units of the match window. One clip at a time waits for the next break in play.
#pragma once

#include "classes/movie/model/MovieTeamPlayerAvatarInfo.h"
#include "classes/movie/model/MovieTeamsInfo.h"
#include "social/Screen.h"

class InterludeController : public Screen {
public:
    void setupCardAnimation(const WarningPlayerInfo& card);
    void setupReplaceAnimation(const ReplacePlayerInfo& change, const MovieTeamsInfo& info);
    bool waiting() const { return bool(_clip); }
    void show(const Ref<MovieTeamPlayerAvatarInfo>& avatars, const Handler<>& onEnd); // shows the clip that was set up

private:
    enum class Look { Friendly, Determined, InPain };

    // A player's place in the clip. The avatar is added only when the clip is shown: until then a cut-in may need it.
    struct Role {
        const char* holder;
        qint64 iid;
        Look look;
    };

    Ref<Clip> _clip;
    std::array<Role, 2> _roles{};
};
