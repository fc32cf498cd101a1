// The root of everything on the display: holds the scene on show and the menu bar, and leads from the start to the
// game.
#pragma once

#include "runtime/Clip.h"

class SoccerMain : public Clip {
public:
    // Reads what every screen needs and puts the root on the display. Throws ModuleError when the installation is
    // broken.
    static Ref<SoccerMain> launch();

    bool showsTitle() const { return _title && _title->onDisplay(); }

private:
    void showTitle();

    Part<> _menuBox{this, "menuBox"};
    Part<> _sceneBox{this, "sceneBox"};
    Ref<Clip> _title;
};
