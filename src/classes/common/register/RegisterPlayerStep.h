// What the wizard's two choices of a player share: the players of a reply on pages, or a note that there is nobody.
#pragma once

#include "classes/common/player/PlayerPager.h"
#include "classes/common/register/RegisterStep.h"

class RegisterPlayerStep : public RegisterStep {
protected:
    void showPlayers(PlayerPager::Setup setup)
    {
        ready();
        _pager->init(std::move(setup));
    }
    const PlayerPager& pager() const { return *_pager; }

private:
    const Ref<PlayerPager> _pager = make<PlayerPager>(this);
};
