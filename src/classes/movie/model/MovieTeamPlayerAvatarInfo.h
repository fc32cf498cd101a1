// The figures of all players in a match, built once for both halves.
//
//     if (Avatar* const avatar = avatars->getPlayerFromIid(iid)) {
//         avatar->executeStand();
//         holder->addChild(avatar);
//     }
//
// Each player has one avatar and one picture of it. Either can be shown in only one place at a time: scale and move the
// holder, not them.
#pragma once

#include "chara/Avatar.h"

class MovieTeamPlayerAvatarInfo : public Object {
public:
    explicit MovieTeamPlayerAvatarInfo(const Value& players);

    // Starts to build the next avatar, unless one is being built. False when all are built.
    bool load();
    int loadedCount() const { return int(_built.size()); }
    int maxPlayerCount() const { return _players.size(); }

    // Null for an unknown player.
    Avatar* getPlayerFromIid(qint64 iid) const;   // it can stand, with face 0 or 1, and be in pain
    Picture* getPlayer2FromIid(qint64 iid) const; // a picture of it standing

    struct Colors {
        QColor hair, skin; // invalid if the avatar has no such picture
    };
    Colors colorsOf(qint64 iid) const;

private:
    struct Figure {
        qint64 iid;
        Ref<Avatar> avatar;
        Ref<Picture> copy;
        Colors colors;
    };

    void onCompleteAvatar();
    const Figure* find(qint64 iid) const;

    const Value _players;
    std::vector<Figure> _built;
    Ref<Avatar> _building;
};
