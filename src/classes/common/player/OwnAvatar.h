// The user's own player with their current look. Placed in a drawing, it needs no code.
//
//     <g game:class="OwnAvatar" game:sharp="true" transform="translate(95 -319) scale(-1.1 1.1)"/>
#pragma once

#include "chara/Avatar.h"
#include "runtime/Clip.h"

class OwnAvatar : public Clip {
private:
    void enterDisplay() override;

    const Ref<Avatar> _avatar = make<Avatar>();
};
