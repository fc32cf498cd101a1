// The figures of all who play in a match, built once for both halves.
//
//     if (Avatar* const avatar = avatars->getPlayerFromIid(iid)) {
//         avatar->executeStand();
//         holder->addChild(avatar);
//     }
//
// A player has one avatar and one copy, and each stands in one place at a time: scale and move the holder, not them.
#pragma once

#include "chara/Avatar.h"

class MovieTeamPlayerAvatarInfo : public Object {
public:
    explicit MovieTeamPlayerAvatarInfo(const Value& players);

    // Begins the next avatar, unless one is being built. False when all are there.
    bool load();
    int loadedCount() const { return int(_built.size()); }
    int maxPlayerCount() const { return _players.size(); }

    // None for an unknown player.
    Avatar* getPlayerFromIid(qint64 iid) const;   // it can stand, with face 0 or 1, and be in pain
    Picture* getPlayer2FromIid(qint64 iid) const; // a picture of it standing

    struct Colors {
        QColor hair, skin; // not valid where the avatar has no such picture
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
