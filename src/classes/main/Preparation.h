// Loads many things in turn before the user goes on. The progress is shown only if that takes time: what the device has
// cached is ready at once. After a timeout without an answer the user goes on, and the rest loads in the background.
#pragma once

#include "classes/main/AvatarLoading.h"
#include "qn/util/LoadChain.h"

class Preparation : public Object {
public:
    // `groups` holds the sizes of the groups, each of which has an equal share of the progress. `load` gets the index
    // of a thing, counted over all groups, and calls back when it is loaded.
    Preparation(Container* display, std::vector<int> groups, LoadChain::Load load, Handler<> onComplete);

    void start();
    void showPart(double share); // the progress of the thing that is loading, 0 to 1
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
    Ref<Timer> _patience; // the timeout since the last answer
};
