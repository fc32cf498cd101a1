// Loads every tune and effect of the game at the start, so that no screen waits for a sound.
#pragma once

#include "classes/main/AvatarLoading.h"
#include "qn/util/SoundLoaderUtil.h"

class SoundPreload : public Object {
public:
    // The progress is shown on `display`, unless the device has the sounds already. `onComplete` runs once.
    SoundPreload(Container* display, Handler<> onComplete);

private:
    void loadSound(int i, const Handler<>& next);
    void onCompleteLoad(const SoundLoaderUtil& sound);
    void goOn();

    Container* const _display;
    Handler<> _onComplete;
    std::vector<Ref<SoundLoaderUtil>> _sounds; // tunes, then effects
    QStringList _paths;
    int _loaded = 0;
    Ref<AvatarLoading> _progress;
};
