// Loads many things in turn before the user goes on. The progress shows only when that takes time: what the device
// holds already is there at once. Nobody waits for a server that does not answer: when nothing has come for a while,
// the user goes on and the rest is loaded meanwhile.
#pragma once

#include "classes/main/AvatarLoading.h"
#include "qn/util/LoadChain.h"

class Preparation : public Object {
public:
    // The things come in groups of these sizes, each with an equal share of the progress. `load` gets the number of a
    // thing, counted over all groups, and calls back when it is there.
    Preparation(Container* display, std::vector<int> groups, LoadChain::Load load, Handler<> onComplete);

    void start();
    void showPart(double share); // how far the thing has come that is loading, 0 to 1
    void remove();

private:
    struct Place {
        int group;
        int index; // in the group
    };

    Place placeOf(int thing) const;
    void loadOne(int i, const Handler<>& next);
    void onLoaded(const Handler<>& next);
    void waitAnew();
    void showProgress();
    void goOn();

    Container* const _display;
    const std::vector<int> _groups;
    const LoadChain::Load _load;
    Handler<> _onComplete;
    int _loaded = 0;
    double _share = 0; // of the thing that is loading
    Ref<AvatarLoading> _progress;
    Ref<Timer> _patience; // since the last answer
};
