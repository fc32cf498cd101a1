// The card of one player: the user's own, another user's, or a default player of a club.
//
//     _card.open<GroundCharacterDetail>({.place = SubScreen::Dialog})
//         .init(member["iid"].integer(), emblem["filename"].text(), _card.ready(), _card.back());
#pragma once

#include "social/Screen.h"

class GroundCharacterDetail : public Screen {
public:
    void init(qint64 iid, const QString& emblem, Handler<> onReady, Handler<> onClose); // "": no emblem
};
