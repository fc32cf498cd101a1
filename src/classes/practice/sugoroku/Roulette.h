// The die of the practice board. Its frames are its faces: it spins through them until it is rolled.
#pragma once

#include "runtime/Clip.h"
#include "runtime/Clock.h"

class Roulette : public Clip {
public:
    static constexpr int faces = 6;

    Roulette();

    // Rolls, and passes the face to `onReturn` a moment after the die has come to rest. The face is random unless
    // `value` is given.
    void onExecute(Handler<int> onReturn, std::optional<int> value = {});

private:
    void rattle();
    void tumble(Seconds time);
    void onTick(std::optional<int> value);
    void rest(int value);

    Handler<int> _onReturn;
    Ref<Timer> _timer;
    std::vector<Seconds> _intervals; // between the faces of this roll
    size_t _turns = 0;
};
