// The factory girl. Her bubble is visible only while she has something to say.
#pragma once

#include "chara/ChatterCharacter.h"

class CityCharacterFactory : public ChatterCharacter {
public:
    void say(const QString& line, Mood mood = Usual);
    void fallSilent() { say({}); }

private:
    Part<DisplayObject> _msg{this, "msg"};
};
