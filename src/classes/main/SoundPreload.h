// Loads every tune and effect of the game at the start, so that no screen waits for a sound.
#pragma once

#include "classes/main/Preparation.h"
#include "qn/util/SoundLoaderUtil.h"

class SoundPreload : public Object {
public:
    // `onComplete` runs once, when the game can go on.
    SoundPreload(Container* display, Handler<> onComplete);

private:
    void loadSound(int i, const Handler<>& next);
    void onCompleteSound(int i, const Handler<>& next);

    std::vector<Ref<SoundLoaderUtil>> _sounds; // tunes, then effects
    QStringList _paths;
    Ref<Preparation> _preparation;
};
