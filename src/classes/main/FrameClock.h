// Advances the server's clock and the practice count while the game runs, keeps both across a pause of the app, and
// leads a user who was away for long back to the ground.
#pragma once

#include "social/Screen.h"

class FrameClock : public Object {
public:
    void setTime(qint64 serverTime); // as the server has just sent it
    void start();
    void stop() { endLife(); }

private:
    qint64 advance(); // returns the time since the last frame
    void onEnterframe();
    void onActive();
    void returnToGround();

    qint64 _preTime = 0; // the device's clock at the last frame
};
