// Loads many things in turn before the user goes on. The progress shows only when that takes time: what the device
// holds already is there at once. Nobody waits for a server that does not answer: when one thing takes too long, the
// user goes on and the rest is loaded meanwhile.
#pragma once

#include "classes/main/AvatarLoading.h"
#include "qn/util/LoadChain.h"

class Preparation : public Object {
public:
    // `load` gets the number of the thing and calls back when it is there.
    Preparation(Container* display, int count, LoadChain::Load load, Handler<> onComplete);

    void start();
    void showPart(double share); // how far the thing has come that is loading, 0 to 1
    void remove();

private:
    void loadOne(int i, const Handler<>& next);
    void goOn();

    Container* const _display;
    const int _count;
    const LoadChain::Load _load;
    Handler<> _onComplete;
    int _loaded = 0;
    Ref<AvatarLoading> _progress;
    Ref<Timer> _patience; // for the thing that is loading
};
