// The club presents its new player to the press, whose cameras go off at random. After a moment, a tap anywhere logs
// in.
#pragma once

#include "classes/common/maker/MakerPreview.h"
#include "social/Screen.h"

class StartConference : public Screen {
public:
    void init();

private:
    void onFrame();
    void awaitTap();
    void logIn();

    Part<> _conference{this, "conference"}; // played from its second frame: one volley of flashes
    Part<TextField> _txt{this, "conference.main.txt"};
    Part<MakerPreview> _abox{this, "conference.main.abox"};
    Part<> _ebox{this, "conference.main.ebox"};
    Part<> _prompt{this, "prompt"};

    int _framesSinceShot = 0;
};
