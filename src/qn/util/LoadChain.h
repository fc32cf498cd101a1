// Loads things one after another: the pictures of a list, the busts of a board.
//
//     std::vector<PictureToLoad> emblems;
//     for (...)
//         emblems.push_back({emblem, dataUrl, team["emblem_filename"].text()});
//     loadInTurn(this, emblems, {.pause = 0.1s});
//
// Anything but a picture is loaded by a function, which calls `next` when its load is over:
//
//     loadInTurn(3, {this, &PlayerList::loadAvatar}, {.pause = untilNextFrame});
//
//     void PlayerList::loadAvatar(int i, const Handler<>& next) { _avatars[i]->init({this, next}, _players[i]); }
//
// A picture that could not be loaded is not requested again in the same chain. A chain ends by itself when its screen
// is removed, or when the load that it waits for is dropped.
#pragma once

#include "qn/util/LoaderUtil.h"
#include "runtime/Clock.h"

// The arguments of LoaderUtil::loadurl. A picture that no longer exists at its turn is skipped.
struct PictureToLoad {
    Weak<LoaderUtil> picture;
    QString baseUrl;
    QString path;
    Handler<LoaderUtil*> onComplete = {};
};

// The shortest pause: a frame is drawn between two loads.
inline constexpr Seconds untilNextFrame(1.0 / framesPerSecond);

struct LoadOrder {
    Seconds pause{0};   // before a load, but not before the first
    int pauseEvery = 1; // 10: only before the 10th, the 20th…
    Handler<> onCompleteAll = {};
};

class LoadChain : public Object {
public:
    using Load = Handler<int, const Handler<>&>;

    LoadChain(int count, Load load, LoadOrder order);

    void stop() { endLife(); } // nothing more is loaded or reported

private:
    friend Ref<LoadChain> loadInTurn(int count, LoadChain::Load load, LoadOrder order);

    void run();
    void onLoaded();
    void goOn();

    const int _count;
    const Load _load;
    const LoadOrder _order;
    int _index = 0;
    bool _waiting = false; // for a load or a pause
    bool _running = false;
};

Ref<LoadChain> loadInTurn(int count, LoadChain::Load load, LoadOrder order = {});
Ref<LoadChain> loadInTurn(Object* screen, std::vector<PictureToLoad> pictures, LoadOrder order = {});
